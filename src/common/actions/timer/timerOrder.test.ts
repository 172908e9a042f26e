import type { LoggedTime } from '@/libs/types/loggedTime';
import { getFullLoggedTimesList } from '../../selectors/loggedTimes';
import { getActiveTimer, getTimers } from '../../selectors/timer';
import { SAM, TODAY, testInAnyOrder } from '../../store/testing/testInAnyOrder';
import { fetchLoggedTime } from '../loggedTimes/loadLoggedTimes';
import { createLoggedTime, deleteLoggedTime } from '../loggedTimes/loggedTimes';
import { ensureTimerLoaded } from './loadTimers';
import { startTimer } from './startTimer';
import { stopTimer } from './stopTimer';
import { applyLiveUpdate } from './testing/applyLiveUpdate';
import { getRows, loadAll } from './testing/timerStore';
import { createTimer, deleteTimer, updateTimer } from './timer';

const MINUTE = 60_000;
const DAY = { people_id: SAM.people_id, date: TODAY, timezone: 'Europe/London' };
const CHECKOUT = {
  project_id: 2,
  phase_id: 21,
  task_id: 1003,
  task_meta_id: 201,
  task_name: 'Checkout',
};
const TASKS = [
  CHECKOUT,
  { project_id: 1, phase_id: 12, task_id: 1001, task_meta_id: 102, task_name: 'Page templates' },
];
const ENTRY = '/svc/api3/v3/logged-time';
const TIMER = '/svc/timer-api/timer';

testInAnyOrder('own edits, echoes and changes of others lead to one store in any order', {
  prepare: ({ loggedTimes, timers }) => {
    loggedTimes.splice(2);
    timers.splice(3);
  },
  load: loadAll,
  getRows,
  applyUpdate: applyLiveUpdate,

  getEdits: ({ dispatch, getState }, company, { below, pick }) => {
    const times = () => {
      const end_timestamp = Date.now() - below(60) * MINUTE;
      return { start_timestamp: end_timestamp - below(90) * MINUTE, end_timestamp };
    };
    const ofEntry = (edit: (entry: LoggedTime) => unknown) => () => {
      const entry = pick(getFullLoggedTimesList(getState()));
      return entry && edit(entry);
    };
    const own = [
      () => dispatch(startTimer({ ...DAY, ...(pick(TASKS) ?? CHECKOUT), notes: '' })),
      () => dispatch(stopTimer(getActiveTimer(getState())?._id ?? 'none')),
      ofEntry(({ logged_time_id, project_id }) =>
        dispatch(createTimer({ ...DAY, logged_time_id, project_id, ...times() })),
      ),
      () => {
        const finished = pick(getTimers(getState()).filter(({ active }) => !active));
        return finished && dispatch(updateTimer({ _id: finished._id, ...times() }));
      },
      () => dispatch(deleteTimer(pick(getTimers(getState()))?._id ?? 'none')),
      () => dispatch(createLoggedTime({ ...DAY, ...pick(TASKS), hours: below(8) / 4 })),
      ofEntry((entry) => dispatch(createLoggedTime({ ...entry, hours: below(8) / 4 }))),
      ofEntry((entry) => dispatch(deleteLoggedTime(entry))),
      () => dispatch(fetchLoggedTime(SAM.people_id, TODAY, TODAY, true)),
      () => dispatch(ensureTimerLoaded(true)),
    ];
    const anyEntry = () => pick(company.loggedTimes)?.logged_time_id;
    const anyTimer = (isActive: boolean) =>
      pick(company.timers.filter(({ active }) => active === isActive))?._id;
    return {
      own,
      foreign: [
        () => ['POST', `${TIMER}/start`, { ...DAY, ...pick(TASKS) }],
        () => ['POST', `${TIMER}/stop/${anyTimer(true)}`],
        () => ['POST', TIMER, { ...DAY, logged_time_id: anyEntry(), ...times() }],
        () => ['PUT', `${TIMER}/${anyTimer(false)}`, times()],
        () => ['DELETE', `${TIMER}/${anyTimer(below(2) === 0)}`],
        () => ['POST', ENTRY, [{ ...DAY, ...pick(TASKS), hours: below(8) / 4 }]],
        () => ['PUT', `${ENTRY}/${anyEntry()}`, [{ hours: below(8) / 4 }]],
        () => ['DELETE', `${ENTRY}/${anyEntry()}`],
      ],
    };
  },
});
