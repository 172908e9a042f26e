import { readFile } from 'node:fs/promises';
import { createServer, type IncomingMessage } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, resolve } from 'node:path';
import { transform } from 'rolldown/utils';
import { type WebSocket, WebSocketServer } from 'ws';
import { desk } from './desk';
import { net } from './electron/net';
import { openWindows } from './electron/openWindows';
import { bridgeFile } from './launchOptions';
import { toFileAddress } from './pageAddresses';
import { signInNote } from './signInNote';

const CONTENT_TYPES: Record<string, string> = {
  '.css': 'text/css',
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.woff2': 'font/woff2',
};

/** The close code that web/desk.ts knows. */
const REPLACED = 4001;

const ownFile = (name: string) => resolve(import.meta.dirname, 'web', name);

const readScript = async (name: string) => {
  const source = await readFile(ownFile(name), 'utf8');
  return (await transform(name, source)).code;
};

/** The frame's script and, run by it, the compiled bridge: a file, for pages allow no other script. */
const readFrameScript = async () =>
  `${await readScript('frame.ts')}
runBridge((require, module, exports) => {${await readFile(bridgeFile, 'utf8')}
});`;

/** What the window gets in place of the page that it showed. */
const openPage = (windowId: string, page: string, host: string) => {
  openWindows.get(Number(windowId))?.webContents.emit('did-navigate');
  return page
    .replace('<head>', '<head><script type="module" src="/frame.js"></script>')
    .replace('connect-src', `connect-src ws://${host}`);
};

const readWindowFile = async (windowId: string, path: string, host: string) => {
  if (path === 'outside') {
    return openPage(windowId, '<!doctype html><head></head><body>A page from outside</body>', host);
  }
  const answer = await net.fetch(toFileAddress(path));
  if (!answer.ok) return undefined;
  if (extname(path) !== '.html') return new Uint8Array(await answer.arrayBuffer());
  return openPage(windowId, await answer.text(), host);
};

const readPath = async (path: string, host: string) => {
  if (path === '/') return readFile(ownFile('desk.html'));
  if (path === '/desk.js') return readScript('desk.ts');
  if (path === '/google-sign-in') return readFile(ownFile('googleSignIn.html'));
  if (path === '/googleSignIn.js') return readScript('googleSignIn.ts');
  if (path === '/signInNote.js') return readScript('signInNote.ts');
  if (path === '/sign-in-note.json') return JSON.stringify(signInNote);
  if (path === '/desk.css') return readFile(ownFile('desk.css'));
  if (path === '/frame.js') return readFrameScript();
  const [, windowId, rest] = /^\/windows\/(\d+)\/(.+)$/.exec(path) ?? [];
  return windowId && rest ? readWindowFile(windowId, rest, host) : undefined;
};

/** A site that a browser has open elsewhere must not reach the program through this port. */
const isFromDesk = ({ headers }: IncomingMessage, port: number) =>
  [`127.0.0.1:${port}`, `localhost:${port}`].includes(headers.host ?? '') &&
  (headers.origin === undefined || headers.origin === `http://${headers.host}`);

let openDesk: WebSocket | undefined;

/** One browser tab shows the desk; a newer one takes it over. */
const connectDesk = (socket: WebSocket) => {
  openDesk?.close(REPLACED);
  openDesk = socket;
  desk.sendToPage = (message) => socket.send(JSON.stringify(message));
  socket.on('close', () => {
    if (openDesk === socket) desk.sendToPage = undefined;
  });
  socket.on('message', (data) => {
    const message = JSON.parse(String(data));
    desk.emit(message.type, message);
  });
  desk.changed();
};

const connectFrame = (socket: WebSocket, windowId: number) => {
  const contents = openWindows.get(windowId)?.webContents;
  if (!contents) return socket.close();
  const sendToFrame: typeof contents.sendToFrame = (message) =>
    socket.send(JSON.stringify(message));
  contents.sendToFrame = sendToFrame;
  socket.on('message', (data) => contents.hearFrame(JSON.parse(String(data))));
  socket.on('close', () => {
    if (contents.sendToFrame === sendToFrame) contents.sendToFrame = undefined;
  });
};

/** Serves the desk on loopback and resolves with its address. */
export const serveDesk = (wantedPort: number) =>
  new Promise<string>((resolveAddress, reject) => {
    const sockets = new WebSocketServer({ noServer: true });
    const portInUse = () => (server.address() as AddressInfo).port;

    const server = createServer(async (request, response) => {
      if (!isFromDesk(request, portInUse())) return response.writeHead(403).end();
      const [path = '/'] = (request.url ?? '/').split('?');
      const body = await readPath(path, request.headers.host ?? '').catch(() => undefined);
      if (body === undefined) return response.writeHead(404).end();
      const type = CONTENT_TYPES[extname(path)] ?? CONTENT_TYPES['.html'];
      // A built asset that changes gets another name.
      const cache = path.includes('/assets/') ? 'max-age=3600' : 'no-store';
      response.writeHead(200, { 'content-type': type, 'cache-control': cache }).end(body);
    });

    server.on('upgrade', (request, socket, head) => {
      if (!isFromDesk(request, portInUse())) return socket.destroy();
      sockets.handleUpgrade(request, socket, head, (opened) => {
        const [, windowId] = /^\/windows\/(\d+)$/.exec(request.url ?? '') ?? [];
        if (windowId) connectFrame(opened, Number(windowId));
        else connectDesk(opened);
      });
    });

    server.once('error', reject);
    server.listen(wantedPort, '127.0.0.1', () => resolveAddress(`http://127.0.0.1:${portInUse()}`));
  });
