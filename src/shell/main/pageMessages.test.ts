import { expect, it, vi } from 'vitest';
import { startShell } from '../testing/startShell';

it('hears its own pages only, whatever their fragment and query', async () => {
  const { mainWindow, send, shell, BrowserWindow } = await startShell();
  const foreign = [
    'https://www.tavro.example/dist/pages/page/index.html',
    mainWindow.address.replace('index.html', 'other.html'),
    'about:blank',
    '',
  ];
  for (const url of foreign) send('external-navigation', 'https://a.example/', url);
  expect(shell.openExternal).not.toHaveBeenCalled();

  send('about-window-show');
  const own = [
    mainWindow.address,
    `${mainWindow.address}&x=1#/login`,
    BrowserWindow.all[1]?.address,
  ];
  for (const url of own) send('external-navigation', 'https://a.example/', url);
  expect(shell.openExternal).toHaveBeenCalledTimes(own.length);
});

it('opens web addresses outside, and nothing that could start a program', async () => {
  const { mainWindow, send, shell } = await startShell();
  const refused = [
    'file:///etc/passwd',
    'tavro:x',
    'javascript:alert(1)',
    'a.example',
    '',
    7,
    null,
  ];
  for (const address of refused) send('external-navigation', address);
  mainWindow.webContents.openWindow?.({ url: 'file:///etc/passwd' });
  expect(shell.openExternal).not.toHaveBeenCalled();

  send('external-navigation', 'http://a.example/x?y=1');
  expect(mainWindow.webContents.openWindow?.({ url: 'https://b.example/' })).toEqual({
    action: 'deny',
  });
  expect(shell.openExternal.mock.calls).toEqual([
    ['http://a.example/x?y=1'],
    ['https://b.example/'],
  ]);
});

it('lets no window leave the pages, and grants permissions to the window page alone', async () => {
  const { mainWindow, BrowserWindow, send } = await startShell();
  const mayGoTo = (url: string) => {
    const event = { url, preventDefault: vi.fn() };
    mainWindow.webContents.emit('will-navigate', event);
    return event.preventDefault.mock.calls.length === 0;
  };
  expect(mayGoTo(mainWindow.address)).toBe(true);
  expect(mayGoTo('https://a.example/')).toBe(false);
  expect(mayGoTo('file:///etc/passwd')).toBe(false);

  send('about-window-show');
  const isGranted = (requestingUrl = '') => {
    const answer = vi.fn();
    mainWindow.webContents.answerPermission?.(null, 'notifications', answer, { requestingUrl });
    return answer.mock.calls[0]?.[0];
  };
  expect(isGranted(`${mainWindow.address}#/day`)).toBe(true);
  expect(isGranted(BrowserWindow.all[1]?.address)).toBe(false);
  expect(isGranted('https://a.example/')).toBe(false);
});

it('answers pages with files of their own folder, and with none of the user', async () => {
  const { mainWindow, net, protocol } = await startShell();
  net.fetch.mockImplementation(async () => new Response('content'));
  const [scheme, answer] = protocol.handle.mock.calls[0] ?? [];
  expect(scheme).toBe('file');
  const isAnswered = async (address: string) => (await answer?.(new Request(address)))?.ok;

  const page = mainWindow.address;
  for (const own of [page, new URL('../assets/page.js', page).href]) {
    expect(await isAnswered(own)).toBe(true);
    expect(net.fetch).toHaveBeenLastCalledWith(own, { bypassCustomProtocolHandlers: true });
  }
  const foreign = [
    'file:///etc/passwd',
    'file://elsewhere/share/file',
    new URL('../../shell/main.cjs', page).href,
    new URL('../../pages-of-others/index.html', page).href,
    new URL('..%2f..%2fshell/main.cjs', page).href,
  ];
  for (const address of foreign) expect(await isAnswered(address), address).toBe(false);
});
