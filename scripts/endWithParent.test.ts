import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { fileURLToPath } from 'node:url';
import { expect, test } from 'vitest';

const MODULE = fileURLToPath(new URL('endWithParent.mjs', import.meta.url));

// npm starts a script through a shell, and a signal to npm ends that shell alone.
test.skipIf(process.platform === 'win32')('a script ends with the shell that runs it', async () => {
  const script = 'setTimeout(() => console.log("left alone"), 20_000); console.log("started")';
  const command = `"$0" --import "$1" -e '${script}'; exit`;
  const shell = spawn('sh', ['-c', command, process.execPath, MODULE]);
  let said = '';
  shell.stdout.on('data', (text) => {
    said += text;
    shell.kill();
  });
  // The script holds the output open for as long as it runs.
  await once(shell, 'close');
  expect(said).toBe('started\n');
});
