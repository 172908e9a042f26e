import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { ViewportContextProvider } from '@/common/components/Schedule/util/ViewportContext';
import { cardTasks } from '@/page/components/TimerSchedule/Cell/MainCell/Item/testing/sampleCards';
import { createTimerAppStore } from '@/page/store/createTimerAppStore';
import { colors } from '@/page/theme';

interface ScheduleFrameProps {
  /** In px; the timer's day is as wide as its window. */
  width?: number;
  height: number;
  /** One day in the timer's window, or a part of the schedule grid. */
  isTimer?: boolean;
  /** The grid's state, such as "is-dragging". */
  className?: string;
  children: ReactNode;
}

const store = createTimerAppStore({ tasks: cardTasks });

/** A piece of a schedule's ground, for the items that lie on it. */
export const ScheduleFrame = ({
  width = 320,
  height,
  isTimer,
  className,
  children,
}: ScheduleFrameProps) => (
  <Provider store={store}>
    <ViewportContextProvider>
      <div
        id="schedule-container"
        className={isTimer ? 'single-day-schedule log-time-view timer-view' : className}
        style={{
          position: 'relative',
          width,
          height,
          background: isTimer ? colors.surface150 : 'white',
          boxShadow: isTimer ? undefined : '0 0 0 1px #EDEBF0',
        }}
      >
        {children}
      </div>
    </ViewportContextProvider>
  </Provider>
);
