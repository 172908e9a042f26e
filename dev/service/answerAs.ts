import type { Account } from '@/libs/types/account';
import type { Company } from './company/company';
import { answerWith } from './http/answer';
import { type Call, notFound } from './http/call';
import { findRoute } from './http/routeTable';
import { SIGNED_IN_ROUTES } from './routes/routes';
import { signIn } from './session';

/** Carries a call out for one account of the company. */
export const answerAs = (
  call: Call,
  company: Company,
  account: Account,
  service: Parameters<typeof signIn>[3] & { smallPage?: number | undefined },
) =>
  answerWith(call, service.smallPage, () => {
    const match = findRoute(SIGNED_IN_ROUTES, call.method, call.path);
    if (!match) throw notFound();
    return match.route.answer(signIn({ ...call, params: match.params }, company, account, service));
  });
