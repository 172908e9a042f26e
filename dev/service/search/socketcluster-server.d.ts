/** As much of the server as is used here; it brings no types of its own. */
declare module 'socketcluster-server' {
  import type { Server } from 'node:http';

  type Action = {
    type: string;
    channel?: string;
    /** What `verifyToken` gave. */
    socket: { authToken: unknown };
    allow: () => void;
    block: (error: Error) => void;
  };

  export type AGServer = {
    MIDDLEWARE_INBOUND: 'inbound';
    setMiddleware: (
      type: 'inbound',
      middleware: (actions: AsyncIterable<Action>) => Promise<void>,
    ) => void;
    exchange: { transmitPublish: (channel: string, data: unknown) => Promise<void> };
  };

  export const attach: (
    server: Server,
    options: {
      path: string;
      authEngine: { verifyToken: (token: string) => Promise<unknown> };
    },
  ) => AGServer;
}
