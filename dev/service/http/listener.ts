import type { IncomingMessage, RequestListener, ServerResponse } from 'node:http';
import { setTimeout as wait } from 'node:timers/promises';
import type { CallRecord } from '../switches/callRecord';
import type { Failures } from '../switches/failures';
import { type Answer, answerWith, refusalOf } from './answer';
import type { Call } from './call';
import { crossOriginHeaders, isOwnOrigin } from './crossOrigin';
import { readBody } from './readBody';

type Parts = {
  failures: Failures;
  calls: CallRecord;
  carryOut: (call: Call) => Promise<Answer>;
  /** Answers the paths below "/dev/", which never fail on purpose and are not recorded. */
  useSwitch: (name: string, call: Call) => unknown;
};

const send = (response: ServerResponse, { status, headers, body }: Answer) => {
  if (body === undefined) {
    response.writeHead(status, headers).end();
  } else if (typeof body === 'string') {
    response
      .writeHead(status, { 'Content-Type': 'text/html; charset=utf-8', ...headers })
      .end(body);
  } else {
    response.writeHead(status, { 'Content-Type': 'application/json', ...headers });
    response.end(JSON.stringify(body));
  }
};

const readCall = async (request: IncomingMessage): Promise<Call> => {
  const { method = 'GET', headers, url = '/' } = request;
  const { pathname, searchParams } = new URL(url, 'http://service');
  const body = await readBody(request);
  return { method, headers, path: pathname, params: {}, query: searchParams, body };
};

export const createListener = ({
  failures,
  calls,
  carryOut,
  useSwitch,
}: Parts): RequestListener => {
  const answerOrFail = async (call: Call, url: string): Promise<Answer | 'lost'> => {
    const failure = failures.takeFailure(call.method, url);
    if (failure?.lost === 'before') return 'lost';
    if (failure?.late) {
      setTimeout(() => carryOut(call), failure.late).unref();
      return 'lost';
    }
    if (failure?.html !== undefined) return { status: failure.status ?? 200, body: failure.html };
    if (failure?.status) {
      const message = `Failed on purpose with ${failure.status}`;
      return { status: failure.status, body: failure.body ?? { message } };
    }

    const carriedOut = await carryOut(call);
    const delay = failures.delayOf(url);
    if (delay > 0) await wait(delay, undefined, { ref: false });
    return failure?.lost === 'after' ? 'lost' : carriedOut;
  };

  const answer = async (request: IncomingMessage): Promise<Answer | 'lost'> => {
    const call = await readCall(request);
    if (call.path.startsWith('/dev/')) {
      return answerWith(call, undefined, () => useSwitch(call.path.slice(5), call));
    }
    const { method, headers, body } = call;
    const url = request.url ?? '/';
    const recorded = calls.add({ method, url, headers, body });
    const answered = await answerOrFail(call, url);
    if (answered !== 'lost') recorded.status = answered.status;
    return answered;
  };

  return async (request, response) => {
    // Browsers silently repeat a call whose connection breaks if it had served an earlier one.
    response.shouldKeepAlive = false;
    for (const [name, value] of Object.entries(crossOriginHeaders(request.headers))) {
      if (value !== undefined) response.setHeader(name, value);
    }
    if (!isOwnOrigin(request.headers.origin)) return send(response, { status: 403 });
    if (request.method === 'OPTIONS') return send(response, { status: 204 });

    const answered = await answer(request).catch(refusalOf);
    if (answered === 'lost') request.socket.destroy();
    else send(response, answered);
  };
};
