import { spawn } from 'node:child_process';
import { expect, it, vi } from 'vitest';
import { handleInstallerLaunch } from './installerLaunch';

vi.mock('node:child_process', () => ({
  spawn: vi.fn(() => ({ on: vi.fn().mockReturnThis(), unref: vi.fn() })),
}));

it.each([
  ['--squirrel-install', true, '--createShortcut=Tavro.exe'],
  ['--squirrel-updated', true, '--createShortcut=Tavro.exe'],
  ['--squirrel-uninstall', true, '--removeShortcut=Tavro.exe'],
  ['--squirrel-obsolete', true, undefined],
  ['--squirrel-firstrun', false, undefined],
  ['--new-window', false, undefined],
])('%s', (step, isInstallerLaunch, shortcutStep) => {
  expect(handleInstallerLaunch(['/tavro/app-1.0.0/Tavro.exe', step])).toBe(isInstallerLaunch);
  const calls = shortcutStep ? [['/tavro/Update.exe', [shortcutStep], { detached: true }]] : [];
  expect(vi.mocked(spawn).mock.calls).toEqual(calls);
});
