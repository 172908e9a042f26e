/*
 * Shows rows of logged times, alone and in a list, without a server. `Row` keeps one timer in its
 * own state and plays the saving itself. `Drawer` puts the real list on a store filled with the
 * given timers, and `serveTimers` replaces the calls on the shared `api3` with delayed answers.
 * Both delays leave time to see a row while it waits.
 */
import { type ReactNode, useMemo, useState } from 'react';
import { Provider, useSelector } from 'react-redux';
import { api3 } from '@/common/api3/api3';
import type { RawLoggedTime } from '@/libs/types/loggedTime';
import type { Timer } from '@/libs/types/timer';
import { noop } from '@/libs/utils/noop';
import { ConfirmModalProvider } from '@/page/components/ConfirmModalProvider';
import { TimerRow } from '@/page/components/TimerRow';
import TimersList from '@/page/components/TimersList';
import type { TimerAppState } from '@/page/state/timerAppState';
import { createTimerAppStore } from '@/page/store/createTimerAppStore';
import type { Entry } from '../Entry';

const COLORS = { backgroundColor: '#2e5fe8', color: '#ffffff' };

/**
 * A date and time without a zone is read as local time, so the rows show the same clock wherever
 * they run.
 */
const at = (clock: string) => new Date(`2026-05-13T${clock}:00`).getTime();

const getTimer = (_id: string, start: string, end: string): Timer => ({
  _id,
  active: false,
  start_timestamp: at(start),
  end_timestamp: at(end),
  external_meta: { id: '7', account_id: 1 },
});

/**
 * 48 minutes here and 90 in the morning make 138, which are the 2.3 hours of the entry below.
 */
const AFTERNOON = getTimer('a', '13:15', '14:03');
const MORNING = getTimer('b', '11:00', '12:30');

const ENTRY: RawLoggedTime = {
  logged_time_id: '7',
  people_id: 4,
  project_id: 2,
  phase_id: 0,
  task_name: 'Page templates',
  billable: 1,
  date: '2026-05-13',
  hours: 2.3,
};

const STORED_ENTRY = { ...ENTRY, data_type: 'full' as const };

/**
 * Gives back the entry with its hours unchanged, whatever the timer says; after a deletion `timer`
 * is undefined.
 */
const answer = async (timer?: Timer) => {
  await new Promise((resolve) => setTimeout(resolve, 600));
  return { ...ENTRY, timer };
};

/**
 * Changes the one `api3` object in place, so whatever else on the page uses it gets these answers
 * too.
 */
const serveTimers = () => {
  const meta = { external_meta: { id: ENTRY.logged_time_id, account_id: 1 } };
  Object.assign(api3, {
    // The clock serves as id, which is enough as long as no two timers are created within the same
    // millisecond.
    createTimer: ({ start_timestamp, end_timestamp }: Timer) =>
      answer({ _id: `${Date.now()}`, active: false, start_timestamp, end_timestamp, ...meta }),
    updateTimer: (timer: Timer) => answer({ ...timer, active: false, ...meta }),
    deleteTimer: () => answer(),
  });
};

const StoredTimers = ({ isLocked }: { isLocked?: boolean }) => {
  const timers = useSelector((state: TimerAppState) => state.timer.timers);
  return <TimersList timers={timers} loggedTime={STORED_ENTRY} isLocked={isLocked} {...COLORS} />;
};

const Drawer = ({ timers, isLocked }: { timers: Timer[]; isLocked?: boolean }) => {
  // The store lives as long as `timers` is the same array. A new array would build a new store and
  // lose what was added or changed in the old one.
  const store = useMemo(() => {
    serveTimers();
    // A first store is made just to read its starting state, so that the second differs from it in
    // the timers and the stored entry alone.
    const { timer, loggedTimes } = createTimerAppStore().getState();
    return createTimerAppStore({
      timer: { ...timer, timers },
      loggedTimes: { ...loggedTimes, loggedTimes: { [ENTRY.logged_time_id]: STORED_ENTRY } },
    });
  }, [timers]);
  // The box is 170 pixels high and scrolls, so a row opened near its end can reach below the edge.
  return (
    <Provider store={store}>
      <ConfirmModalProvider>
        <div style={{ width: 288, height: 170, padding: '0 16px', overflowY: 'auto' }}>
          <div style={{ display: 'flex', flexDirection: 'column', minHeight: 170 }}>
            <StoredTimers isLocked={isLocked} />
          </div>
        </div>
      </ConfirmModalProvider>
    </Provider>
  );
};

const Frame = ({ children }: { children: ReactNode }) => (
  <div style={{ width: 288, paddingBottom: 40 }}>{children}</div>
);

type RowState = { disabled?: boolean; isSaving?: boolean; refuses?: boolean };

const Row = ({ disabled, isSaving, refuses }: RowState) => {
  const [timer, setTimer] = useState(AFTERNOON);
  // Resolves to false when the change is refused, and the old timer stays. On success it resolves
  // to nothing, after the changed timer is set.
  const save = async (changed: Timer) => {
    await new Promise((resolve) => setTimeout(resolve, 300));
    if (refuses) return false;
    setTimer(changed);
  };
  return (
    <Frame>
      <TimerRow
        timer={timer}
        {...COLORS}
        disabled={disabled}
        isLocked={isSaving}
        isSaving={isSaving}
        onDelete={noop}
        saveTimerChanges={save}
      />
    </Frame>
  );
};

/**
 * Kept outside the components so that each render passes the same arrays and `Drawer` keeps its
 * store.
 */
const BOTH = [MORNING, AFTERNOON];
const NONE: Timer[] = [];

export default {
  title: 'Time entries',
  group: 'Day',
  isAlwaysLight: true,
  overflowsBecause: 'the words "Add time" end where the rows end, their ground beyond them',
  states: {
    'at rest': <Row />,
    waiting: <Row disabled />,
    'being saved': <Row isSaving />,
    'refused by the service': <Row refuses />,
    'of an entry': <Drawer timers={BOTH} />,
    'none yet': <Drawer timers={NONE} />,
    locked: <Drawer timers={BOTH} isLocked />,
  },
} satisfies Entry;
