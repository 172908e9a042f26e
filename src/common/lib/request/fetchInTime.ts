import { tellOfOutage, waitingReads } from './outages';
import { emptyOnSignOut } from './sessionCaches';
import { RequestTimeoutError } from './withTimeLimit';

/** Milliseconds in which the answer to a read has to begin, and then to go on. */
const PATIENCE = 30_000;
/** For what was silent the last time, and may need longer. Gateways don't wait for more either. */
const MORE_PATIENCE = 60_000;
/** By then no service carries a change out any more. */
const CHANGE_PATIENCE = 5 * 60_000;

/** Milliseconds. A shorter silence is none. */
const YOUNG = 3000;
/** Ends what is to be sent anew. */
const RENEWAL = new RequestTimeoutError();

const silentPaths = new Set<string>();
export const hasMetSilence = (): boolean => silentPaths.size > 0;
/** Whether the latest answer took longer than most may: then the next ones will, too. */
let isSlow = false;
let answerCount = 0;

/** What is read for whoever is signed in: the next sign-in would wait for its connections. */
const ownReads = new Set<AbortController>();
emptyOnSignOut(() => {
  for (const read of ownReads) read.abort(new Error('Signed out before the answer had come'));
});

const isGet = ({ method = 'GET' }: RequestInit) => method === 'GET';

type Watch = {
  /** Waits so for each piece, as for the beginning. */
  waitFor: <Sign>(ask: () => Promise<Sign>) => Promise<Sign>;
  end: () => void;
};

const watchBody = (reply: Response, { waitFor, end }: Watch): Response => {
  const reader = reply.body?.getReader();
  if (!reader) {
    end();
    return reply;
  }
  const body = new ReadableStream<Uint8Array>({
    pull: async (controller) => {
      const { done, value } = await waitFor(() => reader.read());
      if (!done) return controller.enqueue(value);
      end();
      controller.close();
    },
    cancel: (reason) => {
      end();
      return reader.cancel(reason);
    },
  });
  return Object.defineProperties(new Response(body, reply), {
    url: { value: reply.url },
    redirected: { value: reply.redirected },
  });
};

/**
 * As `fetch`, but it always ends: a network that falls silent tells nobody, and then the call fails
 * as timed out. An answer that keeps coming may take as long as it needs. What only reads can be sent
 * again at any time.
 */
export const fetchInTime = async (
  url: string,
  options: RequestInit = {},
  isRead = isGet(options),
): Promise<Response> => {
  const { signal } = options;
  const [path = ''] = url.split('?');
  const readPatience = isSlow || silentPaths.has(path) ? MORE_PATIENCE : PATIENCE;
  const patience = isRead ? readPatience : CHANGE_PATIENCE;
  const answersBefore = answerCount;
  const silence = new AbortController();
  const askedAt = Date.now();
  let lastSign = askedAt;
  let timer: ReturnType<typeof setTimeout> | undefined;

  const giveUp = () => {
    silentPaths.add(path);
    // Else the service is there, and only this answer is missing.
    if (answerCount === answersBefore) tellOfOutage();
    silence.abort(new RequestTimeoutError());
  };
  /** Begins anew, once, when the machine has slept: then the timeout is late. */
  const startWaiting = (hasSlept = false) => {
    const end = Date.now() + patience;
    const isLate = () => Date.now() - end > YOUNG;
    timer = setTimeout(() => (!hasSlept && isLate() ? startWaiting(true) : giveUp()), patience);
  };
  const renew = () => {
    if (!isSlow && Date.now() - lastSign > YOUNG) silence.abort(RENEWAL);
  };
  const end = () => {
    waitingReads.delete(renew);
    ownReads.delete(silence);
  };
  const waitFor: Watch['waitFor'] = async (ask) => {
    startWaiting();
    try {
      const sign = await ask();
      lastSign = Date.now();
      return sign;
    } catch (failure) {
      end();
      throw silence.signal.aborted ? silence.signal.reason : failure;
    } finally {
      clearTimeout(timer);
    }
  };

  if (isRead) waitingReads.add(renew);
  // A token is asked for by a change, and for whoever signs in.
  if (isGet(options)) ownReads.add(silence);
  const signals = signal ? AbortSignal.any([signal, silence.signal]) : silence.signal;
  try {
    const reply = await waitFor(() => fetch(url, { ...options, signal: signals }));
    answerCount += 1;
    isSlow = lastSign - askedAt > PATIENCE;
    if (!isSlow) silentPaths.delete(path);
    return watchBody(reply, { waitFor, end });
  } catch (failure) {
    if (failure === RENEWAL) return fetchInTime(url, options, isRead);
    throw failure;
  }
};
