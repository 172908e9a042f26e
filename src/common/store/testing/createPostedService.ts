import type { Account } from '@/libs/types/account';
import { answerAs } from '../../../../dev/service/answerAs';
import type { Company } from '../../../../dev/service/company/company';

/** What a bad network does to a request or to its answer; a page comes in place of the answer. */
export type Mishap = 'lost' | 'page';

/** Milliseconds. */
const LATEST_ARRIVAL = 50_000;

/** A live update with the id of the page that made the change, if it still waits for the answer. */
export type SentUpdate = object & { sender: string | undefined };

/** `sender` is the id of the page that called. */
export type AnsweredCall = { method: string; sender: string | undefined };

/** The service without a network: each request, answer and live update waits to be let through. */
export const createPostedService = (
  company: Company,
  callerId: number,
  onAnswer?: (call: AnsweredCall) => void,
) => {
  const requests: ((mishap?: Mishap) => Promise<void>)[] = [];
  const answers: ((mishap?: Mishap) => void)[] = [];
  const liveUpdates: SentUpdate[] = [];
  /** Pages that were closed: nothing reaches them, but what they just sent may still arrive. */
  const closed = new Set<string>();
  let lastId = 9000;
  const copy = (value: unknown) =>
    value === undefined ? value : JSON.parse(JSON.stringify(value));

  const carryOut = async (
    accountId: number,
    method: string,
    url: string,
    body?: unknown,
    sender?: string,
  ) => {
    const { pathname: path, searchParams: query } = new URL(url, 'http://service');
    const account = company.accounts.find(({ account_id }) => account_id === accountId) as Account;
    const call = { method, path, query, headers: {}, params: {}, body: copy(body) };
    const push = (_company: number, update: object) =>
      liveUpdates.push({ ...copy(update), sender });
    const answer = await answerAs(call, company, account, {
      live: { push },
      newId: () => lastId++,
    });
    return { ...answer, body: copy(answer.body) };
  };

  const send = async (url: string, { method = 'GET', body, headers, signal }: RequestInit = {}) => {
    const sender = new Headers(headers).get('notify-uuid') ?? undefined;
    const sentBody = typeof body === 'string' ? JSON.parse(body) : undefined;
    const isClosed = () => sender !== undefined && closed.has(sender.split('/')[0] ?? '');
    return new Promise<Response>((resolve, reject) => {
      if (isClosed()) return;
      signal?.addEventListener('abort', () => reject(signal.reason));
      const fail = (mishap: Mishap) => {
        if (mishap === 'lost') reject(new TypeError('fetch failed'));
        else
          resolve(new Response('<h1>Sign in</h1>', { headers: { 'Content-Type': 'text/html' } }));
      };
      const sentAt = Date.now();
      requests.push(async (earlyMishap) => {
        // Nobody holds the connection open any more.
        if ((isClosed() || signal?.aborted) && Date.now() - sentAt > LATEST_ARRIVAL) return;
        if (earlyMishap) return fail(earlyMishap);
        const waiting = signal?.aborted ? undefined : sender;
        const answer = await carryOut(callerId, method, url, sentBody, waiting);
        onAnswer?.({ method, sender });
        const { status } = answer;
        const text = status === 204 ? null : JSON.stringify(answer.body);
        const headers = { 'Content-Type': 'application/json' };
        answers.push((mishap) => {
          if (isClosed()) return;
          if (mishap) fail(mishap);
          else resolve(new Response(text, { status, headers }));
        });
      });
    });
  };
  return { requests, answers, liveUpdates, closed, carryOut, send };
};
