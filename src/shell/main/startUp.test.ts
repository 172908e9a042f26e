import { beforeEach, expect, it, vi } from 'vitest';
import { startShell } from '../testing/startShell';

beforeEach(() => {
  vi.useFakeTimers();
  return () => vi.useRealTimers();
});

it('ends a second launch without a window', async () => {
  const { app, BrowserWindow } = await startShell({ hasLock: false });
  expect(app.quit).toHaveBeenCalled();
  expect(BrowserWindow.all).toEqual([]);
});

it('ends a launch of the Windows installer after a second', async () => {
  const { app } = await startShell({
    platform: 'win32',
    argv: ['C:\\Tavro\\Tavro.exe', '--squirrel-obsolete'],
  });
  vi.advanceTimersByTime(999);
  expect(app.quit).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1);
  expect(app.quit).toHaveBeenCalled();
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

it('keeps the closed window for the icon on macOS, until the program quits', async () => {
  const { app, mainWindow } = await startShell();
  mainWindow.show();
  mainWindow.close();
  expect(mainWindow.isVisible()).toBe(false);
  app.emit('before-quit');
  mainWindow.close();
  expect(mainWindow.isDestroyed()).toBe(true);
});

it('goes on beside an open about window after Windows has closed the tray window', async () => {
  const desktop = await startShell({ platform: 'win32' });
  desktop.send('about-window-show');
  desktop.mainWindow.close();
  desktop.tray.emit('click', { metaKey: true });
  desktop.tray.emit('right-click');
  for (const { label, click } of desktop.tray.menu ?? []) if (label !== 'Quit') click();
  desktop.powerMonitor.emit('resume');
  desktop.send('window-reload');
  desktop.app.emit('browser-window-blur');
  expect(desktop.app.quit).not.toHaveBeenCalled();

  desktop.app.emit('window-all-closed');
  vi.advanceTimersByTime(1000);
  expect(desktop.app.quit).toHaveBeenCalled();
});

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
  const clickIcon = () => tray.emit('click', {});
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

it('tells the window page when the system wakes up', async () => {
  const { mainWindow, powerMonitor } = await startShell();
  powerMonitor.emit('resume');
  expect(mainWindow.webContents.send).toHaveBeenCalledWith('app:restore');
});
