export { LoggedTimeBadgeContainer } from './LoggedTimeBadgeContainer';
export { useLoggedTimeBadgeVisibility } from './useLoggedTimeBadgeVisibility';
