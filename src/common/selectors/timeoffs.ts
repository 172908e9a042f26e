/*
 * Selects time offs as stored, as full records only, and joined with their people and type. The
 * joined list starts from the full ones, so rows from the search never reach it, and the map by id
 * is built from that list.
 */
import { createSelector } from 'reselect';
import type { EnrichedTimeoff } from '@/libs/types/timeoff';
import { keyBy } from '../lib/keyBy';
import { createRecordFilter } from '../lib/records/createRecordFilter';
import { getRecords } from '../lib/records/recordMap';
import { isFullTimeoff } from '../reducers/timeoffs/timeoffRecords';
import type { ReduxState } from '../state/reduxState';
import { getPeopleMap } from './people/people';
import { getTimeoffTypesMap } from './timeoffTypes';

/** With the rows that only the search knows. */
export const getTimeoffsMapRaw = (state: Pick<ReduxState, 'timeoffs'>) => state.timeoffs.timeoffs;

export const getTimeoffsListRaw = createSelector([getTimeoffsMapRaw], (timeoffs) =>
  getRecords(timeoffs),
);

export const getFullTimeoffsList = createSelector([getTimeoffsListRaw], (timeoffs) =>
  timeoffs.filter(isFullTimeoff),
);

/**
 * Made once for the module, so that all calls share the same filter.
 */
const filterTimeoffs = createRecordFilter(isFullTimeoff);

export const getFullTimeoffsMap = (state: Pick<ReduxState, 'timeoffs'>) =>
  filterTimeoffs(getTimeoffsMapRaw(state));

export const getTimeoffs = createSelector(
  [getFullTimeoffsList, getPeopleMap, getTimeoffTypesMap],
  (timeoffs, people, types) =>
    timeoffs.map((timeoff): EnrichedTimeoff => {
      // Keeps the order of people_ids, and the first becomes people: [4, 9] gives person 4. An id
      // missing from the map leaves undefined in its place, and an empty list leaves people
      // undefined.
      const peopleItems = timeoff.people_ids.map((id) => people[id]);
      return {
        ...timeoff,
        isTimeoff: true,
        peopleItems,
        people: peopleItems[0],
        timeoffType: { ...types[timeoff.timeoff_type_id], oneOffDays: [] },
      };
    }),
);

export const getTimeoffsMap = createSelector([getTimeoffs], (timeoffs) =>
  keyBy(timeoffs, 'timeoff_id'),
);
