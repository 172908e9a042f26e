/*
 * Answers questions about a single day from record ids or a cell key that the caller supplies:
 * whether it is a holiday, whether a one-off record or logged hours open it, and which full-day
 * time off covers it. Records are looked up in the maps on each call, and an id without a record
 * simply doesn't match. Only the time-off search expands repetitions; the others test the record's
 * own dates.
 */
import type { DateText } from '@/libs/types/dateText';
import { isFullDayTimeoff } from '../../../../lib/timeoffs';
import type { CellKey } from '../../../types/cell';
import type { CellHelpers, EngineProps } from '../../../types/engine';
import type { EntityId, ScheduleEntity, TimeoffEntity } from '../../../types/entities';
import { getTimeoffIds } from '../keys/getTimeoffIds';

type Inputs = Pick<EngineProps, 'maps' | 'bimaps'> & Pick<CellHelpers, 'getAllInstances'>;

/**
 * Both ends count. Dates are compared as text, so DateText has to sort in calendar order. A record
 * without an end date covers no day here, not even its start.
 */
const isDayInEntity = ({ start_date, end_date }: ScheduleEntity, day: DateText): boolean =>
  Boolean(start_date && end_date && start_date <= day && day <= end_date);

/** What the records of one cell say of a day; the ids are those of the cell. */
export const createDayFacts = ({ maps, bimaps, getAllInstances }: Inputs) => ({
  /** Whether a team holiday or a region's public holiday covers the day. */
  isHoliday(
    holidayIds: readonly EntityId[],
    timeoffIds: readonly EntityId[],
    day: DateText,
  ): boolean {
    return (
      holidayIds.some((id) => isDayInEntity(maps.holiday[id] ?? {}, day)) ||
      timeoffIds.some((id) => {
        const timeoff = maps.timeoff[id];
        return Boolean(timeoff?.region_holiday_id) && isDayInEntity(timeoff ?? {}, day);
      })
    );
  },

  isOneOffDay(
    oneOffIds: readonly EntityId[],
    loggedTimeIds: readonly EntityId[],
    day: DateText,
  ): boolean {
    return (
      oneOffIds.some((id) => isDayInEntity(maps.oneOff[id] ?? {}, day)) ||
      loggedTimeIds.some((id) => {
        // Entries flagged as task references and entries of zero hours don't open the day.
        const entry = maps.loggedTime[id];
        return entry && !entry.isTaskReference && entry.date === day && entry.hours > 0;
      })
    );
  },

  /** The repetition, where the time off repeats. */
  getFullDayTimeoff(cellKey: CellKey, day: DateText): TimeoffEntity | undefined {
    for (const id of getTimeoffIds({ maps, bimaps }, cellKey)) {
      const timeoff = maps.timeoff[id];
      if (!timeoff || !isFullDayTimeoff(timeoff)) continue;
      // The list holds the record itself as well as its repetitions, so a time off that doesn't
      // repeat is found by the same search.
      const instance = getAllInstances(timeoff).find((each) => isDayInEntity(each, day));
      if (instance) return instance;
    }
    return undefined;
  },
});

export type DayFacts = ReturnType<typeof createDayFacts>;
