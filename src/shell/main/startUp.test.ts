import { beforeEach, expect, it, vi } from 'vitest';
import { startShell } from '../testing/startShell';

vi.mock('node:child_process', () => ({
  spawn: () => ({ on: vi.fn().mockReturnThis(), unref: vi.fn() }),
}));

beforeEach(() => {
  vi.useFakeTimers();
  return () => vi.useRealTimers();
});

it('ends a second launch without a window', async () => {
  const { app, BrowserWindow } = await startShell({ hasLock: false });
  expect(app.quit).toHaveBeenCalled();
  expect(BrowserWindow.all).toEqual([]);
});

it('does nothing when a newer version has replaced it, and ends after a second', async () => {
  const { app, BrowserWindow } = await startShell({
    platform: 'win32',
    argv: ['C:\\Tavro\\Tavro.exe', '--squirrel-obsolete'],
  });
  expect(BrowserWindow.all).toEqual([]);
  // The running program would take it for the user's wish to see the window.
  expect(app.requestSingleInstanceLock).not.toHaveBeenCalled();
  vi.advanceTimersByTime(999);
  expect(app.quit).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1);
  expect(app.quit).toHaveBeenCalled();
});

it('comes up during an installation or update, but shows no window for it', async () => {
  const argv = ['C:\\Tavro\\Tavro.exe', '--squirrel-updated', '1.2.3'];
  const { app, mainWindow } = await startShell({ platform: 'win32', isPackaged: true, argv });
  expect(app.setAsDefaultProtocolClient).toHaveBeenCalledWith('viravaze');
  mainWindow.emit('ready-to-show');
  app.emit('second-instance', {}, ['C:\\Tavro\\Tavro.exe']);
  expect(mainWindow.isVisible()).toBe(false);
  // Whoever opens the program in that second gets one that stays.
  expect(app.relaunch).toHaveBeenCalledWith({ args: [] });
  vi.advanceTimersByTime(1000);
  expect(app.quit).toHaveBeenCalled();

  const running = await startShell({ platform: 'win32' });
  running.app.emit('second-instance', {}, argv);
  expect(running.mainWindow.isVisible()).toBe(false);
});

it('leaves neither address scheme nor jump list behind when it is uninstalled', async () => {
  const { app } = await startShell({
    platform: 'win32',
    argv: ['C:\\Tavro\\Tavro.exe', '--squirrel-uninstall'],
  });
  expect(app.removeAsDefaultProtocolClient.mock.calls).toEqual([['viravaze']]);
  expect(app.setAsDefaultProtocolClient).not.toHaveBeenCalled();
  expect(app.setUserTasks.mock.calls).toEqual([[[]]]);
});

it('shows its window to whoever opens it again, or for the first time', async () => {
  const running = await startShell();
  running.mainWindow.emit('ready-to-show');
  expect(running.mainWindow.isVisible()).toBe(false);
  for (const event of ['second-instance', 'activate', 'second-instance']) {
    running.app.emit(event, {}, []);
    expect(running.mainWindow.isVisible(), event).toBe(true);
    if (event === 'activate') continue;
    running.mainWindow.hide();
  }

  const { mainWindow } = await startShell({ isPackaged: true });
  mainWindow.emit('ready-to-show');
  expect(mainWindow.isVisible()).toBe(true);
});

it('opens at the pointer where the icon has no bounds, and stays there while in sight', async () => {
  const { app, mainWindow, tray } = await startShell();
  tray.click({}, { x: 0, y: 0, width: 0, height: 0 });
  expect(mainWindow.position).toEqual([540, 24]);
  app.emit('second-instance', {}, []);
  expect(mainWindow.position).toEqual([540, 24]);
});

