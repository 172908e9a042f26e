import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { getContentType, type PageFiles } from './pageFiles';

const HOUR = 3600;

/**
 * Serves them on loopback for as long as this process runs, and returns the origin at once: whoever
 * asks before they are built waits. Browsers keep a file for `maxAge` seconds.
 */
export const servePageFiles = async (
  files: PageFiles | Promise<PageFiles>,
  { maxAge = HOUR } = {},
): Promise<string> => {
  const server = createServer(async ({ url = '' }, response) => {
    const path = new URL(url, 'http://page').pathname.slice(1) || 'index.html';
    const file = (await files).get(path);
    const headers = {
      'content-type': getContentType(path),
      // Each build has its own port and with it an origin that no browser has seen.
      'cache-control': `max-age=${maxAge}`,
    };
    response.writeHead(file === undefined ? 404 : 200, headers).end(file);
  });
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  server.unref();
  return `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
};
