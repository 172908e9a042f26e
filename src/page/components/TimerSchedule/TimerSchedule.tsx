import { memo } from 'react';
import { ViewportContextProvider } from '@/common/components/Schedule/util/ViewportContext';
import { Schedule, type ScheduleProps } from './Schedule';

/** One person's day, and all that keeps it up to date. */
export const TimerSchedule = memo((props: ScheduleProps) => (
  <ViewportContextProvider>
    <Schedule {...props} />
    <div id="dunavo-portal" />
  </ViewportContextProvider>
));
