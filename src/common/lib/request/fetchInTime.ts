import { getField } from '@/libs/utils/records';
import { withinAwakeTime } from '../answers/withinAwakeTime';
import { tellOfOutage, waitingReads } from './outages';

/** Milliseconds in which the answer to a read has to begin, and then to go on. */
const PATIENCE = 30_000;
/** For what was silent the last time, and may need longer. Gateways don't wait for more either. */
const MORE_PATIENCE = 60_000;
/** By then no service carries a change out any more. */
const CHANGE_PATIENCE = 5 * 60_000;

/** Milliseconds. A shorter silence is none. */
const YOUNG = 3000;
const RENEWAL = Object.assign(new Error('Sent anew'), { timeout: true });

type WaitFor = <Sign>(sign: Promise<Sign>) => Promise<Sign>;

const silentPaths = new Set<string>();
let answerCount = 0;

/** The same reply, with a body that waits so for each of its pieces. */
const watchBody = (reply: Response, waitFor: WaitFor, end: () => void): Response => {
  const reader = reply.body?.getReader();
  if (!reader) {
    end();
    return reply;
  }
  const body = new ReadableStream<Uint8Array>({
    pull: async (controller) => {
      const { done, value } = await waitFor(reader.read());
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
  isRead = (options.method ?? 'GET') === 'GET',
): Promise<Response> => {
  const { signal } = options;
  const [path = ''] = url.split('?');
  const readPatience = silentPaths.has(path) ? MORE_PATIENCE : PATIENCE;
  const patience = isRead ? readPatience : CHANGE_PATIENCE;
  const answersBefore = answerCount;
  const silence = new AbortController();
  let lastSign = Date.now();

  const renew = () => {
    if (Date.now() - lastSign > YOUNG) silence.abort(RENEWAL);
  };
  const end = () => waitingReads.delete(renew);
  if (isRead) waitingReads.add(renew);

  const waitFor: WaitFor = async (sign) => {
    try {
      const given = await withinAwakeTime(patience, sign);
      lastSign = Date.now();
      return given;
    } catch (failure) {
      end();
      if (silence.signal.reason === RENEWAL) throw RENEWAL;
      if (getField(failure, 'timeout') === true) {
        silence.abort(failure);
        silentPaths.add(path);
        // Else the service is there, and only this answer is missing.
        if (answerCount === answersBefore) tellOfOutage();
      }
      throw failure;
    }
  };

  try {
    const request = fetch(url, {
      ...options,
      signal: signal ? AbortSignal.any([signal, silence.signal]) : silence.signal,
    });
    const reply = await waitFor(request);
    answerCount += 1;
    silentPaths.delete(path);
    return watchBody(reply, waitFor, end);
  } catch (failure) {
    if (failure === RENEWAL) return fetchInTime(url, options, isRead);
    throw failure;
  }
};
