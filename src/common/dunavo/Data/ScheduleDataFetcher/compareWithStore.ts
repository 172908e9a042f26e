import { keyBy } from '../../../lib/keyBy';
import { mapInSlices } from '../../../lib/mapInSlices';
import { isKnown } from '../../../lib/records/isKnown';
import { findFullTask } from '../../../reducers/tasks/taskRecords';
import { findFullTimeoff } from '../../../reducers/timeoffs/timeoffRecords';
import type { ReduxState } from '../../../state/reduxState';
import type { FetchResult } from './ScheduleDataFetcherAPI';

const findNews = async <Row extends object>(
  loaded: Readonly<Record<string, Row>>,
  idProp: keyof Row,
  findStored: (id: string) => object | undefined,
) => {
  const rows = await mapInSlices(Object.values(loaded), (row) => {
    const stored = findStored(String(row[idProp]));
    return stored && isKnown(row, stored) ? [] : row;
  });
  return keyBy(rows.flat() as Row[], idProp);
};

/**
 * Gives what picks the news: all but the tasks and time off that the store holds just so. Each record
 * that comes in is drawn again, and neighbouring weeks share many.
 */
export const compareWithStore = async (loaded: FetchResult, getState: () => ReduxState) => {
  const { tasks } = getState().tasks;
  const { timeoffs } = getState().timeoffs;
  const news: FetchResult = {
    ...loaded,
    tasks: await findNews(loaded.tasks, 'task_id', (id) => findFullTask(tasks, id)),
    timeoffs: await findNews(loaded.timeoffs, 'timeoff_id', (id) => findFullTimeoff(timeoffs, id)),
  };
  // Meanwhile the store may have let go of some.
  const isUpToDate = () =>
    getState().tasks.tasks === tasks && getState().timeoffs.timeoffs === timeoffs;
  return (): FetchResult => (isUpToDate() ? news : loaded);
};
