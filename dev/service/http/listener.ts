/*
 * Turns an HTTP request into a Call, has it answered and writes the answer out. Paths below
 * "/dev/" go to the switches, all others through answerOrFail, which can also give 'lost' to have
 * the connection cut. Foreign origins and preflights are settled before the body is read.
 */
import type { IncomingMessage, RequestListener, ServerResponse } from 'node:http';
import { createAnswerOrFail } from '../switches/answerOrFail';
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

const send = (response: ServerResponse, { status, headers, body, stopsMidway }: Answer) => {
  if (body === undefined) {
    response.writeHead(status, headers).end();
    return;
  }
  const isPage = typeof body === 'string';
  const type = isPage ? 'text/html; charset=utf-8' : 'application/json';
  const text = isPage ? body : JSON.stringify(body);
  response.writeHead(status, { 'Content-Type': type, ...headers });
  // Half of a 9-character text is its first 4, as slice drops the fraction. The response is not
  // ended here, so the client is left waiting for more.
  if (stopsMidway) response.write(text.slice(0, text.length / 2));
  else response.end(text);
};

const readCall = async (request: IncomingMessage): Promise<Call> => {
  const { method = 'GET', headers, url = '/' } = request;
  // request.url is usually just a path, and URL needs a base to parse it; the host is not used.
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
  const answerOrFail = createAnswerOrFail({ failures, calls, carryOut });

  const answer = async (request: IncomingMessage): Promise<Answer | 'lost'> => {
    const call = await readCall(request);
    if (call.path.startsWith('/dev/')) {
      return answerWith(call, undefined, () => useSwitch(call.path.slice(5), call));
    }
    return answerOrFail(call, request.url ?? '/');
  };

  return async (request, response) => {
    // Browsers silently repeat a call whose connection breaks if it had served an earlier one.
    response.shouldKeepAlive = false;
    // Set before any answer is written, so refusals and errors carry them too and a page can read
    // their status.
    for (const [name, value] of Object.entries(crossOriginHeaders(request.headers))) {
      if (value !== undefined) response.setHeader(name, value);
    }
    if (!isOwnOrigin(request.headers.origin)) return send(response, { status: 403 });
    if (request.method === 'OPTIONS') return send(response, { status: 204 });

    // Reading the body can throw, for example the 400 for broken JSON, and that happens outside
    // answerWith; without this catch the request would get no answer.
    const answered = await answer(request).catch(refusalOf);
    if (answered === 'lost') request.socket.destroy();
    else send(response, answered);
  };
};
