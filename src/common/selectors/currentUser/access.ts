import { createSelector } from 'reselect';
import { AccountType } from '@/libs/constants/accounts';
import { Rights } from '../../lib/acl/rights';
import { userCanOnlyViewThemself } from '../../lib/rights/roles';
import { getUser } from './getUser';

export const getAccessRights = createSelector([getUser], (user) => ({
  isMember: Number(user.account_type_id) === AccountType.Member,
  /** Set when the user may see nobody else. */
  viewOnlyPeopleId: (userCanOnlyViewThemself(user) && user.people_id) || null,
}));

/** Which sections of the service's settings the user may open. */
export const getVisibleSettings = createSelector([getUser], (user) => {
  const accountType = Number(user.account_type_id);
  const isOwner = accountType === AccountType.AccountOwner;
  const isBilling = accountType === AccountType.Billing;
  const isNoProjectManager = accountType !== AccountType.ProjectManager;
  return {
    general: isOwner,
    api: isOwner,
    security: isOwner,
    billing: isOwner || isBilling,
    teamActivity: isNoProjectManager,
    clients: isNoProjectManager,
    departments: isNoProjectManager,
    timeoffs: isNoProjectManager,
    status: isNoProjectManager,
    guests: isNoProjectManager,
    lockLoggedTime: isNoProjectManager,
    adminForTags: Rights.canDeleteTags(user),
    roles: isOwner || isBilling || accountType === AccountType.Admin,
  };
});
