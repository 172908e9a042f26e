import type { ReactElement } from 'react';
import buildItem from '@/common/components/Schedule/Cell/MainCell/buildItem';
import type { ScheduleActions } from '@/common/components/Schedule/types/ScheduleActions';
import { getLoggedTimeHours } from '@/common/dunavo/Data/getLoggedTimeHours';
import type { ScheduleRow } from '@/common/dunavo/Data/useScheduleRows';
import type { ScheduleContextValue } from '@/common/dunavo/ScheduleContext';
import type { CellItem } from '@/common/dunavo/types/cell';
import type { CellStore } from '@/common/dunavo/types/engine';
import type { RowMeta } from '@/common/dunavo/types/rowMeta';
import type { getDunavoReduxData } from '@/common/selectors/dunavo';
import { decimalHoursToMinutes } from '@/libs/hours/decimalHours';
import { Empty } from '../../routes/Timeline/Empty';
import { LoggedTimeItem } from '../TimerSchedule/Cell/MainCell/Item/LoggedTimeItem';
import type { TimerCardActions } from '../TimerSchedule/Cell/MainCell/Item/TimerCardProps';
import { extractSingleDayItems } from './extractSingleDayItems';
import type { SingleDayItem } from './SingleDayItem';

type ContentProps = Pick<
  ScheduleContextValue,
  'dates' | 'suvPersonId' | 'dayWidth' | 'hourHeight' | 'logTimeView' | 'logMyTimeView' | 'isTimer'
> & {
  cells: CellStore;
  reduxData: ReturnType<typeof getDunavoReduxData>;
  actions: ScheduleActions & TimerCardActions;
  row: ScheduleRow;
  rowMeta: RowMeta | undefined;
};

type DayContent = {
  /** What to draw; never empty. */
  items: ReactElement[];
  /** Time off, too. */
  tasks: SingleDayItem[];
  scheduledHours: number;
  /** In milliseconds, a whole number of minutes. */
  loggedHours: number;
};

const MS_PER_MINUTE = 60_000;

/** The list of the day with this number. */
export const getContent = (contentProps: ContentProps, dayNum: number): DayContent => {
  const { cells, dates, suvPersonId, reduxData } = contentProps;
  const { dayWidth, hourHeight, actions, row, rowMeta } = contentProps;
  const { logTimeView, logMyTimeView, isTimer } = contentProps;
  const day = dates.fromNum(dayNum);
  const [column, subCol] = dates.toDescriptor(day);
  const cell = cells[`${logTimeView ? 'logged_time' : 'person'}-${suvPersonId}:${column}`];

  /** Nothing can be logged on the task of a project that isn't there. */
  const isOffered = ({ type, entity }: CellItem) =>
    type !== 'loggedTime' ||
    !entity.isTaskReference ||
    String(entity.project_id) in reduxData.projects;

  const { items: tasks, scheduledHours } = extractSingleDayItems(
    cell?.items.filter(isOffered),
    subCol,
  );
  const { logged } = getLoggedTimeHours(tasks, reduxData);

  const cellProps = { dayWidth, hourHeight, actions, reduxData, row, rowMeta };
  const items = tasks.flatMap(
    (item) =>
      buildItem({ ...cellProps, customLoggedTimeItem: LoggedTimeItem }, item, {
        suvSingleDay: day,
        logMyTimeView,
        isTimer,
      }) ?? [],
  );
  return {
    items: items.length > 0 ? items : [<Empty key="empty:inner:0" />],
    tasks,
    scheduledHours,
    loggedHours: decimalHoursToMinutes(logged) * MS_PER_MINUTE,
  };
};
