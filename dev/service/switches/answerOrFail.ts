import type { Answer } from '../http/answer';
import type { Call } from '../http/call';
import type { CallRecord } from './callRecord';
import type { Failures } from './failures';

type Parts = {
  failures: Failures;
  calls: CallRecord;
  carryOut: (call: Call) => Promise<Answer>;
};

/** As a network that goes silent: nobody is told that no answer will come. */
const silence = new Promise<never>(() => undefined);

const wait = (milliseconds: number) =>
  new Promise<void>((resolve) => {
    // On a server nobody is kept waiting for it.
    const timer: unknown = setTimeout(resolve, milliseconds);
    if (typeof timer === 'object') (timer as NodeJS.Timeout).unref();
  });

/** Carries out what is asked, or fails as somebody wished, and keeps a record of it. */
export const createAnswerOrFail = ({ failures, calls, carryOut }: Parts) => {
  const answerOrFail = async (call: Call, url: string): Promise<Answer | 'lost'> => {
    const failure = failures.takeFailure(call.method, url);
    if (failure?.lost === 'before') return 'lost';
    if (failure?.silent === 'before') return silence;
    if (failure?.late) {
      const { late } = failure;
      if (typeof late === 'number') void wait(late).then(() => carryOut(call));
      else late(() => carryOut(call));
      return 'lost';
    }
    if (failure?.html !== undefined) return { status: failure.status ?? 200, body: failure.html };
    if (failure?.status) {
      const message = `Failed on purpose with ${failure.status}`;
      return { status: failure.status, body: failure.body ?? { message } };
    }

    const carriedOut = await carryOut(call);
    const delays = failures.delaysOf(url);
    await Promise.all(delays.map(({ milliseconds = 0, until }) => until ?? wait(milliseconds)));
    if (failure?.silent === 'midway') return { ...carriedOut, stopsMidway: true };
    return failure?.lost === 'after' ? 'lost' : carriedOut;
  };

  /** `url` is the call's path and query as they came. */
  return async (call: Call, url: string): Promise<Answer | 'lost'> => {
    const { method, headers, body } = call;
    const recorded = calls.add({ method, url, headers, body });
    const answered = await answerOrFail(call, url);
    if (answered !== 'lost') recorded.status = answered.status;
    return answered;
  };
};