it('tells the page when it is out of sight, not when it only lost the keyboard', async () => {
  const { app, mainWindow, tray } = await startShell({ platform: 'win32' });
  const { send: sentToPage } = mainWindow.webContents;
  const getTold = () => {
    const told = sentToPage.mock.calls.map(
      ([channel, isSeen]) => channel === 'window-sight' && isSeen,
    );
    sentToPage.mockClear();
    return told;
  };
  mainWindow.webContents.emit('did-finish-load');
  expect(getTold()).toEqual([false]);
  tray.click();
  expect(getTold()).toEqual([true]);
  mainWindow.emit('blur');
  app.emit('browser-window-blur');
  vi.advanceTimersByTime(1);
  expect(getTold()).toEqual([]);
  mainWindow.webContents.emit('did-finish-load');
  mainWindow.minimize();
  expect(getTold()).toEqual([true, false]);
});

it('gives the page a second to finish when it asks to quit', async () => {
  const { app, send } = await startShell();
  send('request-quit');
  vi.advanceTimersByTime(999);
  expect(app.quit).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1);
  expect(app.quit).toHaveBeenCalledOnce();
});

it('hides the window when the focus goes elsewhere, except on Windows', async () => {
  const onMac = await startShell();
  const loseFocus = ({ app, mainWindow }: typeof onMac) => {
    app.emit('browser-window-blur');
    vi.advanceTimersByTime(1);
    return mainWindow.isVisible() ? 'shown' : 'hidden';
  };
  const { mainWindow } = onMac;
  mainWindow.show();
  mainWindow.webContents.hasDevToolsFocus = true;
  expect(loseFocus(onMac)).toBe('shown');
  mainWindow.webContents.hasDevToolsFocus = false;
  // The about window lost it to this one.
  mainWindow.focus();
  expect(loseFocus(onMac)).toBe('shown');
  mainWindow.state.isFocused = false;
  expect(loseFocus(onMac)).toBe('hidden');

  const onWindows = await startShell({ platform: 'win32' });
  onWindows.mainWindow.show();
  expect(loseFocus(onWindows)).toBe('shown');
});

it.each(['darwin', 'win32'] as const)(
  'keeps the closed window for the icon on %s, until the program quits',
  async (platform) => {
    const { app, mainWindow, tray } = await startShell({ platform });
    tray.click();
    mainWindow.close();
    expect(mainWindow.isVisible()).toBe(false);
    tray.click();
    expect(mainWindow.isVisible()).toBe(true);
    const isHeldBack = () => {
      const event = { preventDefault: vi.fn() };
      app.emit('before-quit', event);
      return event.preventDefault.mock.calls.length > 0;
    };
    // The page may hold unsaved text.
    expect(isHeldBack()).toBe(true);
    expect(mainWindow.webContents.send).toHaveBeenCalledWith('app:quitting');
    expect(mainWindow.isVisible()).toBe(false);
    vi.advanceTimersByTime(1000);
    expect(app.quit).toHaveBeenCalledOnce();
    expect(isHeldBack()).toBe(false);
    mainWindow.close();
    expect(mainWindow.isDestroyed()).toBe(true);
  },
);

it('keeps one about window, and makes a fresh one after it was closed', async () => {
  const { BrowserWindow, send } = await startShell();
  send('about-window-show');
  BrowserWindow.all[1]?.hide();
  send('about-window-show');
  expect(BrowserWindow.all).toHaveLength(2);
  expect(BrowserWindow.all[1]?.isVisible() && BrowserWindow.all[1].isFocused()).toBe(true);
  BrowserWindow.all[1]?.close();
  send('about-window-show');
  expect(BrowserWindow.getAllWindows()).toHaveLength(2);
});

it('gives the keyboard back on macOS once the last window is out of sight', async () => {
  const { app, BrowserWindow, mainWindow, send, tray } = await startShell();
  const clickIcon = () => tray.click();
  clickIcon();
  send('about-window-show');
  clickIcon();
  expect(mainWindow.isVisible()).toBe(false);
  expect(app.hide).not.toHaveBeenCalled();
  BrowserWindow.all[1]?.close();
  expect(app.hide).toHaveBeenCalledTimes(1);

  clickIcon();
  clickIcon();
  expect(app.hide).toHaveBeenCalledTimes(2);
  clickIcon();
  mainWindow.close();
  expect(app.hide).toHaveBeenCalledTimes(3);
});

