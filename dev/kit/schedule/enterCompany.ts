/*
 * Fills a new store with what a signed-in page has. The token, the user and the company's
 * preferences are put in first, one after another, and only then do the loads start, so these find
 * all three in the store.
 */
import { setCompanyPrefs } from '@/common/actions/companyPrefs/companyPrefs';
import { setUserFromAccountData } from '@/common/actions/currentUser/user';
import { ensureDepartmentsLoaded } from '@/common/actions/departments/departments';
import { fetchedJWT } from '@/common/actions/jwt/actionCreators';
import { ensureMilestonesLoaded } from '@/common/actions/milestones/milestones';
import { ensureStatusTypesLoaded } from '@/common/actions/statusTypes/statusTypes';
import { ensureTagsLoaded } from '@/common/actions/tags/tags';
import type { AccountEntry } from '@/libs/types/accountEntry';
import { loadCompany } from '@/page/routes/Timeline/loadCompany';
import type { TimerAppStore } from '@/page/store/createTimerAppStore';

type Entry = Pick<AccountEntry, 'account' | 'token'> & {
  company: Parameters<typeof setUserFromAccountData>[0]['company'];
};

/** Signs the page in to a company, and loads the lists that its schedule needs. */
export const enterCompany = async (
  { dispatch }: TimerAppStore,
  { account, company, token }: Entry,
): Promise<void> => {
  dispatch(
    fetchedJWT({
      accessToken: token.access_token,
      refreshToken: 'refresh',
      currentCompanyId: company.company_id,
      expiry: token.exp,
    }),
  );
  // Awaited, so the preferences below are set after the user's data has been dealt with.
  await dispatch(setUserFromAccountData({ account, company, prefs: {} }));
  dispatch(setCompanyPrefs(company.company_prefs));
  // The five loads run side by side, and the promise resolves when the last is done. If one fails,
  // it rejects at once, while the others run on.
  await Promise.all([
    dispatch(loadCompany()),
    dispatch(ensureDepartmentsLoaded()),
    dispatch(ensureMilestonesLoaded()),
    dispatch(ensureStatusTypesLoaded()),
    dispatch(ensureTagsLoaded()),
  ]);
};
