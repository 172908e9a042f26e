import { net, protocol } from 'electron';
import { isPageFile } from './shellFiles';

/** To a page read from a file every other file counts as its own, so the shell answers for them. */
export const servePageFiles = () =>
  protocol.handle('file', ({ url }) =>
    isPageFile(url)
      ? net.fetch(url, { bypassCustomProtocolHandlers: true })
      : new Response(null, { status: 403 }),
  );
