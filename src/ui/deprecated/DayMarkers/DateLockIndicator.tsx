import { dayLock } from './dateLockIndicator.css';
import LockIndicator, { type LockIndicatorProps } from './LockIndicator';

type DateLockIndicatorProps = Pick<
  LockIndicatorProps,
  'currentDate' | 'lockPeriodLatest' | 'lockPeriodNext'
>;

/** The lock below the number of a calendar's day. */
export const DateLockIndicator = (props: DateLockIndicatorProps) => (
  <LockIndicator {...props} className={dayLock} />
);