it('brings a crashed window page back, not faster than it can crash', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const { mainWindow } = await startShell();
  const reload = vi.spyOn(mainWindow.webContents, 'reloadIgnoringCache');
  mainWindow.webContents.emit('render-process-gone', {}, { reason: 'crashed' });
  vi.advanceTimersByTime(1000);
  expect(reload).not.toHaveBeenCalled();
  vi.advanceTimersByTime(9000);
  expect(reload).toHaveBeenCalledOnce();
});

it('brings a page back that hangs for good, and leaves one alone that comes round', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const { webContents } = (await startShell()).mainWindow;
  const reload = vi.spyOn(webContents, 'reloadIgnoringCache');
  const hangFor = (seconds: number) => {
    webContents.emit('unresponsive');
    vi.advanceTimersByTime(seconds * 1000);
  };
  hangFor(20);
  webContents.emit('responsive');
  vi.advanceTimersByTime(60_000);
  expect(reload).not.toHaveBeenCalled();
  hangFor(40);
  expect(reload).toHaveBeenCalledOnce();
  hangFor(20);
  // The page that comes after a crash isn't the one that hung.
  webContents.emit('render-process-gone', {}, { reason: 'oom' });
  vi.advanceTimersByTime(60_000);
  expect(reload).toHaveBeenCalledTimes(2);
});

it.each([
  ['until it is saved', 0, 5000],
  ['not for ever when the page hangs', 1, 15_000],
])('goes on while the page has unsaved work, %s', async (_howLong, isLeft, end) => {
  const { app, send } = await startShell();
  const quit = () => app.emit('before-quit', { preventDefault: vi.fn() });
  quit();
  send('unsaved-work', 1);
  vi.advanceTimersByTime(4000);
  quit();
  vi.advanceTimersByTime(900);
  send('unsaved-work', isLeft);
  expect(app.quit).not.toHaveBeenCalled();
  vi.advanceTimersByTime(end - 4900);
  expect(app.quit).toHaveBeenCalled();
});

it('ends without a page that crashes while it saves', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const { app, mainWindow, send } = await startShell();
  send('request-quit');
  send('unsaved-work', 1);
  vi.advanceTimersByTime(2000);
  expect(app.quit).not.toHaveBeenCalled();
  mainWindow.webContents.emit('render-process-gone', {}, { reason: 'crashed' });
  vi.advanceTimersByTime(100);
  expect(app.quit).toHaveBeenCalled();
});

it('is gone for whoever quits it, and starts anew for whoever opens it before its end', async () => {
  const { app, BrowserWindow, mainWindow, tray, send } = await startShell();
  send('tray-time', '00:10');
  send('about-window-show');
  send('request-quit');
  expect(BrowserWindow.getAllWindows()).toEqual([mainWindow]);
  for (const [channel, value] of [
    ['tray-time', '00:11'],
    ['tray-time-toggle', 1],
  ] as const) {
    send(channel, value);
  }
  vi.advanceTimersByTime(900);
  expect(tray.isDestroyed()).toBe(true);
  app.emit('second-instance', {}, []);
  expect(mainWindow.isVisible()).toBe(false);
  expect(app.relaunch).toHaveBeenCalled();
});

it('doesn’t keep the system from shutting down', async () => {
  const { app, mainWindow, powerMonitor, send } = await startShell();
  send('unsaved-work', 1);
  powerMonitor.emit('shutdown');
  expect(mainWindow.webContents.send).toHaveBeenCalledWith('app:quitting');
  const event = { preventDefault: vi.fn() };
  app.emit('before-quit', event);
  expect(event.preventDefault).not.toHaveBeenCalled();

  // Another program has refused it, and somebody writes on.
  mainWindow.focus();
  app.emit('before-quit', event);
  expect(event.preventDefault).toHaveBeenCalled();
});

it('tells the window page when the system wakes up', async () => {
  const { mainWindow, powerMonitor } = await startShell();
  powerMonitor.emit('resume');
  expect(mainWindow.webContents.send).toHaveBeenCalledWith('app:restore');
});
