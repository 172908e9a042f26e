import type { DatesManager } from '@/libs/dates/DatesManager';
import type { EnrichedPerson } from '@/libs/types/person';
import type { CellStore } from '../../types/engine';
import { getPersonDailyHours } from '../../util/getPersonDailyHours';
import type { WorkHoursPattern } from '../../util/getTimeBasedWorkHours';
import { isEmployedOn } from '../useCells/calendar/isEmployedOn';
import { NON_WORK_DAY, WORK_DAY } from '../useCells/calendar/workDayMarkers';

/** Hours by people id. */
export type Availabilities = Record<number, number>;

type Range = {
  people: readonly EnrichedPerson[];
  /** Week columns, the end not included. */
  startCol: number;
  endCol: number;
  cells: CellStore;
  /** Visible days of a week. */
  numDays: number;
  dates: DatesManager;
  user: WorkHoursPattern;
};

const getFreeHours = (person: EnrichedPerson, range: Range): number => {
  const { startCol, endCol, cells, numDays, dates, user } = range;
  let freeHours = 0;
  for (let column = startCol; column < endCol; column++) {
    const cell = cells._getCell(`person-${person.people_id}:${column}`);
    for (let index = 0; index < numDays; index++) {
      const day = dates.fromDescriptor(column, index);
      if (!isEmployedOn(person, day)) continue;
      const marker = cell?.workDays[index] ?? WORK_DAY;
      // Any other marker names the time off that takes the whole day.
      if (marker !== WORK_DAY && marker !== NON_WORK_DAY) continue;
      freeHours += getPersonDailyHours(day, person, user) - (cell?.dayHours?.[index] || 0);
    }
  }
  return freeHours;
};

/** The hours that each person still has free in these weeks; below 0 with overtime. */
export const getPreKestovaAvailability = (range: Range): Availabilities =>
  Object.fromEntries(range.people.map((person) => [person.people_id, getFreeHours(person, range)]));
