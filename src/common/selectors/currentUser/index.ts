export { getAccessRights, getVisibleSettings } from './access';
export {
  getCurrentUserRaw,
  getIsCurrentUserGuest,
  getNotificationPrefs,
  getPrefs,
  selectCurrentUserAccount,
} from './currentUserSlice';
export {
  getRightLeftHiddenDaysCount,
  selectDatesManager,
  selectHiddenDays,
  selectIsMondayStart,
} from './datesManager';
export { getCurrencyProps } from './getCurrencyProps';
export { getUser } from './getUser';
