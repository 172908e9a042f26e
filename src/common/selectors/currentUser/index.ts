export { getAccessRights, getVisibleSettings } from './access';
export {
  getCurrentUserRaw,
  getIsCurrentUserGuest,
  getNotificationPrefs,
  getPrefs,
  selectCurrentUserAccount,
} from './currentUserSlice';
export {
  selectDatesManager,
  selectHiddenDays,
  selectIsMondayStart,
} from './datesManager';
export { getCurrencyProps } from './getCurrencyProps';
export { getRightLeftHiddenDaysCount } from './getRightLeftHiddenDaysCount';
export { getUser } from './getUser';
