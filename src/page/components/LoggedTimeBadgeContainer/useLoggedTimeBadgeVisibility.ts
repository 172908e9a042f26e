import { useEffect, useRef, useState } from 'react';
import { getTimestampDelta } from '@/common/lib/timer/timestamps';
import { getTimersWithExternalMeta } from '@/common/selectors/timer';
import { useAppSelectorStrict } from '@/common/store';
import { formatMsAsClockTime } from '@/libs/hours/durations';
import type { Timer } from '@/libs/types/timer';

const SHOWN_FOR = 2000;

export type CardTimer = Pick<Timer, '_id' | 'active'>;
type Times = Pick<Timer, 'start_timestamp' | 'end_timestamp'>;

const getDuration = ({ start_timestamp, end_timestamp }: Partial<Times> = {}) =>
  start_timestamp && end_timestamp ? getTimestampDelta(start_timestamp, end_timestamp) : 0;

/** For two seconds after the card's timer has stopped, whoever stopped it. */
export const useLoggedTimeBadgeVisibility = (activeTimer: CardTimer | null | undefined) => {
  const timers = useAppSelectorStrict(getTimersWithExternalMeta);
  const [badge, setBadge] = useState({ visible: false, timerId: '' });

  const runningId = activeTimer?.active ? activeTimer._id : undefined;
  const lastRunningId = useRef(runningId);
  useEffect(() => {
    const stoppedId = lastRunningId.current;
    lastRunningId.current = runningId;
    if (!stoppedId || runningId) return;
    const timer = timers.find(({ _id }) => _id === stoppedId);
    // Only its entry has left the card.
    if (timer?.active && !timer.end_timestamp) return;
    setBadge({ visible: true, timerId: stoppedId });
  }, [runningId, timers]);

  useEffect(() => {
    if (!badge.visible) return undefined;
    const hiding = setTimeout(() => setBadge({ ...badge, visible: false }), SHOWN_FOR);
    return () => clearTimeout(hiding);
  }, [badge]);

  // Its end may still be corrected.
  const stopped = timers.find(({ _id }) => _id === badge.timerId);
  const duration = badge.timerId && formatMsAsClockTime(getDuration(stopped));
  return { visible: badge.visible, duration };
};
