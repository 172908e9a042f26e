import type { TimeoffType } from '@/libs/types/timeoffType';
import { createSliceLoader } from '../../lib/createSliceLoader';
import { keyBy } from '../../lib/keyBy';
import { requestList } from '../../lib/requestList';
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
  load: async () => {
    const types = await requestList<TimeoffType>('timeoff-types', { 'per-page': 5000 });
    return keyBy(types, 'timeoff_type_id');
  },
  finish: (timeoffTypes) => ({ type: TIMEOFF_TYPES_LOAD_FINISH, timeoffTypes }),
  fail: { type: TIMEOFF_TYPES_LOAD_FAILED },
  report: (error) => console.error(error),
});
