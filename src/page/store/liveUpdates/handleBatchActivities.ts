/*
 * Sorts a batch of records into groups and applies each group with as few actions as it allows.
 * The records come newest first and are reversed, so that later changes land on earlier ones.
 * Plain changes run first, then the schedule changes as one replace action, then the imports of
 * people and of projects. All of these are only collected at first and then run together; the feed
 * is filled afterwards in an action of its own.
 */
import { getModelFromActivity } from '@/common/activity-format';
import { batch } from '@/common/lib/pageStore/batch';
import type { ActivityRecord } from '@/libs/types/activityRecord';
import type { TimerAppThunk } from '@/page/state/timerAppState';
import { applyManyEntries } from './applyManyEntries';
import { applyRecordChange } from './applyRecordChange';
import { createReplaceResult } from './createReplaceResult';
import { type ActionTypes, findActionType, getActionTypes } from './getActionTypes';
import { insertActivities, shouldInsertActivityInFeed } from './insertActivities';
import { applyOrLog } from './liveUpdateDispatchCreator';

/** Each action of logged time copies all entries, so more than these go out in one. */
const MOST_SINGLE_ENTRIES = 20;

/**
 * Tasks and time off qualify with any activity type, but logged time only when it is deleted; its
 * other changes count as plain.
 */
const getIsReplace = ({ item_type, activity_type }: ActivityRecord) =>
  item_type === 'task' ||
  item_type === 'timeoff' ||
  (item_type === 'logged_time' && activity_type === 'delete');

const getIsImport = ({ item_type, activity_mode }: ActivityRecord) =>
  activity_mode === 'import' && (item_type === 'people' || item_type === 'project');

const getIsEntry = ({ item_type }: ActivityRecord) => item_type === 'logged_time';

/**
 * Records without an action type are dropped. With 20 entries each gets its own action; with 21
 * they leave the list and go out together, after the other plain changes.
 */
const getPlainChanges = (records: ActivityRecord[], types: ActionTypes): TimerAppThunk[] => {
  const findType = ({ item_type, activity_type }: ActivityRecord) =>
    findActionType(types, item_type, activity_type);
  const known = records.filter(findType);
  const entries = known.filter(getIsEntry);
  const isMany = entries.length > MOST_SINGLE_ENTRIES;
  const singles = isMany ? known.filter((record) => !getIsEntry(record)) : known;
  const changes = singles.map((record) => applyRecordChange(findType(record), record));
  return isMany ? [...changes, applyManyEntries(entries)] : changes;
};

/** Applies changes that were made at once, the newest first, in as few actions as possible. */
export const handleBatchActivities =
  (records: readonly ActivityRecord[]): TimerAppThunk =>
  (dispatch, getState) => {
    const types = getActionTypes();
    const oldestFirst = records.toReversed();
    const replaced = oldestFirst.filter(getIsReplace);
    const others = oldestFirst.filter((record) => !getIsReplace(record));
    const imported = others.filter(getIsImport);
    const plain = others.filter((record) => !getIsImport(record));

    // Wrapped and not yet run, so that everything can be dispatched inside one batch below.
    const changes = getPlainChanges(plain, types).map((change) => () => {
      change(dispatch, getState);
    });
    if (replaced.length > 0) {
      const response = createReplaceResult(replaced);
      changes.push(() => dispatch({ type: types.TASK_REPLACE, response }));
    }
    for (const kind of ['people', 'project'] as const) {
      const type = kind === 'people' ? types.PEOPLE_IMPORT : types.PROJECT_IMPORT;
      const result = imported
        .filter(({ item_type }) => item_type === kind)
        .map(getModelFromActivity);
      if (result.length > 0) changes.push(() => dispatch({ type, result }));
    }
    // A batch function set on the global object takes precedence over the imported one.
    const { reduxBatch = batch } = globalThis;
    const applyAll = () => {
      // Each change goes through applyOrLog by itself and not the loop as a whole.
      for (const change of changes) applyOrLog(change);
    };
    // A single change causes a single dispatch here, so it needs no batch.
    if (changes.length > 1) reduxBatch(applyAll);
    else applyAll();

    // Read after the changes, so shouldInsertActivityInFeed judges the records against the updated
    // store.
    const state = getState();
    const visible = oldestFirst.filter((record) => shouldInsertActivityInFeed(record, state));
    if (visible.length > 0) dispatch(insertActivities(visible));
  };
