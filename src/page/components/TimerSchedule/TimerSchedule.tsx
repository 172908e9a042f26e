import { memo } from 'react';
import { ViewportContextProvider } from '@/common/components/Schedule/util/ViewportContext';
import { Schedule } from './Schedule';
import type { ScheduleHostProps } from './useScheduleHost';

/** One person's day, and all that keeps it up to date. */
export const TimerSchedule = memo((props: ScheduleHostProps) => (
  <ViewportContextProvider>
    <Schedule {...props} />
    <div id="dunavo-portal" />
  </ViewportContextProvider>
));
