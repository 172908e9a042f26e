import { noop } from '@/libs/utils/noop';
import { withinAwakeTime } from '../answers/withinAwakeTime';
import { tellOfOutage } from './outages';
import { emptyOnSignOut } from './sessionCaches';
import { isTokenAddress } from './tokenIsRefreshing';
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

/** Reads of which the answer, or its next piece, is still to come. */
const waits = new Set<{ silence: AbortController; since: number }>();

/** Sends the reads anew that have waited for a while: their connections may be dead. */
export const renewReads = (): void => {
  for (const { silence, since } of waits) {
    if (!isSlow && Date.now() - since > YOUNG) silence.abort(RENEWAL);
  }
};

/** Ends what is read for whoever is signed in: the next sign-in would wait for its connections. */
let leaving = new AbortController();
emptyOnSignOut(() => {
  leaving.abort(new Error('Signed out before the answer had come'));
  leaving = new AbortController();
});

type WaitFor = <Sign>(ask: () => Promise<Sign>) => Promise<Sign>;

/** The same reply, once all of it has come, with such a wait for each piece. */
const readWhole = async (reply: Response, waitFor: WaitFor): Promise<Response> => {
  const reader = reply.body?.getReader();
  if (!reader) return reply;
  const read = () =>
    reader.read().catch((cause) => {
      // As the browser says it where no answer begins: here it has other words for it.
      throw new TypeError('Failed to fetch', { cause });
    });
  const pieces: Uint8Array[] = [];
  for (let piece = await waitFor(read); !piece.done; piece = await waitFor(read)) {
    pieces.push(piece.value);
  }
  const start = (controller: ReadableStreamDefaultController) => {
    for (const piece of pieces) controller.enqueue(piece);
    controller.close();
  };
  // Chromium gives an answer without content a body, too, but lets nobody make one like it.
  const body = pieces.length > 0 ? new ReadableStream({ start }) : null;
  return Object.defineProperties(new Response(body, reply), {
    url: { value: reply.url },
    redirected: { value: reply.redirected },
  });
};

/**
 * As `fetch`, but it always ends: a network that falls silent tells nobody, and then the call fails
 * as timed out. An answer that keeps coming may take as long as it needs.
 */
export const fetchInTime = async (url: string, options: RequestInit = {}): Promise<Response> => {
  const { method = 'GET', signal } = options;
  const [path = ''] = url.split('?');
  // Asking for tokens changes nothing, and all other calls wait for them.
  const isRead = method === 'GET' || isTokenAddress(path);
  const readPatience = isSlow || silentPaths.has(path) ? MORE_PATIENCE : PATIENCE;
  const patience = isRead ? readPatience : CHANGE_PATIENCE;
  const answersBefore = answerCount;
  const askedAt = Date.now();
  const silence = new AbortController();
  const ends = [silence.signal];
  if (signal) ends.push(signal);
  // A token is asked for by a change, and for whoever signs in.
  if (method === 'GET') ends.push(leaving.signal);
  const end = AbortSignal.any(ends);

  const giveUp = () => {
    silentPaths.add(path);
    // Else the service is there, and only this answer is missing.
    if (answerCount === answersBefore) tellOfOutage();
    silence.abort(new RequestTimeoutError());
  };
  const waitFor: WaitFor = async (ask) => {
    const wait = { silence, since: Date.now() };
    if (isRead) waits.add(wait);
    const sign = ask();
    withinAwakeTime(patience, sign.then(noop, noop)).catch(giveUp);
    try {
      return await sign;
    } catch (failure) {
      throw end.aborted ? end.reason : failure;
    } finally {
      waits.delete(wait);
    }
  };

  try {
    const reply = await waitFor(() => fetch(url, { ...options, signal: end }));
    answerCount += 1;
    isSlow = Date.now() - askedAt > PATIENCE;
    if (!isSlow) silentPaths.delete(path);
    return await readWhole(reply, waitFor);
  } catch (failure) {
    if (failure === RENEWAL) return fetchInTime(url, options);
    throw failure;
  }
};
