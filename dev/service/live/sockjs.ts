/*
 * Serves SockJS over websockets and hands messages and closings to the given handlers. An upgrade
 * is accepted by path and origin; `connect` then wraps the socket in a connection that hides from
 * its user whether the client is framed or raw. Framed clients get an opening frame, heartbeats
 * and a close frame, raw ones just the plain text.
 */
import { randomInt } from 'node:crypto';
import type { IncomingMessage, Server } from 'node:http';
import { type WebSocket, WebSocketServer } from 'ws';
import { isOwnOrigin } from '../http/crossOrigin';
import { SEARCH_CONTEXT_PATH } from '../search/searchContexts';

const PREFIX = '/_sockjs';
const SESSION = /^\/_sockjs\/[^/.]+\/[^/.]+\/websocket$/;
const HEARTBEAT = 25_000;

export type SockjsConnection = {
  send: (message: string) => void;
  close: (code: number, reason: string) => void;
  /** A sign of life. */
  beat: () => void;
};

type SockjsHandlers = {
  message: (connection: SockjsConnection, message: string) => void;
  closed: (connection: SockjsConnection) => void;
};

export const sockjsInfo = () => ({
  websocket: true,
  origins: ['*:*'],
  cookie_needed: false,
  entropy: randomInt(2 ** 32),
});

/**
 * The text ["a","b"] gives two messages and "a" gives one; text that is not JSON gives none, so a
 * broken frame is dropped.
 */
const readMessages = (text: string): string[] => {
  try {
    const read: unknown = JSON.parse(text);
    return (Array.isArray(read) ? read : [read]).map(String);
  } catch {
    return [];
  }
};

const connect = (socket: WebSocket, isRaw: boolean, handlers: SockjsHandlers) => {
  const connection: SockjsConnection = {
    // A framed "hi" goes out as a["hi"], a JSON array because a frame may carry several messages.
    send: (message) => socket.send(isRaw ? message : `a${JSON.stringify([message])}`),
    close: (code, reason) => {
      if (!isRaw) socket.send(`c${JSON.stringify([code, reason])}`);
      socket.close();
    },
    beat: () => {
      if (!isRaw) socket.send('h');
    },
  };
  const heartbeat = setInterval(connection.beat, HEARTBEAT);
  if (!isRaw) socket.send('o');

  socket.on('message', (data) => {
    const text = data.toString();
    if (text === '') return;
    for (const message of isRaw ? [text] : readMessages(text))
      handlers.message(connection, message);
  });
  socket.on('close', () => {
    clearInterval(heartbeat);
    handlers.closed(connection);
  });
  // Terminating leads to the 'close' event, which stops the heartbeat and reports the connection
  // as closed.
  socket.on('error', () => socket.terminate());
};

/** The SockJS protocol's websocket transport, framed and raw, on the server's own port. */
export const serveSockjs = (server: Server, handlers: SockjsHandlers) => {
  const sockets = new WebSocketServer({ noServer: true });

  server.on('upgrade', (request: IncomingMessage, stream, head) => {
    const path = (request.url ?? '').split('?')[0] ?? '';
    // Left alone instead of destroyed, since each 'upgrade' listener sees every request and this
    // path is not served here.
    if (path === SEARCH_CONTEXT_PATH) return;
    const isRaw = path === `${PREFIX}/websocket`;
    if (!(isRaw || SESSION.test(path)) || !isOwnOrigin(request.headers.origin)) {
      stream.destroy();
      return;
    }
    sockets.handleUpgrade(request, stream, head, (socket) => connect(socket, isRaw, handlers));
  });

  return {
    dropAll: () => {
      for (const socket of sockets.clients) socket.terminate();
    },
  };
};
