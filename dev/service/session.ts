import type { Account } from '@/libs/types/account';
import type { GenericLiveUpdate } from '@/libs/types/liveUpdate';
import type { Company } from './company/company';
import type { Call } from './http/call';
import type { Route } from './http/routeTable';
import { type Change, changeUpdate } from './live/activity';
import type { LiveChannel } from './live/liveChannel';

/** A call with a good access token: who calls, on which company's records. */
export type SignedInCall = Call & {
  company: Company;
  account: Account;
  newId: () => number;
  /** Tells every page of the company, the caller's own included. */
  push: (update: GenericLiveUpdate) => void;
  pushChange: (change: Change) => void;
};

export type SignedInRoute = Route<SignedInCall>;

type Service = { live: Pick<LiveChannel, 'push'>; newId: () => number };

export const signIn = (
  call: Call,
  company: Company,
  account: Account,
  { live, newId }: Service,
): SignedInCall => {
  const author = {
    // The live-update session of the page that sent the call.
    author_uuid: String(call.headers['notify-uuid'] ?? ''),
    admin: { account_id: account.account_id },
  };
  const push = (update: GenericLiveUpdate) =>
    live.push(company.company_id, { ...update, ...author });
  return {
    ...call,
    company,
    account,
    newId,
    push,
    pushChange: (change) => {
      const update = changeUpdate(change, account);
      company.activities.push(update.notification.af_item);
      push(update);
    },
  };
};
