import { type AGClientSocket, create } from 'socketcluster-client';
import { config } from '@/libs/config/config';

/** What the service says on the channel of a search context. */
export type ContextMessage = { type: string; data?: unknown };

export type SearchContextSocket = {
  authenticate: (token: string) => Promise<{ isAuthenticated: boolean }>;
  /** The channel's messages; reading fails when the service refuses or ends the subscription. */
  subscribe: (channel: string) => AsyncIterable<ContextMessage>;
  unsubscribe: (channel: string) => void;
};

const PATH = '/svc/search-context-ws/socketcluster/';

/** The client would keep the token in local storage; it needs it only to connect again. */
const createTokenMemory = () => {
  let known: string | null = null;
  return {
    saveToken: async (_name: string, token: string) => {
      known = token;
      return token;
    },
    removeToken: async () => {
      const removed = known;
      known = null;
      return removed;
    },
    loadToken: async () => known,
  };
};

const connect = (): AGClientSocket => {
  const { hostname, port, protocol } = new URL(config.api.hostname);
  // Only the stand-in of the service, on this machine, is reached without encryption.
  const secure = protocol !== 'http:';
  return create({
    hostname,
    port: Number(port) || (secure ? 443 : 80),
    secure,
    path: PATH,
    autoReconnect: true,
    authEngine: createTokenMemory(),
  });
};

const isMessage = (message: unknown): message is ContextMessage =>
  typeof Object(message).type === 'string';

async function* readChannel(client: AGClientSocket, name: string) {
  const channel = client.subscribe(name);
  let failure: Error | undefined;
  const watch = async (event: 'kickOut' | 'subscribeFail') => {
    for await (const { error, message } of channel.listener(event)) {
      failure = error ?? new Error(message ?? 'The search context was closed');
      channel.killOutput();
    }
  };
  void watch('subscribeFail');
  void watch('kickOut');
  for await (const message of channel) if (isMessage(message)) yield message;
  if (failure) throw failure;
}

/** Connects at its first use, so nothing is open while nobody is signed in. */
export const createSearchContextSocket = (): SearchContextSocket & { disconnect: () => void } => {
  let client: AGClientSocket | undefined;
  const getClient = () => {
    client ??= connect();
    return client;
  };
  return {
    authenticate: async (token) => getClient().authenticate(token),
    subscribe: (name) => readChannel(getClient(), name),
    unsubscribe: (name) => {
      client?.unsubscribe(name);
      client?.channel(name).kill();
    },
    /** Forgets the token too. */
    disconnect: () => {
      client?.disconnect();
      client = undefined;
    },
  };
};
