/*
 * Shows the team schedule on a bare page and offers the measuring program three calls on
 * globalThis.schedule. One signs in and loads a year into a store, one draws that store from
 * nothing, and one scrolls what is drawn. Loading has to be over before drawing, which is refused
 * otherwise. The loaded store and the way to remove the last picture are kept in the module
 * between calls.
 */
import { createRoot } from 'react-dom/client';
import { fetchTasksWithDates } from '@/common/actions/tasks/loadTasks';
import { fetchTimeoffsWithDates } from '@/common/actions/timeoffs/loadTimeoffs';
import { api3 } from '@/common/api3/api3';
import { switchFlagsOff } from '@/common/components/Schedule/testing/switchFlagsOff';
import { initializeTestConfigFor } from '@/common/lib/request/testing/initializeTestConfig';
import { toDateText, toEpochDay } from '@/libs/dates/calendarDays';
import { formatToTavroDate } from '@/libs/dates/dateText';
import { noop } from '@/libs/utils/noop';
import { createTimerAppStore, type TimerAppStore } from '@/page/store/createTimerAppStore';
import { KitProviders } from '@/ui/testing/KitProviders';
import { enterCompany } from '../../kit/schedule/enterCompany';
import { TeamScreen } from '../../kit/schedule/TeamSchedule';
import { makeWebApp } from '../../kit/schedule/useWebApp';
import { PASSWORD, SIGN_INS } from '../../service/company/signIns';

const HALF_YEAR = 182;
/** Of no more days does the service give all tasks at once. */
const DAYS_AT_ONCE = 28;

/** Signs in to the service that this page came from, and loads a year. */
const loadYear = async () => {
  // An api that is there already is kept; otherwise one that does nothing takes its place.
  globalThis.api ??= { send: noop, receive: noop };
  initializeTestConfigFor(location.origin);
  makeWebApp();
  await switchFlagsOff();

  const store = createTimerAppStore();
  const username = SIGN_INS[0]?.email ?? '';
  const { accounts } = await api3.mobileSignInWithPassword({ username, password: PASSWORD });
  const [entry] = accounts;
  if (!entry) throw new Error('The sign-in belongs to no company');
  await enterCompany(store, entry);

  const today = toEpochDay(formatToTavroDate(new Date()));
  // Thirteen ranges of 28 days make 364 days. The first runs from 182 to 155 days before today,
  // and the next begins on the day after, so no day is asked for twice.
  for (let first = today - HALF_YEAR; first < today + HALF_YEAR; first += DAYS_AT_ONCE) {
    const days = [toDateText(first), toDateText(first + DAYS_AT_ONCE - 1)] as const;
    await store.dispatch(fetchTasksWithDates(...days));
    await store.dispatch(fetchTimeoffsWithDates(...days));
  }
  return store;
};

/**
 * Matches what lies inside a person's row and has an id of its own, not the row itself.
 */
const ITEM = '[data-tavroid^="person-"] [data-tavroid]';

let loaded: TimerAppStore | undefined;
/**
 * Does nothing until something is drawn, so the first call of show needs no special case.
 */
let remove = noop;

const grid = {
  load: async () => {
    loaded = await loadYear();
    return Object.keys(loaded.getState().tasks.tasks).length;
  },
  /** Until the frame that shows tasks; what was shown before is gone. */
  show: () =>
    new Promise<void>((resolve, reject) => {
      if (!loaded) return reject(new Error('Nothing is loaded'));
      // Unmounts the last picture before the new one; its tasks would otherwise match ITEM at once
      // and end the wait too early.
      remove();
      const element = document.body.appendChild(document.createElement('div'));
      const root = createRoot(element);
      remove = () => {
        root.unmount();
        element.remove();
      };
      const observer = new MutationObserver(() => {
        if (!document.querySelector(ITEM)) return;
        observer.disconnect();
        // The callback runs before its frame is laid out and painted. The timer set in it gets its
        // turn after that, so the work of the frame falls within the wait.
        requestAnimationFrame(() => setTimeout(resolve));
      });
      // Watching begins before the render, so the first tasks cannot slip by unseen.
      observer.observe(element, { subtree: true, childList: true });
      root.render(
        <KitProviders>
          <TeamScreen store={loaded} />
        </KitProviders>,
      );
    }),
  /** By so many pixels in each of so many frames. */
  scroll: (x: number, y: number, frames: number) =>
    new Promise<void>((resolve) => {
      const scroller = document.querySelector('[data-testid="schedule"]');
      const step = (left: number) => {
        scroller?.scrollBy(x, y);
        // The next move waits for a new frame, so that moves are not lumped together in one.
        // Without a scroller the frames still pass and the promise resolves.
        if (left > 0) requestAnimationFrame(() => step(left - 1));
        else resolve();
      };
      step(frames);
    }),
};

declare global {
  // A `var` is needed here: TypeScript does not put a global `let` or `const` on the type of
  // globalThis.
  var schedule: typeof grid;
}

globalThis.schedule = grid;
