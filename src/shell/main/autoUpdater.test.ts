import { beforeEach, expect, it, vi } from 'vitest';
import { promiseWithResolvers } from '@/libs/utils/promiseWithResolvers';
import { startShell } from '../testing/startShell';

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2026, 2, 10, 23, 0) });
  vi.spyOn(console, 'error').mockReturnValue();
  return () => vi.useRealTimers();
});

const HOUR = 3_600_000;
const LATER = { response: 1 };
const settle = () => vi.advanceTimersByTimeAsync(0);

const startInstalled = async (platform?: 'win32') => {
  const desktop = await startShell({ isPackaged: true, platform });
  const download = (name: string) =>
    desktop.autoUpdater.emit('update-downloaded', {}, `Notes of ${name}`, name);
  const focusWindow = () => {
    desktop.mainWindow.focus();
    return settle();
  };
  const offered = () => desktop.dialog.showMessageBox.mock.calls.map(([, { message }]) => message);
  return { ...desktop, mainWindow: desktop.mainWindow, download, focusWindow, offered };
};

it('asks the feed of its build after 3 seconds and every night at one', async () => {
  const { autoUpdater, send } = await startInstalled('win32');
  expect(autoUpdater.setFeedURL).toHaveBeenCalledWith({
    url: 'https://update.tavro.example/v2/local/update/win32/1.2.3',
  });
  await vi.advanceTimersByTimeAsync(3000);
  expect(autoUpdater.checkForUpdates).toHaveBeenCalledTimes(1);
  autoUpdater.checkForUpdates.mockImplementation(() => {
    throw new Error('offline');
  });
  await vi.advanceTimersByTimeAsync(2 * HOUR);
  expect(autoUpdater.checkForUpdates).toHaveBeenCalledTimes(2);
  await vi.advanceTimersByTimeAsync(24 * HOUR);
  expect(autoUpdater.checkForUpdates).toHaveBeenCalledTimes(3);

  send('request-quit');
  await vi.advanceTimersByTimeAsync(48 * HOUR);
  expect(autoUpdater.checkForUpdates).toHaveBeenCalledTimes(3);
});

it('repeats a check that came before the network, less and less often until the next night', async () => {
  const { autoUpdater, send } = await startInstalled();
  const { checkForUpdates } = autoUpdater;
  checkForUpdates.mockImplementation(() => {
    autoUpdater.emit('error', new Error('offline'));
  });
  await vi.advanceTimersByTimeAsync(3000);
  const countDuring = async (minutes: number) => {
    checkForUpdates.mockClear();
    await vi.advanceTimersByTimeAsync(minutes * 60_000);
    return checkForUpdates.mock.calls.length;
  };
  expect(await countDuring(10)).toBe(1);
  expect(await countDuring(100)).toBe(3);
  // Past one o'clock.
  expect(await countDuring(16)).toBe(2);
  checkForUpdates.mockReset();
  expect(await countDuring(10)).toBe(1);
  expect(await countDuring(600)).toBe(0);

  autoUpdater.emit('error', new Error('broken download'));
  send('request-quit');
  expect(await countDuring(600)).toBe(0);
});

it('offers an update on the next focus, and one put off again after a check without news', async () => {
  const { autoUpdater, download, focusWindow, offered, mainWindow } = await startInstalled();
  download('2.0');
  await settle();
  expect(offered()).toEqual([]);
  await focusWindow();
  await focusWindow();
  expect(offered()).toEqual(['2.0']);

  mainWindow.hide();
  autoUpdater.emit('update-not-available');
  await focusWindow();
  expect(offered()).toEqual(['2.0', '2.0']);
  expect(autoUpdater.quitAndInstall).not.toHaveBeenCalled();
});

it('shows one dialog at a time, checks nothing meanwhile and loses no newer update', async () => {
  const { autoUpdater, dialog, download, focusWindow, offered, mainWindow } =
    await startInstalled();
  await vi.advanceTimersByTimeAsync(3000);
  const { promise, resolve: answer } = promiseWithResolvers<typeof LATER>();
  dialog.showMessageBox.mockReturnValueOnce(promise);
  download('2.0');
  await focusWindow();
  await focusWindow();
  download('2.1');
  await focusWindow();
  await vi.advanceTimersByTimeAsync(3 * HOUR);
  expect(offered()).toEqual(['2.0']);
  expect(autoUpdater.checkForUpdates).toHaveBeenCalledTimes(1);

  answer(LATER);
  await settle();
  mainWindow.hide();
  await focusWindow();
  expect(offered()).toEqual(['2.0']);
  dialog.showMessageBox.mockResolvedValueOnce({ response: 0 });
  autoUpdater.emit('update-not-available');
  await settle();
  expect(offered()).toEqual(['2.0', '2.1']);
  expect(mainWindow.webContents.send).toHaveBeenCalledWith('app:quitting');
  expect(autoUpdater.quitAndInstall).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(1000);
  expect(autoUpdater.quitAndInstall).toHaveBeenCalled();
});

it('keeps the window under its question, whatever has the keyboard', async () => {
  const { app, dialog, download, focusWindow, mainWindow, tray } = await startInstalled();
  tray.click();
  const { promise, resolve: answer } = promiseWithResolvers<typeof LATER>();
  dialog.showMessageBox.mockReturnValueOnce(promise);
  download('2.0');
  expect(dialog.showMessageBox.mock.calls[0]?.[0]).toBe(mainWindow);
  const loseFocus = async () => {
    mainWindow.state.isFocused = false;
    app.emit('browser-window-blur');
    await vi.advanceTimersByTimeAsync(1);
  };
  await loseFocus();
  expect(mainWindow.isVisible()).toBe(true);

  answer(LATER);
  await focusWindow();
  await loseFocus();
  expect(mainWindow.isVisible()).toBe(false);
});

it('starts anew when the installation fails, for its windows are closed by then', async () => {
  const { app, autoUpdater, dialog, download, focusWindow } = await startInstalled();
  autoUpdater.emit('error', new Error('offline'));
  dialog.showMessageBox.mockResolvedValueOnce({ response: 0 });
  download('2.0');
  await focusWindow();
  await vi.advanceTimersByTimeAsync(1000);
  expect(app.relaunch).not.toHaveBeenCalled();
  autoUpdater.emit('error', new Error('disk full'));
  expect(app.relaunch).toHaveBeenCalledOnce();
  expect(app.quit).toHaveBeenCalled();
});
