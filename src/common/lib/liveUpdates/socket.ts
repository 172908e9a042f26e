import SockJS from 'sockjs-client';
import { config } from '@/libs/config/config';
import type { CurrentUser } from '@/libs/types/currentUser';
import { ViravAzePlatform } from '@/libs/types/environment';
import type { LiveUpdateFrame } from '@/libs/types/liveUpdate';
import { isRecord } from '@/libs/utils/records';
import { logFailure, logWarning } from '../logFailure';
import { isWebPage } from '../request/isWebPage';
import { liveUpdateSession } from '../request/liveUpdateSession';
import { outages, service } from '../request/outages';
import { getJWTAccessToken } from '../request/tokens/getJWTAccessToken';
import { watchSilence } from './watchSilence';

type SocketOptions = {
  jwt: string | null;
  currentUser: Pick<CurrentUser, 'cid' | 'admin_id'>;
  onSocketMessageReceive: (frame: LiveUpdateFrame) => void;
  /** Called for each connection from which on no change is missed; earlier ones may have been. */
  onDelivery?: () => void;
};

const INITIAL_RECONNECT_TIME = 1000;
const MAX_RECONNECT_TIME = 64_000;
/** What a browser that is busy with starting the page may need, too. */
const OPENING_TIME = 5000;
const IGNORED_EVENTS = new Set<unknown>(['data', 'start_status', '', undefined, null]);

let reconTime = INITIAL_RECONNECT_TIME;
let pendingReconnect: ReturnType<typeof setTimeout> | undefined;
/** The latest one; also after it has closed, until it is given up. */
let connection:
  | {
      client: WebSocket;
      isOpen: boolean;
      watch?: ReturnType<typeof watchSilence>;
      /** The pause that follows if the service ends it before telling anything: a refusal. */
      refusalPause?: number | undefined;
      /** While the next attempt waits for its time. */
      retry?: () => void;
    }
  | undefined;

// Polls take any web page for their end, and begin anew at once: a lost service is tried without.
outages.addEventListener('loss', () => {
  if (!connection?.isOpen) connection?.client.close();
});

/** The client tells nobody of such a page, and another question to the service may come late. */
const endPollsAtWebPage = (client: WebSocket) => {
  const { _transportMessage: hear } = Object(client);
  const _transportMessage = (text: string) =>
    isWebPage(text) ? client.close() : hear.call(client, text);
  Object.assign(client, { _transportMessage });
};

const generateCID = ({ cid, admin_id }: SocketOptions['currentUser']) => `${cid}-${admin_id}`;

const readFrame = (text: unknown): LiveUpdateFrame | undefined => {
  try {
    const frame: unknown = JSON.parse(String(text));
    if (isRecord(frame)) return frame as LiveUpdateFrame;
  } catch {
    // Told below, like any other text that is no frame.
  }
  logWarning('The live-update channel sent what is no frame');
  return undefined;
};

const receive = (text: unknown, { onSocketMessageReceive }: SocketOptions) => {
  const frame = readFrame(text);
  if (!frame || IGNORED_EVENTS.has(frame.event)) return;
  try {
    onSocketMessageReceive(frame);
  } catch (error) {
    // One that can't be applied must not cost those that came with it.
    logFailure('A live update could not be applied', error);
  }
};

/** Nothing that the connection does from now on is heard. */
const giveUp = () => {
  const { client, watch } = connection ?? {};
  connection = undefined;
  liveUpdateSession.isOpen = false;
  clearTimeout(pendingReconnect);
  watch?.end();
  client?.close();
};

const reconnect = (options: SocketOptions) => {
  console.warn(`WebSockets: Attempting to reconnect to ${socket.path}`);
  connect(options, true);
  reconTime = Math.min(reconTime * 2, MAX_RECONNECT_TIME);
};

const connect = (options: SocketOptions, isReconnect: boolean) => {
  giveUp();
  socket.uuid = `${generateCID(options.currentUser)}-${crypto.randomUUID()}`;
  const { socketServer, socketPath } = config.api;
  socket.path = `${socketServer}${socketPath}/`;
  const isWithoutPolls = service.isLost || config.platform === ViravAzePlatform.Web;
  const client = new SockJS(socket.path, null, {
    timeout: OPENING_TIME,
    ...(isWithoutPolls && { transports: ['websocket'] }),
  });
  endPollsAtWebPage(client);
  const own: NonNullable<typeof connection> = { client, isOpen: false };
  connection = own;

  const noteSign = () => {
    own.refusalPause = undefined;
    own.watch?.noteSign();
  };

  client.onopen = async () => {
    if (connection !== own) return;
    own.isOpen = true;
    own.watch = watchSilence(() => connect(options, true));
    Object.assign(client, { onheartbeat: noteSign });
    // It may have run out since the first connection.
    const dispatch = isReconnect || !options.jwt ? globalThis.reduxStoreDispatch : undefined;
    const token = dispatch ? await dispatch(getJWTAccessToken()) : options.jwt;
    // The connection may have closed again meanwhile.
    if (connection !== own || !own.isOpen) return;
    // Nothing would come of it; a later attempt may have a token.
    if (!token) return client.close();
    own.refusalPause = reconTime;
    reconTime = INITIAL_RECONNECT_TIME;
    socket.sockjs_send('initConn', token);
    liveUpdateSession.isOpen = true;
    options.onDelivery?.();
  };
  client.onmessage = ({ type = 'message', data }) => {
    noteSign();
    if (connection === own && type === 'message') receive(data, options);
  };
  client.onclose = (event?: { wasClean: boolean }) => {
    if (connection !== own) return;
    if (event?.wasClean) reconTime = own.refusalPause ?? reconTime;
    own.isOpen = false;
    liveUpdateSession.isOpen = false;
    own.watch?.end();
    clearTimeout(pendingReconnect);
    own.retry = () => reconnect(options);
    pendingReconnect = setTimeout(own.retry, reconTime);
  };
};

/** Closes the connection for good. */
export const ensureConnectionClosed = (): void => {
  socket.sockjs_send('close', socket.uuid);
  giveUp();
};

/** The page's one connection to the live-update channel. */
export const socket = {
  /** Where the latest connection leads. */
  path: undefined as string | undefined,

  /** The session by which the service knows this page; a new one for each connection. */
  get uuid(): string | undefined {
    return liveUpdateSession.uuid;
  },
  set uuid(uuid) {
    liveUpdateSession.uuid = uuid;
  },

  /** Connects in place of any earlier connection, and again whenever this one breaks. */
  init: (options: SocketOptions): void => {
    connect(options, false);
    if (config.platform === ViravAzePlatform.Web)
      window.addEventListener('beforeunload', ensureConnectionClosed);
  },

  /** Ends the pause before the next attempt, and lets those after it begin with a short one again. */
  retryNow: (): void => {
    reconTime = INITIAL_RECONNECT_TIME;
    connection?.watch?.check();
    connection?.retry?.();
  },

  /** Does nothing while there is no open connection. */
  sockjs_send: (event: string, data: unknown): void => {
    if (!connection?.isOpen) return;
    connection.client.send(JSON.stringify({ event, uuid: socket.uuid, data }));
  },
};
