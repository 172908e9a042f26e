import { createHash } from 'node:crypto';
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { getRawHeader, listPackage } from '@electron/asar';
import { FuseV1Options, getCurrentFuseWire } from '@electron/fuses';
import { Arch, build, Platform } from 'electron-builder';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { makeDummyRuntime } from './makeDummyRuntime';

const folder = mkdtempSync(join(tmpdir(), 'tavro-package-'));
const contents = join(folder, 'mac/Tavro.app/Contents');
const archive = join(contents, 'Resources/app.asar');

beforeAll(async () => {
  vi.stubEnv('TAVRO_DEPLOYMENT_ENV', 'prod');
  const { default: configuration } = await import('./electron-builder');
  const runtime = join(folder, 'runtime');
  makeDummyRuntime(runtime);
  // Making one from the picture takes a tool that the packager downloads.
  const icon = join(folder, 'icon.icns');
  writeFileSync(icon, 'icns');
  await build({
    projectDir: join(import.meta.dirname, '..'),
    targets: Platform.MAC.createTarget('dir', Arch.x64),
    config: {
      ...configuration,
      electronDist: runtime,
      directories: { output: folder },
      electronFuses: { ...configuration.electronFuses, resetAdHocDarwinSignature: false },
      mac: { ...configuration.mac, icon, identity: null },
    },
  });
}, 60_000);
afterAll(() => rmSync(folder, { recursive: true }));

test('the archive holds the built program and nothing else', () => {
  const files = listPackage(archive, { isPack: false }).map((file) => file.replaceAll('\\', '/'));
  expect(files).toEqual(
    expect.arrayContaining([
      '/package.json',
      '/dist/shell/main.cjs',
      '/dist/shell/bridge.cjs',
      '/dist/pages/page/index.html',
      '/dist/pages/shell/windows/About/index.html',
      '/dist/pages/licenses.md',
      '/dist/pages/assets/inter-license.txt',
      '/dist/shell/licenses.md',
    ]),
  );
  expect(
    files.filter((file) => !/^\/(package\.json|dist(\/(shell|pages)(\/.*)?)?)$/.test(file)),
  ).toEqual([]);
});

test('the runtime is told the checksum of the archive that it gets', () => {
  const { headerString } = getRawHeader(archive);
  const checksum = createHash('sha256').update(headerString).digest('hex');
  const info = readFileSync(join(contents, 'Info.plist'), 'utf8');
  expect(info).toMatch(new RegExp(`<key>Resources/app.asar</key>[^]*<string>${checksum}</string>`));
});

test('only the program itself runs with its rights, and its cookies are encrypted', async () => {
  const wire = await getCurrentFuseWire(join(contents, '..'));
  const ON = '1'.charCodeAt(0);
  const fuses = Object.values(FuseV1Options).filter((fuse) => typeof fuse === 'number');
  expect(fuses.filter((fuse) => wire[fuse] === ON).map((fuse) => FuseV1Options[fuse])).toEqual([
    'EnableCookieEncryption',
    'EnableEmbeddedAsarIntegrityValidation',
    'OnlyLoadAppFromAsar',
    'GrantFileProtocolExtraPrivileges',
  ]);
});
