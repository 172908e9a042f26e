/*
 * Builds the thunk that loads the timeoff types into their slice, passing the start, finish and
 * fail actions and the error report to the shared slice loader.
 */
import type { TimeoffType } from '@/libs/types/timeoffType';
import { fetchTimeoffTypes } from '../../api3/timeoffTypes';
import { createSliceLoader } from '../../lib/answers/createSliceLoader';
import { keyBy } from '../../lib/keyBy';
import { logFailure } from '../../lib/logFailure';
import type { TimeoffTypesAction } from './actionRecords';
import {
  TIMEOFF_TYPES_LOAD_FAILED,
  TIMEOFF_TYPES_LOAD_FINISH,
  TIMEOFF_TYPES_LOAD_START,
} from './actionTypes';

export const ensureTimeoffTypesLoaded = createSliceLoader<
  TimeoffTypesAction,
  Record<number, TimeoffType>
>('timeoffTypes', {
  start: { type: TIMEOFF_TYPES_LOAD_START },
  // The service's list becomes a record by `timeoff_type_id`, the shape that the finish action
  // carries.
  load: async () => keyBy(await fetchTimeoffTypes(), 'timeoff_type_id'),
  finish: (timeoffTypes) => ({ type: TIMEOFF_TYPES_LOAD_FINISH, timeoffTypes }),
  fail: { type: TIMEOFF_TYPES_LOAD_FAILED },
  report: logFailure,
});
