/*
 * Keeps track of pages that have signed in over SockJS and pushes text to those of one company. A
 * connection counts as a client only after it sends 'initConn' with a token that `readAccess`
 * accepts, and it leaves the map when it closes. While pushes are held they wait in a queue, and
 * `release` sends them in order.
 */
import type { Server } from 'node:http';
import type { GenericLiveUpdate, LiveUpdateFrame } from '@/libs/types/liveUpdate';
import type { Claims, Tokens } from '../signIn/tokens';
import { type SockjsConnection, serveSockjs } from './sockjs';

type Push = { companyId: number; frame: string };

const readFrame = (text: string): Partial<LiveUpdateFrame> => {
  try {
    // Object() turns null and plain values into objects, so the caller can destructure the result;
    // a frame of null ends up with no event and is ignored.
    return Object(JSON.parse(text));
  } catch {
    return {};
  }
};

/** Sends every change to all pages that are connected for its company. */
export const createLiveChannel = (server: Server, tokens: Tokens) => {
  const clients = new Map<SockjsConnection, Claims>();
  // An array means that pushes wait, undefined that they go out at once.
  let held: Push[] | undefined;
  let copies = 1;

  const sockets = serveSockjs(server, {
    message: (connection, message) => {
      const { event, data } = readFrame(message);
      if (event !== 'initConn') return;
      const claims = tokens.readAccess(String(data));
      if (claims) clients.set(connection, claims);
      else connection.close(3000, 'Invalid token');
    },
    closed: (connection) => clients.delete(connection),
  });

  // Clients and `copies` are read at delivery, not at the push: with A and B held, repeat(2) and
  // then release send A, A, B, B.
  const deliver = ({ companyId, frame }: Push) => {
    for (const [connection, claims] of clients) {
      if (claims.company.id !== companyId) continue;
      for (let copy = 0; copy < copies; copy += 1) connection.send(frame);
    }
  };

  const pushText = (companyId: number, frame: string) => {
    const push = { companyId, frame };
    if (held) held.push(push);
    else deliver(push);
  };

  return {
    push: (companyId: number, data: GenericLiveUpdate) => {
      const frame: LiveUpdateFrame<GenericLiveUpdate> = { event: 'update', data };
      pushText(companyId, JSON.stringify(frame));
    },
    /** Any text, also one that is no frame. */
    pushText,
    hold: () => {
      held ??= [];
    },
    release: () => {
      const pushes = held ?? [];
      held = undefined;
      for (const push of pushes) deliver(push);
    },
    /** How often each push is sent from now on. */
    repeat: (times: number) => {
      copies = times;
    },
    clientCount: () => clients.size,
    dropConnections: sockets.dropAll,
    /** One sign of life more, for pages whose clock runs ahead. */
    beat: () => {
      for (const connection of clients.keys()) connection.beat();
    },
  };
};

export type LiveChannel = ReturnType<typeof createLiveChannel>;
