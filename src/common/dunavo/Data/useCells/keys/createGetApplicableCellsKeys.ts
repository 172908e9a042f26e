/*
 * Turns a schedule record into the keys of the week cells where it stands. The returned function
 * first writes missing dates into the record itself, then handles logged time on a path of its
 * own; other records get a span of week columns, crossed with groups of rows chosen by their id
 * fields. Repeating records need their repeatInstances made beforehand, as the last one can
 * stretch the span. A disabled or absent record gives no keys.
 */
import type { DatesManager } from '@/libs/dates/DatesManager';
import type { DateText } from '@/libs/types/dateText';
import type { CellKey, RowId } from '../../../types/cell';
import type { ScheduleEntity } from '../../../types/entities';
import { stringifyRecord } from '../../../util/stringifyRecord';
import type { RowMetas } from '../../rowMetas/RowMetas';
import {
  getLogTimeRowId,
  getPersonRowId,
  getProjectRowId,
  isPersonRow,
  TOP_ROW,
  toCellKey,
} from './cellKeys';

type Inputs = {
  dates: Pick<DatesManager, 'toNum' | 'max'>;
  rowMetas: Pick<RowMetas, 'forEach'>;
  hasTimeTracking: boolean;
};

const NO_COLUMN = -1;

/** Gives records of one day, and milestones, the dates that all others have. */
const normalizeDates = (entity: ScheduleEntity) => {
  const { date } = entity;
  // Overwrites the dates on the caller's own record, even ones that were set, whereas a milestone
  // with a start keeps its span.
  if (entity.logged_time_id || entity.oneoff_id) {
    entity.start_date = date;
    entity.end_date = date;
  } else if (entity.holiday_id || (entity.milestone_id && !entity.start_date)) {
    entity.start_date = date;
  }
};

/** `getApplicableCellKeys` tells in which cells a record stands, each once. */
export const createGetApplicableCellsKeys = ({ dates, rowMetas, hasTimeTracking }: Inputs) => {
  const getColumn = (date: DateText): number => {
    const num = dates.toNum(date);
    // Day 13 falls in column 1 and day 14 in column 2. The sign is tested first, as truncating -3
    // / 7 would land in column 0.
    return num < 0 ? NO_COLUMN : Math.trunc(num / 7);
  };

  /** Of the last repetition, which may begin on the last day of the repeating. */
  const getEndDate = (entity: ScheduleEntity): DateText => {
    const end = entity.end_date || entity.start_date || '';
    const { repeat_state, repeat_end_date, repeatInstances } = entity;
    if (!repeat_state || !repeat_end_date) return end;
    // A repetition that starts on the repeat end and lasts three days runs past it, so the later
    // date counts.
    return dates.max(repeat_end_date, repeatInstances?.at(-1)?.end_date ?? end);
  };

  const getColumns = (entity: ScheduleEntity) => {
    try {
      return { first: getColumn(entity.start_date ?? ''), last: getColumn(getEndDate(entity)) };
    } catch (error) {
      console.error(`dates.toDescriptor failed on ${stringifyRecord(entity)}`);
      throw error;
    }
  };

  const getLoggedTimeKeys = ({ date, reference_date, people_id }: ScheduleEntity): CellKey[] => {
    const column = getColumn(date ?? '');
    if (column === NO_COLUMN) return [];
    // An entry whose reference date lies in another week stands in both: columns 748 and 749 with
    // two rows give four keys. Within one week the set leaves a single column.
    const referenceColumn = reference_date ? getColumn(reference_date) : column;
    const columns = [...new Set([referenceColumn, column])].filter((each) => each !== NO_COLUMN);
    const rows = [getPersonRowId(people_id as number), getLogTimeRowId(people_id as number)];
    return columns.flatMap((each) => rows.map((row) => toCellKey(row, each)));
  };

  const getRowsOfPerson = (personId: number): RowId[] =>
    hasTimeTracking
      ? [getPersonRowId(personId), getLogTimeRowId(personId)]
      : [getPersonRowId(personId)];

  const getAllPersonalRows = (): RowId[] => {
    const rows: RowId[] = [];
    rowMetas.forEach((_meta, rowId) => {
      if (!isPersonRow(rowId)) return;
      rows.push(rowId);
      if (hasTimeTracking) rows.push(rowId.replace('person-', 'logged_time-'));
    });
    return rows;
  };

  /** Rows in groups, each of which is walked through week by week. */
  const getRowGroups = (entity: ScheduleEntity): RowId[][] => {
    const { people_id, people_ids, project_id } = entity;
    const projectRows = project_id ? [getProjectRowId(project_id)] : [];
    const groups: RowId[][] = [];

    // A record with both phase_name and people_ids gets no rows of people, and people_id counts
    // only where people_ids is missing, so an empty list gives no row.
    if (people_ids && !entity.phase_name) groups.push(...people_ids.map(getRowsOfPerson));
    else if (people_id && !people_ids) groups.push(getRowsOfPerson(people_id));

    if (entity.region_holiday_id || entity.time_range_id) groups.push([TOP_ROW]);
    if (entity.holiday_id) groups.push([TOP_ROW, ...getAllPersonalRows()]);
    if (entity.milestone_id) groups.push([...projectRows, TOP_ROW]);
    else if (entity.phase_id && !entity.task_id) groups.push(projectRows);
    if (entity.isProjectRow) groups.push(projectRows);
    return groups;
  };

  return (entity: ScheduleEntity | null | undefined): CellKey[] => {
    if (!entity || entity.disabled) return [];
    normalizeDates(entity);
    if (entity.logged_time_id) return getLoggedTimeKeys(entity);

    const { first, last } = getColumns(entity);
    // A start before day 0 gives nothing, even if the end lies later; an end before the start
    // leaves the loop without a turn.
    if (first === NO_COLUMN) return [];
    const keys = new Set<CellKey>();
    for (const rows of getRowGroups(entity)) {
      for (let column = first; column <= last; column += 1) {
        for (const row of rows) keys.add(toCellKey(row, column));
      }
    }
    return [...keys];
  };
};
