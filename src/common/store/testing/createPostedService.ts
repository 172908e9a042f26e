import type { Account } from '@/libs/types/account';
import type { Company } from '../../../../dev/service/company/company';
import { answerWith } from '../../../../dev/service/http/answer';
import { findRoute } from '../../../../dev/service/http/routeTable';
import { SIGNED_IN_ROUTES } from '../../../../dev/service/routes/routes';
import { signIn } from '../../../../dev/service/session';

/** The service without a network: each request, answer and live update waits to be let through. */
export const createPostedService = (company: Company, callerId: number) => {
  const requests: (() => Promise<void>)[] = [];
  const answers: ((isLost: boolean) => void)[] = [];
  const liveUpdates: object[] = [];
  let lastId = 9000;
  const copy = (value: unknown) =>
    value === undefined ? value : JSON.parse(JSON.stringify(value));

  const carryOut = (accountId: number, method: string, url: string, body?: unknown) => {
    const { pathname: path, searchParams: query } = new URL(url, 'http://service');
    const match = findRoute(SIGNED_IN_ROUTES, method, path);
    const account = company.accounts.find(({ account_id }) => account_id === accountId) as Account;
    const call = {
      method,
      path,
      query,
      headers: {},
      params: match?.params ?? {},
      body: copy(body),
    };
    const live = { push: (_company: number, update: object) => liveUpdates.push(copy(update)) };
    const signedIn = signIn(call, company, account, { live, newId: () => lastId++ });
    return answerWith(call, undefined, async () => copy(await match?.route.answer(signedIn)));
  };

  const send = async (url: string, { method = 'GET', body }: RequestInit = {}) => {
    const sentBody = typeof body === 'string' ? JSON.parse(body) : undefined;
    return new Promise<Response>((resolve, reject) => {
      requests.push(async () => {
        const answer = await carryOut(callerId, method, url, sentBody);
        const { status } = answer;
        const text = status === 204 ? null : JSON.stringify(answer.body);
        const headers = { 'Content-Type': 'application/json' };
        answers.push((isLost) => {
          if (isLost) reject(new TypeError('fetch failed'));
          else resolve(new Response(text, { status, headers }));
        });
      });
    });
  };
  return { requests, answers, liveUpdates, carryOut, send };
};
