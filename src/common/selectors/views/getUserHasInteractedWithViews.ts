import { createSelector } from 'reselect';
import { getCurrentUserRaw } from '../currentUser/currentUserSlice';
import { getStoredViews } from './viewsSlice';

/** Whether the user ever made, changed, applied or pinned a saved view. */
export const getUserHasInteractedWithViews = createSelector(
  [getStoredViews, getCurrentUserRaw],
  (views, { account_id }): boolean =>
    views.some(
      ({ created_by, modified_by, lastUsed }) =>
        Boolean(lastUsed) ||
        (account_id !== undefined && [created_by, modified_by].includes(account_id)),
    ),
);
