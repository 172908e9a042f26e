import { isSameDay, parseISO } from 'date-fns';
import type { ReactNode } from 'react';
import { LockOutline } from '@/ui/deprecated/Icons/IconLockOutline';
import UnlockOutline from '@/ui/deprecated/Icons/icon-unlock-outline';

export type LockIndicatorProps = {
  /** ISO texts, of which the local day counts. */
  currentDate: string;
  /** The last day of the lock period that is in force. */
  lockPeriodLatest?: string | null;
  /** The last day of the period after it. */
  lockPeriodNext?: string | null;
  /** Of the closed lock. */
  color?: string;
  className?: string;
  /** Shown on all other days. */
  alternateRendering?: ReactNode;
};

/** Marks the days up to which logged time is locked, and will be next. */
const LockIndicator = ({
  currentDate,
  lockPeriodLatest,
  lockPeriodNext,
  color,
  className,
  alternateRendering = null,
}: LockIndicatorProps) => {
  const isOn = (boundary?: string | null) =>
    Boolean(boundary) && isSameDay(parseISO(String(boundary)), parseISO(currentDate));

  if (isOn(lockPeriodLatest)) {
    return (
      <div className={className}>
        <LockOutline size={16} color={color} />
      </div>
    );
  }
  if (isOn(lockPeriodNext)) {
    return (
      <div className={className}>
        <UnlockOutline />
      </div>
    );
  }
  return alternateRendering;
};

export default LockIndicator;
