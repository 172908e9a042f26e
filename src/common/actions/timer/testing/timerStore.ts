/*
 * Reduces a store to plain sorted rows, so that two stores can be compared by value whatever the
 * order in which they were filled, and loads a store with everything.
 */
import type { RawLoggedTime } from '@/libs/types/loggedTime';
import type { Timer } from '@/libs/types/timer';
import { getFullLoggedTimesList } from '../../../selectors/loggedTimes';
import { getTimers } from '../../../selectors/timer';
import type { TestStore } from '../../../store/testing/createTestStore';
import { fetchLoggedTimesWithDates } from '../../loggedTimes/loadLoggedTimes';
import { ensureTimerLoaded } from '../loadTimers';

/**
 * A field that is missing, undefined or null becomes null, so stores that differ only in this
 * compare as equal; 0, false and '' stay as they are.
 */
const pick = (record: object, fields: readonly string[]) =>
  Object.fromEntries(fields.map((field) => [field, Reflect.get(record, field) ?? null]));

const TIMER_FIELDS = ['_id', 'active', 'start_timestamp', 'end_timestamp', 'long_running'];
const ENTRY_FIELDS = [
  'logged_time_id',
  'hours',
  'date',
  'reference_date',
  'people_id',
  'project_id',
  'phase_id',
  'task_id',
  'task_meta_id',
  'task_name',
  'billable',
  'notes',
  'priority',
  'created',
];

const toTimerRow = (each: Timer) => ({
  ...pick(each, TIMER_FIELDS),
  ...pick(each.external_meta ?? {}, ['id', 'account_id']),
});

const toEntryRow = (entry: RawLoggedTime) => pick(entry, ENTRY_FIELDS);

/**
 * Compares the first field of each row as text, so '_id' and 'logged_time_id' must stay first in
 * their lists.
 */
const byId = (a: object, b: object) =>
  String(Object.values(a)[0]).localeCompare(String(Object.values(b)[0]));

/** What the store knows of timers and of logged time, whichever road it came by. */
export const getRows = (store: TestStore) => ({
  timers: getTimers(store.getState())
    .filter(({ deleted }) => !deleted)
    .map(toTimerRow)
    .sort(byId),
  entries: getFullLoggedTimesList(store.getState()).map(toEntryRow).sort(byId),
});

/** Everybody's timers and entries. */
export const loadAll = async ({ dispatch }: TestStore) => {
  // Entries are requested only after the timers have loaded; if that rejects, they aren't
  // requested at all.
  await dispatch(ensureTimerLoaded(true));
  await dispatch(fetchLoggedTimesWithDates('2000-01-01', '2100-01-01'));
};
