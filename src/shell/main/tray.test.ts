import { beforeEach, expect, it, vi } from 'vitest';
import { startShell } from '../testing/startShell';

beforeEach(() => {
  vi.useFakeTimers();
  return () => vi.useRealTimers();
});

it('turns the icon through all frames while a time is sent, and rests when none is', async () => {
  const { tray, send } = await startShell();
  expect(tray.frame).toBe(1);

  send('tray-time', '00:10');
  vi.advanceTimersByTime(50 * 181);
  expect(tray.frame).toBe(181);
  send('tray-time', '00:11');
  vi.advanceTimersByTime(50 * 3);
  expect(tray.frame).toBe(3);

  send('tray-time', '');
  vi.advanceTimersByTime(1000);
  expect(tray.frame).toBe(1);
  expect(vi.getTimerCount()).toBe(0);
});

it('shows the running time with a blinking colon only while that is turned on', async () => {
  const { tray, send } = await startShell();
  send('tray-time-toggle', 1);
  expect(tray.title).toBe('');
  send('tray-time', '01:05');
  expect(tray.title).toBe(' 01:05');
  vi.advanceTimersByTime(500);
  expect(tray.title).toBe(' 01 05');
  vi.advanceTimersByTime(500);
  expect(tray.title).toBe(' 01:05');

  send('tray-time-toggle', 0);
  vi.advanceTimersByTime(2000);
  expect(tray.title).toBe('');
  expect(tray.frame).toBeGreaterThan(1);

  send('tray-time-toggle', 1);
  expect(tray.title).toBe(' 01:05');
});

it('tells the running time in the hover text where an icon has no title', async () => {
  const { tray, send } = await startShell({ platform: 'win32' });
  const hoverTexts = [tray.toolTip];
  for (const time of ['01:05', '01:06', '']) {
    send('tray-time', time);
    vi.advanceTimersByTime(500);
    hoverTexts.push(tray.toolTip);
  }
  expect(hoverTexts).toEqual(['Tavro', 'Tavro 01:05', 'Tavro 01:06', 'Tavro']);
});

it('forgets the running time when the page is loaded anew', async () => {
  const { tray, send } = await startShell();
  send('tray-time-toggle', 1);
  send('tray-time', '01:05');
  send('window-reload');
  vi.advanceTimersByTime(1000);
  expect([tray.title, tray.frame]).toEqual(['', 1]);
});

it('brings back a window that was minimized on Windows with the first click', async () => {
  const { tray, mainWindow } = await startShell({ platform: 'win32' });
  tray.click();
  mainWindow.minimize();
  tray.click();
  expect([mainWindow.isVisible(), mainWindow.isMinimized()]).toEqual([true, false]);
});

it('opens the window on the display whose icon was pressed, wholly', async () => {
  const { tray, mainWindow } = await startShell();
  tray.click({}, { x: 1450, y: 0, width: 24, height: 24 });
  expect(mainWindow.position).toEqual([1440, 24]);
});

it('opens and closes the window below the icon on left clicks, the menu on right clicks', async () => {
  const { tray, mainWindow, app } = await startShell();
  tray.click();
  expect(mainWindow.isVisible() && mainWindow.isFocused()).toBe(true);
  expect(mainWindow.position).toEqual([852, 24]);
  tray.click();
  expect(mainWindow.isVisible()).toBe(false);
  expect(tray.menu).toBeUndefined();

  tray.emit('right-click');
  expect(tray.menu?.map(({ label }) => label)).toEqual(['About', 'Quit', 'Debug']);
  tray.menu?.[2]?.click();
  expect(mainWindow.webContents.openDevTools).toHaveBeenCalled();
  tray.menu?.[1]?.click();
  expect(app.quit).toHaveBeenCalled();
});
