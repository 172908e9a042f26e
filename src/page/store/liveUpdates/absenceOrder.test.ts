import { ensureHolidaysLoaded } from '@/common/actions/holidays/holidays';
import { createOneOff, fetchOneOffs, removeOneOff } from '@/common/actions/oneOffs/oneOffs';
import {
  createStatus,
  fetchStatuses,
  removeStatus,
  updateStatus,
} from '@/common/actions/statuses/statuses';
import { replaceTimeoff } from '@/common/actions/timeoffs/changeSchedule';
import { fetchTimeoffsWithDates } from '@/common/actions/timeoffs/loadTimeoffs';
import { createTimeoff, deleteTimeoff, updateTimeoff } from '@/common/actions/timeoffs/timeoffs';
import { ensureTimeoffTypesLoaded } from '@/common/actions/timeoffTypes/timeoffTypes';
import { getFullTimeoffsList } from '@/common/selectors/timeoffs';
import type { TestStore } from '@/common/store/testing/createTestStore';
import { testInAnyOrder } from '@/common/store/testing/testInAnyOrder';
import type { Timeoff } from '@/libs/types/timeoff';
import { applyLiveUpdate, createSharedPageStore } from './testing/sharedPage';

const RANGE = ['2000-01-01', '2100-01-01'] as const;
const V3 = '/svc/api3/v3';

const loadAll = ({ dispatch }: TestStore, rebuild?: boolean) =>
  Promise.all([
    dispatch(fetchTimeoffsWithDates(...RANGE, rebuild)),
    dispatch(fetchOneOffs(...RANGE, rebuild)),
    dispatch(fetchStatuses(...RANGE, rebuild)),
    dispatch(ensureTimeoffTypesLoaded(true)),
    dispatch(ensureHolidaysLoaded(true)),
  ]);

/** What the page alone knows of a record. */
const LOCAL = ['replacesTempId', 'createdTs', 'previous', 'repeat_end'];

const toPlain = (records: object) =>
  Object.values(records).map((record) =>
    JSON.parse(JSON.stringify(record, (key, value) => (LOCAL.includes(key) ? undefined : value))),
  );

testInAnyOrder('own edits, echoes and changes of others lead to one calendar in any order', {
  load: (store) => loadAll(store),
  getRows: ({ getState }) => {
    const { timeoffs, oneOffs, statuses, timeoffTypes, holidays } = getState();
    return {
      timeoffs: toPlain(timeoffs.timeoffs),
      oneOffs: toPlain(oneOffs.oneOffs),
      statuses: toPlain(statuses.statuses),
      timeoffTypes: toPlain(timeoffTypes.timeoffTypes),
      holidays: toPlain(holidays.holidays),
    };
  },
  applyUpdate: applyLiveUpdate,
  createStore: createSharedPageStore,

  getEdits: (store, company, { below, pick }) => {
    const { dispatch, getState } = store;
    const day = () => `2024-04-${10 + below(20)}`;
    const days = () => {
      const start_date = day();
      return { start_date, end_date: start_date };
    };
    const changes = () => ({
      ...days(),
      people_ids: [4, 7].slice(below(2)),
      timeoff_type_id: below(5) === 0 ? 99 : 1 + below(3),
      timeoff_notes: String(below(100)),
      full_day: 1 as const,
    });
    const ofTimeoff = (edit: (timeoff: Timeoff) => unknown) => () => {
      const timeoff = pick(getFullTimeoffsList(getState()));
      return timeoff && typeof timeoff.timeoff_id === 'number' && edit(timeoff);
    };
    const anyStatus = () => pick(Object.values(getState().statuses.statuses));
    const own = [
      () => dispatch(createTimeoff(changes())),
      ofTimeoff((timeoff) => dispatch(updateTimeoff({ ...timeoff, ...changes() }))),
      ofTimeoff((timeoff) => dispatch(updateTimeoff({ ...timeoff, ...changes() }))),
      ofTimeoff((timeoff) => {
        const originalEntity = { ...timeoff };
        Object.assign(timeoff, changes());
        return dispatch(updateTimeoff(timeoff, { originalEntity }));
      }),
      ofTimeoff((timeoff) => dispatch(deleteTimeoff(timeoff))),
      () => dispatch(replaceTimeoff({ ...changes(), temporaryId: String(below(1e9)) })),
      () => dispatch(createOneOff({ oneoff_id: 'temp', date: day(), people_id: 4 })),
      () => {
        const oneOff = pick(Object.values(getState().oneOffs.oneOffs));
        return oneOff && dispatch(removeOneOff(oneOff));
      },
      () => dispatch(createStatus({ ...days(), people_id: 4, status_type_id: 1 })),
      () => {
        const status = anyStatus();
        return status && dispatch(updateStatus({ ...status, ...days() }));
      },
      () => dispatch(removeStatus(anyStatus() ?? {})),
      () => loadAll(store, below(2) === 0),
    ];
    const pickId = (rows: readonly object[], field: string) => Reflect.get(pick(rows) ?? {}, field);
    return {
      own,
      foreign: [
        () => ['POST', `${V3}/timeoffs`, changes()],
        () => ['PUT', `${V3}/timeoffs/${pickId(company.timeoffs, 'timeoff_id')}`, changes()],
        () => ['PUT', `${V3}/timeoffs/${pickId(company.timeoffs, 'timeoff_id')}`, changes()],
        () => ['DELETE', `${V3}/timeoffs/${pickId(company.timeoffs, 'timeoff_id')}`],
        () => ['POST', `${V3}/oneoff-days`, { date: day(), people_id: 7 }],
        () => ['DELETE', `${V3}/oneoff-days/${pickId(company.oneOffs, 'oneoff_id')}`],
        () => ['PUT', `${V3}/status/${pickId(company.statuses, 'status_id')}`, days()],
        () => ['DELETE', `${V3}/status/${pickId(company.statuses, 'status_id')}`],
        () => ['POST', `${V3}/holidays`, { name: 'Fair', date: day() }],
        () => ['DELETE', `${V3}/holidays/${pickId(company.holidays, 'holiday_id')}`],
        () => ['PUT', `${V3}/timeoff-types/1`, { timeoff_type_name: String(below(100)) }],
      ],
    };
  },
});
