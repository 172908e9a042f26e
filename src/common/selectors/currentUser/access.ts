/*
 * Works out from the current user whom they may see and which settings they may open. Both
 * selectors depend on the user alone, so their results stay the same objects until the user
 * changes.
 */
import { createSelector } from 'reselect';
import { AccountType } from '@/libs/constants/accounts';
import { Rights } from '../../lib/acl/rights';
import { getUserType, isAdminOrHigher, userCanOnlyViewThemself } from '../../lib/rights/roles';
import { getUser } from './getUser';

/**
 * A user limited to themself with people_id 7 gives 7. Anyone else gives null, as does a limited
 * user whose people_id is missing or 0.
 */
export const getAccessRights = createSelector([getUser], (user) => ({
  isMember: getUserType(user) === AccountType.Member,
  /** Set when the user may see nobody else. */
  viewOnlyPeopleId: (userCanOnlyViewThemself(user) && user.people_id) || null,
}));

/** Which sections of the service's settings the user may open. */
export const getVisibleSettings = createSelector([getUser], (user) => {
  const accountType = getUserType(user);
  const isOwner = accountType === AccountType.AccountOwner;
  const isNoProjectManager = accountType !== AccountType.ProjectManager;
  return {
    general: isOwner,
    api: isOwner,
    security: isOwner,
    billing: isOwner || accountType === AccountType.Billing,
    teamActivity: isNoProjectManager,
    clients: isNoProjectManager,
    departments: isNoProjectManager,
    timeoffs: isNoProjectManager,
    status: isNoProjectManager,
    guests: isNoProjectManager,
    lockLoggedTime: isNoProjectManager,
    adminForTags: Rights.canDeleteTags(user),
    roles: isAdminOrHigher(accountType),
  };
});
