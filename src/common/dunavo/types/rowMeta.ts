import type { DatesSettings } from '@/libs/dates/DatesManager';
import type { DateText } from '@/libs/types/dateText';
import type { PersonType } from '@/libs/types/person';
import type { WorkDaysHours, WorkDaysHoursHistory } from '@/libs/types/workDaysHours';
import type { WorkHoursPattern } from '../util/getTimeBasedWorkHours';
import type { Cell } from './cell';

export type RowNonWorkDay = { type: 'nonWorkDay'; key: string; x: number; w: 1 };
/** `y`: hours from the day's top at which overtime begins. */
export type RowOvertime = { type: 'overtime'; key: string; x: number; w: 1; y: number };
export type RowLockedDay = { type: 'lockedDay'; key: string; x: number };

/** What a row's calendar is made from. */
export type RowParams = DatesSettings & {
  /** None for the company's own calendar. */
  person?: WorkHoursPattern;
  user: WorkHoursPattern;
};

export type LockedUntil = { latest?: DateText | null };

/** The company's calendar, under the row id "_company". */
export type CompanyMeta = {
  _serializedParams: RowParams;
  /** The hours of each visible day, in the weekly pattern that holds on the given day. */
  getDailyWorkHours: (day: DateText) => number[];
};

/** What the cells of a person's row depend on. The days asked for begin a visible week. */
export type RowMeta = CompanyMeta & {
  personId: number;
  /** One more with each rebuild. */
  version: number;
  work_days_hours?: WorkDaysHours | null;
  work_days_hours_history?: WorkDaysHoursHistory | null;
  /** The employment. */
  start_date?: DateText | null;
  end_date?: DateText | null;
  people_type_id?: PersonType;
  getNonWorkDayItems: (day: DateText) => RowNonWorkDay[];
  getOvertimeItems: (day: DateText, cell: Cell | undefined) => RowOvertime[];
  getLockedDayItems: (day: DateText, lockPeriodDates: LockedUntil | undefined) => RowLockedDay[];
};

/** A meta without its operations. */
export type SerializedRowMeta = Omit<
  RowMeta,
  'getDailyWorkHours' | 'getNonWorkDayItems' | 'getOvertimeItems' | 'getLockedDayItems'
>;
