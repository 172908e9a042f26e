import { onTestFinished, vi } from 'vitest';
import { createFakeDesktop } from './fakeDesktop';

type ShellOptions = {
  platform?: 'darwin' | 'win32';
  isPackaged?: boolean;
  hasLock?: boolean;
  argv?: string[];
};

/** Runs the shell's own entry, from its first module to ready, on a fake desktop. */
export const startShell = async ({
  platform = 'darwin',
  isPackaged = false,
  hasLock = true,
  argv = ['/Applications/Tavro'],
}: ShellOptions = {}) => {
  const before = { platform: process.platform, argv: process.argv };
  Object.defineProperty(process, 'platform', { value: platform });
  process.argv = argv;
  onTestFinished(() => {
    Object.defineProperty(process, 'platform', { value: before.platform });
    process.argv = before.argv;
  });

  const desktop = createFakeDesktop();
  Object.assign(desktop.app, { isPackaged, hasLock });
  vi.resetModules();
  vi.doMock('electron', () => desktop.electron);
  await import('../main/main');
  desktop.app.emit('ready');
  return desktop;
};
