/*
 * Shows the drawer of the focused task at rest, open, running, planned, locked and with nothing in
 * focus. Sample builds a store of its own, wraps it in the providers and the timer context, and
 * passes an item to Drawer, which reads the records from that store. The samples therefore share
 * no task data, and a change in one doesn't reach another.
 */
import { useState } from 'react';
import { Provider, useSelector } from 'react-redux';
import { getDunavoReduxData } from '@/common/selectors/dunavo';
import { noop } from '@/libs/utils/noop';
import { ConfirmModalProvider } from '@/page/components/ConfirmModalProvider';
import { idleTimer } from '@/page/components/TimerSchedule/Cell/MainCell/Item/testing/sampleCards';
import { FocusedTimerDrawer } from '@/page/components/TimerSingleDayView/FocusedTimerDrawer';
import type { TimerItem } from '@/page/components/TimerSingleDayView/SingleDayItem';
import {
  createDayStore,
  getEntryItem,
  getReferenceItem,
} from '@/page/components/TimerSingleDayView/testing/sampleDay';
import { ActiveTimerContext } from '@/page/hooks/ActiveTimerContext';
import type { Entry } from '../Entry';
import { WindowFrame } from '../WindowFrame';

const TIMER = { _id: 'timer', active: true, start_timestamp: 0 };

type DrawerProps = {
  /**
   * Null means nothing in focus, while leaving it out means the logged entry of the sample's own
   * store.
   */
  item?: TimerItem | null;
  isRunning?: boolean;
  isOpen?: boolean;
  fields?: Parameters<typeof createDayStore>[0];
};

/**
 * A component of its own because useSelector needs the Provider above it, which Sample renders.
 */
const Drawer = ({ item, isOpen }: Pick<DrawerProps, 'item' | 'isOpen'>) => {
  // The initialiser runs once, so the drawer gets the same object on each render and later changes
  // of the props have no effect. A null item passes through as null.
  const [focusedTimer] = useState(() => item && { ...item, _shouldBeExtended: isOpen });
  return (
    <FocusedTimerDrawer
      focusedTimer={focusedTimer}
      reduxData={useSelector(getDunavoReduxData)}
      activeDayHasTasks
      isOnboardingCompleted
      unFocus={noop}
      isTyping={false}
      hold={noop}
      toToday={noop}
    />
  );
};

const Sample = ({ item, isRunning, fields, isOpen }: DrawerProps) => {
  // Created on the first render and kept, since a new store on each render would throw away what
  // was edited.
  const [store] = useState(() => createDayStore(fields));
  return (
    <Provider store={store}>
      <ConfirmModalProvider>
        <ActiveTimerContext
          value={{
            ...idleTimer,
            activeMs: 42 * 60_000,
            // Ignores which entry is asked for: with isRunning, every one has the timer, which is
            // enough for a single item.
            getActiveTimerForLoggedTime: () => (isRunning ? TIMER : undefined),
          }}
        >
          <WindowFrame>
            <Drawer item={item === undefined ? getEntryItem(store) : item} isOpen={isOpen} />
          </WindowFrame>
        </ActiveTimerContext>
      </ConfirmModalProvider>
    </Provider>
  );
};

export default {
  title: 'Drawer',
  group: 'Day',
  isAlwaysLight: true,
  overflowsBecause: 'Closed, it lies below the window, and long names are cut off.',
  states: {
    'nothing in focus': <Sample item={null} />,
    'at rest': <Sample />,
    running: <Sample isRunning />,
    open: <Sample isRunning isOpen />,
    'of a planned task': <Sample item={getReferenceItem()} isOpen />,
    'of a locked day': <Sample fields={{ isInLockPeriod: true } as object} isOpen />,
  },
} satisfies Entry;
