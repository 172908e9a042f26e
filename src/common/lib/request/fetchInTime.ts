import { getField } from '@/libs/utils/records';
import { withinAwakeTime } from '../answers/withinAwakeTime';
import { tellOfOutage, waitingReads } from './outages';

/** Milliseconds in which the answer to a read has to begin, and then to go on. */
const PATIENCE = 30_000;
/** For what was silent the last time, and may need longer. Gateways don't wait for more either. */
const MORE_PATIENCE = 60_000;
/** By then no service carries a change out any more. */
const CHANGE_PATIENCE = 5 * 60_000;

/** Milliseconds. Younger reads have met no silence yet. */
const YOUNG = 3000;
const RENEWAL = new Error('Sent anew');

type WaitFor = <Sign>(sign: Promise<Sign>) => Promise<Sign>;

const silentPaths = new Set<string>();
let answerCount = 0;

/** The same reply, with a body that waits so for each of its pieces. */
const watchBody = (reply: Response, waitFor: WaitFor): Response => {
  const reader = reply.body?.getReader();
  if (!reader) return reply;
  const body = new ReadableStream<Uint8Array>({
    pull: async (controller) => {
      const { done, value } = await waitFor(reader.read());
      if (done) controller.close();
      else controller.enqueue(value);
    },
    cancel: (reason) => reader.cancel(reason),
  });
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
  const readPatience = silentPaths.has(path) ? MORE_PATIENCE : PATIENCE;
  const patience = method === 'GET' ? readPatience : CHANGE_PATIENCE;
  const answersBefore = answerCount;
  const silence = new AbortController();

  const waitFor: WaitFor = async (sign) => {
    try {
      return await withinAwakeTime(patience, sign);
    } catch (failure) {
      if (getField(failure, 'timeout') === true) {
        silence.abort(failure);
        silentPaths.add(path);
        // Else the service is there, and only this answer is missing.
        if (answerCount === answersBefore) tellOfOutage();
      }
      throw failure;
    }
  };

  const sentAt = Date.now();
  const renew = () => {
    if (Date.now() - sentAt > YOUNG) silence.abort(RENEWAL);
  };
  if (method === 'GET') waitingReads.add(renew);
  try {
    const request = fetch(url, {
      ...options,
      signal: signal ? AbortSignal.any([signal, silence.signal]) : silence.signal,
    });
    const reply = await waitFor(request);
    answerCount += 1;
    silentPaths.delete(path);
    return watchBody(reply, waitFor);
  } catch (failure) {
    if (silence.signal.reason === RENEWAL) return fetchInTime(url, options);
    throw failure;
  } finally {
    waitingReads.delete(renew);
  }
};
