/*
 * Joins the stored user, their account, the company's preferences and the department tree into one
 * memoized record. A new record is made only when one of these four inputs changes identity, so
 * selectors built on it should pick out the fields they need.
 */
import { createSelector } from 'reselect';
import type { MergedUser, UserAccount } from '@/libs/types/currentUser';
import type { ReduxState } from '../../state/reduxState';
import { getCompanyPrefs } from '../companyPrefs';
import { getSubdepartments, withSubdepartments } from '../departments';
import { getCurrentUserRaw, NO_PREFS, selectCurrentUserAccount } from './currentUserSlice';

type Subdepartments = ReturnType<typeof getSubdepartments>;

/**
 * An account on the user record itself goes before the one looked up by id.
 */
const selectUserAccount = (
  state: Pick<ReduxState, 'accounts' | 'currentUser'>,
): UserAccount | undefined => state.currentUser.account ?? selectCurrentUserAccount(state);

const mergeAccount = (account: UserAccount, subdepartments: Subdepartments) => ({
  ...account,
  allManagedDepartments: withSubdepartments(account.management_group?.departments, subdepartments),
  department_filter_all: withSubdepartments(account.department_filter, subdepartments),
});

/** The user as all checks of rights and most screens take it. */
export const getUser = createSelector(
  [getCurrentUserRaw, selectUserAccount, getCompanyPrefs, getSubdepartments],
  (currentUser, userAccount, companyPrefs, subdepartments): MergedUser => {
    const account = userAccount && mergeAccount(userAccount, subdepartments);
    // Order matters: user fields override company fields of the same name, and the derived fields
    // below override both.
    return {
      ...companyPrefs,
      ...currentUser,
      prefs: currentUser.prefs ?? NO_PREFS,
      account,
      department_filter_all: account?.department_filter_all,
      hide_non_wk_days: Number(companyPrefs.hide_non_wk_days),
      start_work_week: Number(companyPrefs.start_work_week),
      appcid: `${currentUser.cid}-${currentUser.admin_id}`,
      work_days_hours:
        companyPrefs.work_days_hours ?? companyPrefs.work_days_hours_history?.[0]?.[1],
    };
  },
);
