import { readFile } from 'node:fs/promises';
import { exchangeCode } from '../googleSignIn';
import { schemeHandlers } from './protocol';

type Options = RequestInit & { bypassCustomProtocolHandlers?: boolean };

export const net = {
  /** Reads files too, any that the user may read, unless the program answers for them. */
  async fetch(address: string, { bypassCustomProtocolHandlers, ...init }: Options = {}) {
    const url = new URL(address);
    const handler = schemeHandlers.get(url.protocol.slice(0, -1));
    if (handler && !bypassCustomProtocolHandlers) return handler(new Request(url, init));
    if (url.protocol === 'file:') return new Response(await readFile(url));
    return exchangeCode(address, init) ?? fetch(url, init);
  },
};
