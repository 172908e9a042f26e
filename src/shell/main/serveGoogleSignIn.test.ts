import { createHash } from 'node:crypto';
import { once } from 'node:events';
import { type AddressInfo, createServer, Server } from 'node:net';
import { beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { startShell } from '../testing/startShell';

const REDIRECT_PORT = 42813;

const { listen } = Server.prototype;
const getPort = (server: Server) => (server.address() as AddressInfo).port;

/** Where the shell listens in place of the redirect port, which another program may be using. */
let port: number;

/** To any free port, unless one is named. */
const moveRedirectPort = (newPort = 0) => {
  vi.spyOn(Server.prototype, 'listen').mockImplementation(function (this: Server, ...asked) {
    const [askedPort, ...rest] = asked as unknown[];
    this.once('listening', () => {
      port = getPort(this);
    });
    return Reflect.apply(listen, this, [
      askedPort === REDIRECT_PORT ? newPort : askedPort,
      ...rest,
    ]);
  });
};

beforeEach(() => {
  vi.spyOn(console, 'warn').mockReturnValue();
  moveRedirectPort();
});

const startSignIn = async () => {
  const desktop = await startShell();
  desktop.send('request:google-token', null);
  await vi.waitFor(() => expect(desktop.shell.openExternal).toHaveBeenCalled());
  const address = new URL(desktop.shell.openExternal.mock.calls[0]?.[0] ?? '');
  const redirect = (query: Record<string, string>) =>
    fetch(`http://127.0.0.1:${port}/callback?${new URLSearchParams(query)}`, {
      redirect: 'manual',
    });
  const { send: sentToPage } = desktop.mainWindow.webContents;
  return {
    ...desktop,
    window: desktop.mainWindow,
    query: address.searchParams,
    redirect,
    sentToPage,
  };
};

it('hands the page the access token alone, in a visible window', async () => {
  const { window, query, redirect, sentToPage, net, shell, send } = await startSignIn();
  expect(query.get('redirect_uri')).toBe(`http://127.0.0.1:${REDIRECT_PORT}/callback`);
  expect(query.get('scope')).toBe('profile email');
  expect(query.get('prompt')).toBe('select_account');
  net.fetch.mockResolvedValue(Response.json({ access_token: 'access', refresh_token: 'refresh' }));
  sentToPage.mockImplementation(() => expect(window.isVisible()).toBe(true));

  send('request:google-token');
  await vi.waitFor(() => expect(shell.openExternal).toHaveBeenCalledTimes(2));
  expect(shell.openExternal.mock.calls[1]).toEqual(shell.openExternal.mock.calls[0]);

  expect((await redirect({ state: 'forged', code: 'theirs' })).status).toBe(404);
  expect((await fetch(`http://127.0.0.1:${port}//`)).status).toBe(404);
  expect(net.fetch).not.toHaveBeenCalled();

  const answer = await redirect({ state: query.get('state') ?? '', code: 'mine' });
  expect(answer.headers.get('location')).toBe('https://www.tavro.example');
  await vi.waitFor(() =>
    expect(sentToPage.mock.calls).toEqual([
      ['window-sight', true],
      ['response:google-token', 'access'],
    ]),
  );
  const sent: URLSearchParams = net.fetch.mock.calls[0]?.[1].body;
  expect(sent.get('code')).toBe('mine');
  expect(query.get('code_challenge')).toBe(
    createHash('sha256')
      .update(sent.get('code_verifier') ?? '')
      .digest('base64url'),
  );
});

it('says when it can’t begin', async () => {
  const other = createServer().listen(0, '127.0.0.1');
  await once(other, 'listening');
  moveRedirectPort(getPort(other));
  const { send, shell, mainWindow } = await startShell();
  send('request:google-token', null);
  const { send: sentToPage } = mainWindow.webContents;
  await vi.waitFor(() => expect(sentToPage).toHaveBeenCalledWith('response:google-token', null));
  expect(shell.openExternal).not.toHaveBeenCalled();
  other.close();
  await once(other, 'close');
});

it('waits some minutes for whoever has given up, and can begin anew', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  onTestFinished(() => void vi.useRealTimers());
  const { query, redirect, sentToPage, shell, send } = await startSignIn();
  await vi.advanceTimersByTimeAsync(10 * 60_000);
  await expect(redirect({ state: query.get('state') ?? '', code: 'late' })).rejects.toThrow();
  expect(sentToPage).not.toHaveBeenCalled();
  send('request:google-token');
  await vi.waitFor(() => expect(shell.openExternal).toHaveBeenCalledTimes(2));
  const again = new URL(shell.openExternal.mock.calls[1]?.[0] ?? '').searchParams;
  expect(again.get('state')).not.toBe(query.get('state'));
  await redirect({ state: again.get('state') ?? '', error: 'access_denied' });
});

it('sends nothing after a refusal or a failed exchange, and can begin anew', async () => {
  const { query, redirect, sentToPage, net, shell, send } = await startSignIn();
  const refusal = await redirect({ state: query.get('state') ?? '', error: 'access_denied' });
  expect(refusal.status).toBe(400);

  send('request:google-token');
  await vi.waitFor(() => expect(shell.openExternal).toHaveBeenCalledTimes(2));
  const again = new URL(shell.openExternal.mock.calls[1]?.[0] ?? '').searchParams;
  expect(again.get('state')).not.toBe(query.get('state'));
  net.fetch.mockResolvedValue(Response.json({ error: 'invalid_grant' }, { status: 400 }));
  expect((await redirect({ state: again.get('state') ?? '', code: 'old' })).status).toBe(400);
  expect(sentToPage).not.toHaveBeenCalled();
});
