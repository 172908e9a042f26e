export { LoggedTimeBadge } from './LoggedTimeBadge';
