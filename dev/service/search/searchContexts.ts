/*
 * Keeps searches open so that pages can follow their results over a socket. Opening one answers at
 * once and gives an id, which is also the channel to subscribe to. After a change of records the
 * stored queries run again, and followers hear of it only if the result differs. Expiry removes a
 * search and tells its followers.
 */
import { randomUUID } from 'node:crypto';
import { createServer, type Server } from 'node:http';
import type { Duplex } from 'node:stream';
import { attach } from 'socketcluster-server';
import type { SearchResolveGroup, SearchResolveResult } from '@/libs/types/remoteSearch';
import type { Company } from '../company/company';
import { isOwnOrigin } from '../http/crossOrigin';
import type { Claims, Tokens } from '../signIn/tokens';
import { resolveSearch } from './resolveSearch';

export const SEARCH_CONTEXT_PATH = '/svc/search-context-ws/socketcluster/';

const UPDATE = 'com.tavro.search.context-update';
const EXPIRY = 'com.tavro.search.context-expiry';

/** More than one page needs; the oldest end first. */
const MOST_CONTEXTS = 100;

/**
 * `last` is the result as JSON text, as it was last given out.
 */
type Context = { company: Company; query: SearchResolveGroup; last: string };

/** Answers searches, and tells whoever follows one when its result has changed. */
export const createSearchContexts = (server: Server, tokens: Tokens) => {
  // A Map keeps the order of insertion, so its first key is the oldest context.
  const contexts = new Map<string, Context>();
  const streams = new Set<Duplex>();

  // The library refuses all other upgrades of its server, so it gets one that only it uses.
  const inner = createServer();
  const sockets = attach(inner, {
    path: SEARCH_CONTEXT_PATH,
    authEngine: {
      verifyToken: async (token) => {
        // The claims returned here become the `authToken` that the middleware below reads.
        const claims = tokens.readAccess(token ?? '');
        if (!claims) throw new Error('Invalid token');
        return claims;
      },
    },
  });
  server.on('upgrade', (request, stream: Duplex, head) => {
    // Upgrades for other paths are left untouched for other listeners of the same server.
    if (request.url?.split('?')[0] !== SEARCH_CONTEXT_PATH) return;
    if (!isOwnOrigin(request.headers.origin)) {
      stream.destroy();
      return;
    }
    streams.add(stream);
    stream.on('close', () => streams.delete(stream));
    inner.emit('upgrade', request, stream, head);
  });

  sockets.setMiddleware(sockets.MIDDLEWARE_INBOUND, async (actions) => {
    for await (const action of actions) {
      const claims = action.socket.authToken as Claims | null;
      const context = contexts.get(action.channel ?? '');
      // Without claims the company id is undefined, so a socket that has not signed in finds no
      // context open.
      const isOpen = context !== undefined && context.company.company_id === claims?.company.id;
      // Pages may only listen: whatever they publish is blocked, and they can subscribe only to an
      // open context of their own company.
      if (action.type === 'publishIn' || (action.type === 'subscribe' && !isOpen)) {
        action.block(new Error('No such search context'));
      } else action.allow();
    }
  });

  const expire = (id: string) => {
    // Deleted before the message goes out, so a late subscriber is already refused.
    contexts.delete(id);
    return sockets.exchange.transmitPublish(id, { type: EXPIRY });
  };

  return {
    open: (company: Company, query: SearchResolveGroup) => {
      const [oldest] = contexts.keys();
      if (oldest && contexts.size >= MOST_CONTEXTS) void expire(oldest);
      const contextId = randomUUID();
      const result = resolveSearch(company, query);
      contexts.set(contextId, { company, query, last: JSON.stringify(result) });
      return { contextId, result };
    },
    /** To be called when records of the company may have changed. */
    refresh: (changed: Company) => {
      for (const [id, context] of contexts) {
        // Compares the object itself, so callers must pass the same company that `open` was given.
        if (context.company !== changed) continue;
        const result: SearchResolveResult = resolveSearch(changed, context.query);
        const text = JSON.stringify(result);
        if (text === context.last) continue;
        context.last = text;
        void sockets.exchange.transmitPublish(id, { type: UPDATE, data: { result } });
      }
    },
    expireAll: async () => {
      // The keys are copied first because `expire` deletes from the map.
      await Promise.all([...contexts.keys()].map(expire));
    },
    dropConnections: () => {
      // Contexts stay open, so a page can connect again and follow the same id.
      for (const stream of streams) stream.destroy();
    },
  };
};

export type SearchContexts = ReturnType<typeof createSearchContexts>;
