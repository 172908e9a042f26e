import type { RawTimeoff, StoredTimeoff } from '@/libs/types/timeoff';
import { createRecordWatch } from '../../lib/createRecordWatch';
import { formatTimeoffId } from '../../lib/formatters';
import { type TimeoffsState, timeoffChanges } from '../../reducers/timeoffs';
import { isFullTimeoff } from '../../reducers/timeoffs/timeoffRecords';
import type { ReduxState } from '../../store/reduxState';

const watchSlice = createRecordWatch<TimeoffsState, RawTimeoff>({
  changes: timeoffChanges,
  getId: formatTimeoffId,
  getStored: ({ timeoffs }, id) => {
    const timeoff = timeoffs[id];
    return isFullTimeoff(timeoff) ? timeoff : undefined;
  },
});

export const watchTimeoffs = (getState: () => Pick<ReduxState, 'timeoffs'>) =>
  watchSlice(() => getState().timeoffs);

export const getStoredTimeoff = (
  { timeoffs }: Pick<ReduxState, 'timeoffs'>,
  { timeoff_id }: { timeoff_id?: number | string | undefined },
): StoredTimeoff | undefined =>
  timeoff_id ? timeoffs.timeoffs[formatTimeoffId({ timeoff_id })] : undefined;
