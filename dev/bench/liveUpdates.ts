/*
 * Times the way of a pushed change from the text of a socket frame to what two selectors give
 * back. A page store starts out with the state of the large store, and each round makes activity
 * records from the company's records, dispatches them as one frame and reads the selectors again.
 * All four speeds share that page store, so the changes of one round are still there in the next.
 */
import { getPeopleFilteredLoggedTimes } from '@/common/search/selectors/peopleFilteredRecords';
import { getDunavoReduxData } from '@/common/selectors/dunavo';
import { createReduxStore } from '@/common/store/createReduxStore';
import type { ActivityRecord } from '@/libs/types/activityRecord';
import type { LiveNotification } from '@/libs/types/liveUpdate';
import type { TimerAppState } from '@/page/state/timerAppState';
import { onSocketMessageReceive } from '@/page/store/liveUpdates/onSocketMessageReceive';
import { reducers } from '@/page/store/reducers';
import { company, largeStore, pick } from './largeStore';
import type { Speed } from './speed';

const page = createReduxStore<TimerAppState>(reducers, largeStore.getState());
const tasks = Object.values(company.tasks);
const loggedTimes = Object.values(company.loggedTimes);

/** From the text of a frame to all that the schedule reads. */
const receive = (notification: LiveNotification) => {
  // Writing the frame's text happens inside the timed work, so its cost is part of the figure.
  const frame = JSON.stringify({ event: 'update', data: { notification } });
  page.dispatch(onSocketMessageReceive(frame));
  const state = page.getState();
  return [getDunavoReduxData(state), getPeopleFilteredLoggedTimes(state)];
};

/**
 * Counts on across all the speeds, so that no two activities share an id or a timestamp.
 */
let lastId = 0;

const changeOf = (item_type: string, record: object): ActivityRecord => {
  lastId += 1;
  return {
    _id: `activity${lastId}`,
    item_type,
    activity_type: 'update',
    before_data: { hours: 0 },
    after_data: { ...record },
    actioned_by: { account_id: 1 },
    actioned_timestamp: lastId,
  };
};

const changeTask = (round: number) => {
  // The record's `name` travels as `task_name`, so it is taken out before the rest is spread.
  const { name: task_name, ...task } = pick(tasks, round);
  return changeOf('task', { ...task, task_name, hours: (round % 8) + 1 });
};

/** With six people on each project, hardly anybody is on it already. */
const changeAssignee = (round: number) => {
  // The new person's id stays within the 5,000 people: round 4,999 gives 5,000 and round 5,000
  // gives 1 again.
  const { name: task_name, ...task } = pick(tasks, round);
  return changeOf('task', { ...task, task_name, people_ids: [(round % 5_000) + 1] });
};

const changeEntry = (round: number) =>
  changeOf('logged_time', { ...pick(loggedTimes, round), hours: (round % 8) + 1 });

/**
 * Round 2 makes the changes 2,000 to 2,999, so neighbouring rounds never share a number. As `pick`
 * steps by 101, which has no factor in common with 50,000, the thousand changes of a frame fall on
 * a thousand different records.
 */
const many = (round: number, change: (round: number) => ActivityRecord) =>
  Array.from({ length: 1000 }, (_each, index) => change(round * 1000 + index));

export const liveUpdates: Speed[] = [
  {
    what: 'a pushed task, from its frame to all that the schedule reads',
    atMost: 2,
    act: (round) => receive({ type: 'task', af_item: changeTask(round) }),
  },
  {
    what: 'a pushed task that brings somebody new into its project',
    atMost: 2,
    act: (round) => receive({ type: 'task', af_item: changeAssignee(round) }),
  },
  {
    what: '1,000 pushed tasks in one frame',
    atMost: 50,
    act: (round) => receive({ type: 'task', af_item: many(round, changeTask) }),
  },
  {
    what: '1,000 pushed entries of logged time in one frame',
    atMost: 50,
    act: (round) => receive({ type: 'logged_time', af_item: many(round, changeEntry) }),
  },
];
