/** As much of the client as is used here; it brings no types of its own. */
declare module 'socketcluster-client' {
  type Channel = AsyncIterable<unknown> & {
    listener: (event: 'kickOut' | 'subscribeFail') => AsyncIterable<{
      error?: Error;
      message?: string;
    }>;
    /** Ends all reading of the channel's messages. */
    killOutput: () => void;
    /** Ends all reading of the channel, its events included. */
    kill: () => void;
  };

  export type AGClientSocket = {
    authenticate: (token: string) => Promise<{ isAuthenticated: boolean }>;
    subscribe: (channel: string) => Channel;
    unsubscribe: (channel: string) => void;
    channel: (name: string) => Channel;
    disconnect: () => void;
  };

  export const create: (options: {
    hostname: string;
    port: number;
    secure: boolean;
    path: string;
    autoReconnect: boolean;
    authEngine: {
      saveToken: (name: string, token: string) => Promise<string>;
      removeToken: (name: string) => Promise<string | null>;
      loadToken: (name: string) => Promise<string | null>;
    };
  }) => AGClientSocket;
}
