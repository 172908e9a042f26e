import { existsSync } from 'node:fs';
import { findChromium } from './findChromium.mjs';
import { run } from './run.mjs';

/** Debian's own package, where this process may install one. Returns an exit code. */
export const installChromium = () => {
  if (findChromium()) return 0;
  if (existsSync('/usr/bin/apt-get') && process.getuid?.() === 0) {
    console.log('Installing Chromium…');
    process.env.DEBIAN_FRONTEND = 'noninteractive';
    run('apt-get', 'update', '-qq');
    run('apt-get', 'install', '-y', '-qq', '--no-install-recommends', 'chromium-headless-shell');
    if (findChromium()) return 0;
  }
  console.error(
    'The tests and the benchmark drive Chromium: install it (on Debian "sudo apt-get install chromium"), or name its program in CHROMIUM_PATH.',
  );
  return 1;
};
