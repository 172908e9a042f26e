/*
 * Answers the page's own requests from a company held in memory. It replaces the global fetch:
 * calls under /svc/ go through the failures and the call record to answerAs, and the rest go to
 * the fetch that was there before. Updates pushed while a call is carried out reach `onUpdate`
 * later, as copies. Whoever opens it has to call `end` to give the former fetch back.
 */
import type { Account } from '@/libs/types/account';
import { answerAs } from '../../service/answerAs';
import type { Company } from '../../service/company/company';
import type { Answer } from '../../service/http/answer';
import type { Call } from '../../service/http/call';
import { createAnswerOrFail } from '../../service/switches/answerOrFail';
import { createCallRecord } from '../../service/switches/callRecord';
import { createFailures } from '../../service/switches/failures';

/** No two records have the same, however often the page opens. */
let nextId = 100_001;

/**
 * Going through JSON cuts the ties to the original, so later changes to one do not show in the
 * other. Undefined is passed on as it is, because JSON.parse would throw on it.
 */
const copy = (value: unknown) => (value === undefined ? value : JSON.parse(JSON.stringify(value)));

/**
 * Only text that begins with a brace or a bracket is parsed; other text and other kinds of body
 * count as none. Of a form field given twice, the last value stays.
 */
const readBody = (body: unknown) => {
  if (body instanceof URLSearchParams) return Object.fromEntries(body);
  return typeof body === 'string' && /^[[{]/.test(body) ? JSON.parse(body) : undefined;
};

const toResponse = ({ status, headers, body }: Answer) => {
  const isPage = typeof body === 'string';
  // No body must become null, since a Response with a status such as 204 refuses even an empty
  // text.
  const text = body === undefined ? null : isPage ? body : JSON.stringify(body);
  const type = isPage ? 'text/html' : 'application/json';
  return new Response(text, {
    status,
    headers: { 'Content-Type': type, ...(headers as Record<string, string>) },
  });
};

type Caller = {
  company: Company;
  account: Account;
  onUpdate: (update: object) => void;
};

/** The service inside this page: its calls need no network, and live updates come as from one. */
export const answerInPage = ({ company, account, onUpdate }: Caller) => {
  const failures = createFailures();
  const calls = createCallRecord();

  const callAs = (caller: Account, call: Call) =>
    answerAs(call, company, caller, {
      newId: () => nextId++,
      live: {
        push: (_company, update) => {
          // Copied at once but delivered after the running code, so the receiver gets the record
          // as it was when pushed.
          const pushed = copy(update);
          setTimeout(() => onUpdate(pushed));
        },
      },
    });
  const answer = createAnswerOrFail({
    failures,
    calls,
    // Only calls through fetch come this way. `changeAs` uses callAs directly, so set failures and
    // delays do not touch a colleague's change, nor is it recorded.
    carryOut: (call) => callAs(account, call),
  });

  const fetchBefore = globalThis.fetch;
  const fetchHere: typeof fetch = async (input, options = {}) => {
    // Relative addresses are resolved against the page. Only the path decides who answers, not the
    // host.
    const { pathname, search, searchParams } = new URL(String(input), location.href);
    if (!pathname.startsWith('/svc/')) return fetchBefore(input, options);
    const { method = 'GET', body, signal } = options;
    const headers = Object.fromEntries(new Headers(options.headers));
    const call = { method, headers, path: pathname, query: searchParams, params: {} };
    const answered = await answer({ ...call, body: readBody(body) }, pathname + search);
    // Checked after the answer, so a call aborted on its way may still have changed the company,
    // though its caller sees only the abort.
    signal?.throwIfAborted();
    // The same kind of error with which fetch rejects when the network fails.
    if (answered === 'lost') throw new TypeError('Failed to fetch');
    return toResponse(answered);
  };
  globalThis.fetch = fetchHere;

  return {
    company,
    fail: failures.fail,
    delay: failures.delay,
    recover: failures.clear,
    calls: calls.find,
    forgetCalls: calls.clear,
    /** A change by somebody else. */
    changeAs: (caller: Account, method: string, path: string, body?: unknown) => {
      const url = new URL(`/svc/api3/v3/${path}`, location.href);
      // Differs from the session id that openTeam sets, so the change does not look like one of
      // this page's own.
      const headers = { 'notify-uuid': 'another-page' };
      const call = { method, path: url.pathname, query: url.searchParams, params: {} };
      return callAs(caller, { ...call, headers, body: copy(body) });
    },
    end: () => {
      // Another fetch put in place since then is left alone.
      if (globalThis.fetch === fetchHere) globalThis.fetch = fetchBefore;
    },
  };
};
