import { datesCreator } from '@/libs/dates/datesCreator';
import { initializeTestConfig } from '../../lib/request/testing/initializeTestConfig';
import { RowMetas } from '../Data/rowMetas/RowMetas';
import { type RowPerson, updateRowMetas } from '../Data/rowMetas/updateRowMetas';
import { createCellsEngine, type EngineSettings } from '../Data/useCells/createCellsEngine';
import { ID_PROPS } from '../Data/useCells/keys/idProps';
import type { CellItem, CellItemOf } from '../types/cell';
import type { DataType, ScheduleEntity } from '../types/entities';
import type { LoadOptions } from '../types/load';
import { MONDAY, PERSON_ID } from './records';

initializeTestConfig();

export const WORK_WEEK = [0, 8, 8, 8, 8, 8, 0];

export const makePerson = (fields: Partial<RowPerson> = {}): RowPerson => ({
  start_date: null,
  end_date: null,
  people_type_id: 1,
  ...fields,
});

type Options = Partial<EngineSettings> & {
  mondayStart?: boolean;
  /** By id; the company's hours hold for everybody without hours of their own. */
  people?: Record<number, RowPerson>;
};

/**
 * An engine for `PERSON_ID` and others, who work 8 hours from Monday to Friday. Weeks begin on Sunday,
 * an hour is 64 pixels high, and the log-time rows have what is scheduled, too.
 */
export const createTestEngine = ({
  mondayStart = false,
  leftHiddenDays = 0,
  rightHiddenDays = 0,
  people = { [PERSON_ID]: makePerson() },
  ...settings
}: Options = {}) => {
  const calendar = { mondayStart, leftHiddenDays, rightHiddenDays };
  const dates = datesCreator(calendar);
  const rowMetas = new RowMetas();
  updateRowMetas(rowMetas, people, { ...calendar, user: { work_days_hours: WORK_WEEK } });
  const engine = createCellsEngine({
    dates,
    rowMetas,
    leftHiddenDays,
    rightHiddenDays,
    numVisibleWeeks: 2,
    hourHeight: 64,
    singleUserView: false,
    suvSingleDay: null,
    logTimeView: false,
    logMyTimeView: false,
    timeIncrementUnit: null,
    hasTimeTracking: true,
    ...settings,
  });

  const read = (rowId: string, day = MONDAY) =>
    engine.getState().cells._getCell(`${rowId}:${dates.toDescriptor(day)[0]}`);

  return {
    ...engine,
    dates,
    rowMetas,
    get cells() {
      return engine.getState().cells;
    },
    get helpers() {
      return engine.getProps().cellHelpers;
    },
    /** Adds records, or loads them again. */
    load: (dataType: DataType, records: readonly ScheduleEntity[], options: LoadOptions = {}) => {
      const idProp = dataType === 'selection' ? undefined : ID_PROPS[dataType];
      const toId = (record: ScheduleEntity) => String(idProp && record[idProp]);
      const data = Object.fromEntries(records.map((record) => [toId(record), record]));
      engine.dispatch({ type: 'LOAD_DATA', dataType, data, ignoreMissing: true, ...options });
    },
    /** The row's cell in the week of the day. */
    read,
    /** The items of one kind, in the order in which they are stacked. */
    readItems: <Type extends DataType>(
      type: Type,
      rowId = `person-${PERSON_ID}`,
      day = MONDAY,
    ): CellItemOf<Type>[] =>
      (read(rowId, day)?.items ?? [])
        .filter((item: CellItem) => item.type === type)
        .sort((a, b) => (a.sortIdx ?? 0) - (b.sortIdx ?? 0)) as CellItemOf<Type>[],
  };
};

export type TestEngine = ReturnType<typeof createTestEngine>;
