/*
 * Derives the search tokens for tasks and time off, along with lookups of the names in logged time
 * and of each person's task statuses. Task tokens come in steps: tasks are grouped by name, the
 * names are drawn out as a plain list, and these are merged with the logged names and sorted. The
 * steps are separate selectors so that a change to a task that leaves its name alone need not lead
 * to another sort.
 */
import { createSelector } from 'reselect';
import type { SearchToken, SetsById, TimeoffSearchToken } from '@/libs/types/searchTokens';
import type { StoredTimeoff } from '@/libs/types/timeoff';
import { fastDictionary } from '../../lib/fast-object-spread';
import { normalize } from '../../lib/normalize';
import { getOrCreateSet } from '../../lib/records/getOrCreateSet';
import {
  createSelectorInTurns,
  inTurns,
  type Turns,
} from '../../selectors/lib/createSelectorInTurns';
import { SAME_WHILE_EQUAL } from '../../selectors/lib/sameWhileEqual';
import { getLoggedTimesListRaw } from '../../selectors/loggedTimes';
import { NO_TASK_NAME } from '../../selectors/search';
import { getTasksList } from '../../selectors/tasks/getTasksList';
import { getTimeoffsListRaw } from '../../selectors/timeoffs';
import { getTimeoffTypes, getTimeoffTypesMap } from '../../selectors/timeoffTypes';
import { TASK_STATUS_WORDS } from '../core/filters/lib/matchStatus';
import { uniteIds } from '../helpers/uniteIds';
import { groupByName, sortTokens } from './groupByName';

/** All tasks by what searches can't tell apart in their names. */
export const selectTaskGroups = createSelectorInTurns([getTasksList], (tasks) =>
  groupByName(tasks, ({ name }) => name ?? ''),
);

// Most edits leave the names in use as they are, and sorting them is the longest part.
const selectTaskNames = createSelector(
  [selectTaskGroups],
  (groups) => groups.map(({ val }) => val),
  SAME_WHILE_EQUAL,
);

/**
 * Kept as a set because the same name tends to recur over many entries. Entries without a task
 * name of their own are passed over.
 */
export const selectLoggedNamesSet = createSelectorInTurns(
  [getLoggedTimesListRaw],
  function* (entries): Turns<ReadonlySet<string>> {
    const names = new Set<string>();
    yield* inTurns(entries, (entry) => {
      if ('task_name' in entry && entry.task_name) names.add(entry.task_name);
    });
    return names;
  },
);

/**
 * Made a list and given the same equality option as the task names, since it feeds the same sort.
 */
const selectLoggedNames = createSelector(
  [selectLoggedNamesSet],
  (names) => [...names],
  SAME_WHILE_EQUAL,
);

export const selectTaskTokens = createSelectorInTurns(
  [selectTaskNames, selectLoggedNames],
  function* (taskNames, loggedNames): Turns<SearchToken[]> {
    // Task names go first, so where a logged name differs only in form, the token shows the
    // spelling of the task. Empty names are dropped here, and the token for unnamed tasks is added
    // after sorting, which keeps it last.
    const groups = yield* groupByName([...taskNames, ...loggedNames], (name) => name || null);
    const none = { val: NO_TASK_NAME, normalizedVal: normalize(NO_TASK_NAME) };
    return [...(yield* sortTokens(groups)), none].map(({ val, normalizedVal }) => ({
      val,
      normalizedVal,
      type: 'task',
    }));
  },
);

/** The statuses of each person's tasks, in the words of the filters. */
export const selectPeopleTaskStatuses = createSelectorInTurns(
  [getTasksList],
  function* (tasks): Turns<SetsById<string>> {
    // The words pile up over all tasks of a person: one billable and one non-billable task leave
    // both words in the set. A status that has no word adds only the billing one.
    const statuses = fastDictionary<Set<string>>();
    yield* inTurns(tasks, ({ billable, people_ids, status }) => {
      const word = TASK_STATUS_WORDS[status];
      for (const id of people_ids) {
        const words = getOrCreateSet(statuses, id);
        words.add(billable ? 'billable' : 'non-billable');
        if (word) words.add(word);
      }
    });
    return statuses;
  },
);

/**
 * An entry may lack the property altogether, and one with an empty id does not count as a holiday
 * either.
 */
const isRegionHoliday = (timeoff: StoredTimeoff) =>
  'region_holiday_id' in timeoff && Boolean(timeoff.region_holiday_id);

export const selectTimeoffTokens = createSelectorInTurns(
  [getTimeoffsListRaw, getTimeoffTypesMap, getTimeoffTypes],
  function* (timeoffs, typesById, types): Turns<TimeoffSearchToken[]> {
    // Folded in the same way as the group names, or the lookup by `normalizedVal` below would miss
    // them.
    const activeNames = new Set(
      types.filter(({ active }) => active).map((type) => normalize(type.timeoff_type_name)),
    );
    const getTypeName = (timeoff: StoredTimeoff) => {
      // The name on the entry itself wins. Only without one is the type looked up by its id.
      if (timeoff.timeoff_type_name || !('timeoff_type_id' in timeoff)) {
        return timeoff.timeoff_type_name ?? '';
      }
      return typesById[timeoff.timeoff_type_id]?.timeoff_type_name ?? '';
    };
    // Null makes grouping leave the holidays out, so neither their names nor their people reach a
    // token.
    const groups = yield* groupByName(timeoffs, (timeoff) =>
      isRegionHoliday(timeoff) ? null : getTypeName(timeoff),
    );
    // Tokens come from the entries and not from the types, so a type that nobody has used gets
    // none. A name is active when any active type bears it, whichever type its entries refer to.
    return yield* sortTokens(
      groups.map(({ val, normalizedVal, items }) => ({
        val,
        normalizedVal,
        type: 'timeoff',
        isActive: activeNames.has(normalizedVal),
        allPeopleIds: [...uniteIds(items, ({ people_ids }) => people_ids)],
      })),
    );
  },
);
