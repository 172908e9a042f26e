/*
 * Derives the search data that comes from work and absence: names of tasks, the statuses of each
 * person's tasks, and names of time off. Task names come from both tasks and logged time, statuses
 * from tasks alone. Time off is named by its own text or through its type, and names are compared
 * in their normalized form.
 */
import { createSelector } from 'reselect';
import type { StoredTimeoff } from '@/libs/types/timeoff';
import { addToSet } from '../../lib/addToSet';
import { fastDictionary } from '../../lib/fast-object-spread';
import { normalize } from '../../search/helpers/normalize';
import type { SearchToken, SetsById, TimeoffSearchToken } from '../../search/types';
import { getLoggedTimesListRaw } from '../../selectors/loggedTimes';
import { NO_TASK_NAME } from '../../selectors/search';
import { getTasksList } from '../../selectors/tasks/getTasksList';
import { getTimeoffsListRaw } from '../../selectors/timeoffs';
import { getTimeoffTypes, getTimeoffTypesMap } from '../../selectors/timeoffTypes';
import { groupByName, sortTokens, unite } from './groupByName';

/** By `status`. */
const STATUS_WORDS = ['draft', 'tentative', 'confirmed', 'completed'] as const;

export const selectTaskTokens = createSelector(
  [getTasksList, getLoggedTimesListRaw],
  (tasks, loggedTimes): SearchToken[] => {
    // Exact repeats fall away here, before any name is normalized.
    const names = new Set<string | undefined>();
    for (const { name } of tasks) names.add(name);
    // Not all kinds of logged entries have a `task_name`, so the check is needed before reading
    // it.
    for (const entry of loggedTimes) if ('task_name' in entry) names.add(entry.task_name);
    return [
      ...sortTokens(groupByName(names, (name) => name || null)),
      { val: NO_TASK_NAME, normalizedVal: normalize(NO_TASK_NAME) },
    ].map(({ val, normalizedVal }) => ({ val, normalizedVal, type: 'task' }));
  },
);

/** The statuses of each person's tasks, in the words of the filters. */
export const selectPeopleTaskStatuses = createSelector(
  [getTasksList],
  (tasks): SetsById<string> => {
    const statuses = fastDictionary<Set<string>>();
    for (const { billable, people_ids, status } of tasks) {
      // The status is the index: 2 gives `confirmed`. A number outside 0 to 3 gives `undefined`,
      // and then the task counts by its billing alone.
      const word = STATUS_WORDS[status];
      for (const id of people_ids) {
        // Words add up over a person's tasks, so somebody with a billable and a non-billable task
        // has both.
        addToSet(statuses, id, billable ? 'billable' : 'non-billable');
        if (word) addToSet(statuses, id, word);
      }
    }
    return statuses;
  },
);

/**
 * The field may be present but empty; only a filled one makes the entry a public holiday.
 */
const isRegionHoliday = (timeoff: StoredTimeoff) =>
  'region_holiday_id' in timeoff && Boolean(timeoff.region_holiday_id);

export const selectTimeoffTokens = createSelector(
  [getTimeoffsListRaw, getTimeoffTypesMap, getTimeoffTypes],
  (timeoffs, typesById, types) => {
    // Normalized like the names of the groups, or `has` below would miss them. If two types share
    // a name, one active type is enough.
    const activeNames = new Set(
      types.filter(({ active }) => active).map((type) => normalize(type.timeoff_type_name)),
    );
    const getTypeName = (timeoff: StoredTimeoff) => {
      // The entry's own name wins over its type. An empty one falls through to the type if there
      // is an id.
      if (timeoff.timeoff_type_name || !('timeoff_type_id' in timeoff)) {
        return timeoff.timeoff_type_name ?? '';
      }
      // An unknown type gives an empty string and not `null`: `groupByName` drops `null`, but
      // keeps the empty name as a group, so these people still count.
      return typesById[timeoff.timeoff_type_id]?.timeoff_type_name ?? '';
    };
    return sortTokens(
      groupByName(timeoffs, (timeoff) =>
        isRegionHoliday(timeoff) ? null : getTypeName(timeoff),
      ).map(
        ({ items, ...name }): TimeoffSearchToken => ({
          ...name,
          type: 'timeoff',
          isActive: activeNames.has(name.normalizedVal),
          allPeopleIds: [...unite(items, ({ people_ids }) => people_ids)],
        }),
      ),
    );
  },
);
