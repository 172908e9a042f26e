import { createSelector } from 'reselect';
import type { EnrichedTimeoff, StoredTimeoff, Timeoff } from '@/libs/types/timeoff';
import { keyBy } from '../lib/keyBy';
import { getRecords } from '../lib/recordMap';
import type { ReduxState } from '../store/reduxState';
import { getPeopleMap } from './people/people';
import { getTimeoffTypesMap } from './timeoffTypes';

/** With the rows that only the search knows. */
export const getTimeoffsMapRaw = (state: Pick<ReduxState, 'timeoffs'>) => state.timeoffs.timeoffs;

export const getTimeoffsListRaw = createSelector([getTimeoffsMapRaw], (timeoffs) =>
  getRecords(timeoffs),
);

const isFull = (timeoff: StoredTimeoff): timeoff is Timeoff => timeoff.data_type !== 'search';

export const getFullTimeoffsList = createSelector([getTimeoffsListRaw], (timeoffs) =>
  timeoffs.filter(isFull),
);

export const getFullTimeoffsMap = createSelector([getFullTimeoffsList], (timeoffs) =>
  keyBy(timeoffs, 'timeoff_id'),
);

export const getTimeoffs = createSelector(
  [getFullTimeoffsList, getPeopleMap, getTimeoffTypesMap],
  (timeoffs, people, types) =>
    timeoffs.map((timeoff): EnrichedTimeoff => {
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
