import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { SENTINEL } from '@electron/fuses/dist/constants.js';

const infoOf = (executable: string) => `<?xml version="1.0" encoding="UTF-8"?>
<!DOCTYPE plist PUBLIC "-//Apple//DTD PLIST 1.0//EN" "http://www.apple.com/DTDs/PropertyList-1.0.dtd">
<plist version="1.0"><dict><key>CFBundleExecutable</key><string>${executable}</string></dict></plist>
`;

/** As much of the macOS runtime as the packager looks at: its bundles, and fuses that are all off. */
export const makeDummyRuntime = (folder: string) => {
  const write = (path: string, content: string | Buffer) => {
    const file = join(folder, 'Electron.app/Contents', path);
    mkdirSync(dirname(file), { recursive: true });
    writeFileSync(file, content);
  };
  write('Info.plist', infoOf('Electron'));
  write('MacOS/Electron', '');
  for (const kind of ['', ' (GPU)', ' (Plugin)', ' (Renderer)']) {
    const helper = `Electron Helper${kind}`;
    write(`Frameworks/${helper}.app/Contents/Info.plist`, infoOf(helper));
    write(`Frameworks/${helper}.app/Contents/MacOS/${helper}`, '');
  }
  const fuses = Buffer.concat([
    Buffer.from(SENTINEL),
    Buffer.from([1, 9]),
    Buffer.from('0'.repeat(9)),
  ]);
  write('Frameworks/Electron Framework.framework/Electron Framework', fuses);
};
