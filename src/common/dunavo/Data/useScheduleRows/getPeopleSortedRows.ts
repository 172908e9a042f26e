/*
 * Puts the visible people in order and makes a row of each. A first sort goes by the chosen type
 * and direction, with hours of availability when these are at hand; an arrangement by the user is
 * then laid over it, building on the positions that the first sort gave. The resulting order is
 * written into the person records themselves, which the rows share. The caller passes the same
 * `memory` each time, as it carries the availabilities from one call to the next.
 */
import type { DatesManager } from '@/libs/dates/DatesManager';
import type { PeoplePriority } from '@/libs/types/userPreferences';
import { sortPeople, sortPeopleCustom } from '../../../lib/sort';
import type { CellStore } from '../../types/engine';
import type { WorkHoursPattern } from '../../util/getTimeBasedWorkHours';
import { type Availabilities, getPreKestovaAvailability } from './getPreKestovaAvailability';
import { createPersonRow, type OrderedPerson, type PersonRow } from './ScheduleRow';
import type { SortPrefs } from './useSortPrefs';

export type PersonInsights = Readonly<
  Record<number, { capacity?: number | null; overtime?: number | null }>
>;

/** Keeps people in their places while tasks move between them. */
export type AvailabilityMemory = {
  availabilities?: { direction: string; figures: Availabilities | undefined };
};

export type PeopleInputs = {
  visiblePeople: Readonly<Record<number, OrderedPerson>>;
  prefs: SortPrefs;
  logTimeView: boolean;
  memory: AvailabilityMemory;
  /** None where the store works out no insights. */
  insights: PersonInsights | undefined;
  /** Reckons the availabilities from the cells, without the insights. */
  skipInsights: boolean;
  hasFetchedRange: boolean;
  /** Week columns at which the loaded blocks begin. */
  fetchedRanges: readonly number[];
  weeksPerFetch: number;
  cells: CellStore;
  numDays: number;
  dates: DatesManager;
  user: WorkHoursPattern;
};

const CUSTOM_ORDER = sortPeopleCustom(['order', 'priority', 'customPriority', 'name']);

const readInsights = (
  people: readonly OrderedPerson[],
  insights: PersonInsights | undefined,
): Availabilities | undefined => {
  // An empty record counts as no insights, so nothing is remembered as known and the next call
  // tries again.
  if (!insights || Object.keys(insights).length === 0) return undefined;
  return Object.fromEntries(
    people.map(({ people_id }) => {
      const { capacity, overtime } = insights[people_id] ?? {};
      // A capacity of 0 or null gives way to the overtime: 6 and 2 give 6, 0 and 2 give 2, and a
      // person without insights gets 0.
      return [people_id, capacity || overtime || 0];
    }),
  );
};

const getAvailabilities = (
  people: readonly OrderedPerson[],
  direction: string,
  inputs: PeopleInputs,
): Availabilities | undefined => {
  const { memory, cells, prefs, fetchedRanges, weeksPerFetch } = inputs;
  const isLoaded = cells._allLoaded && inputs.hasFetchedRange;
  if (!isLoaded || prefs.sked_sort_by !== 'avail') return undefined;

  const known = memory.availabilities;
  // Changed cells are not looked at here: figures once found serve until the direction changes.
  // Undefined ones are looked up again.
  if (known?.figures && known.direction === direction) return known.figures;
  // The end column is excluded: blocks beginning at 10 and 14 with 4 weeks each give columns 10 to
  // 17, so `endCol` is 18.
  const figures = inputs.skipInsights
    ? getPreKestovaAvailability({
        ...inputs,
        people,
        startCol: Math.min(...fetchedRanges),
        endCol: Math.max(...fetchedRanges) + weeksPerFetch,
      })
    : readInsights(people, inputs.insights);
  memory.availabilities = { direction, figures };
  return figures;
};

/** The person's place among those of the same order, behind them if it has none yet. */
const takePlace = (places: PeoplePriority, order: number, personId: number): number => {
  // The place is entered in the list that was handed in. With `{ 2: [4] }`, person 2 of order 2
  // makes it `[4, 2]` and gets place 1; asking again gives 1 without a second entry.
  places[order] ??= [];
  const ids = places[order];
  if (!ids.includes(personId)) ids.push(personId);
  return ids.indexOf(personId);
};

const applyCustomOrder = (people: OrderedPerson[], prefs: SortPrefs): void => {
  const priorities = prefs.custom_priority ?? {};
  // Needs people already sorted: whoever has no order of their own takes the position from that
  // sort.
  for (const [position, person] of people.entries()) {
    const order = prefs.people_order?.[person.people_id];
    const hasOrder = order != null;
    person.order = hasOrder ? Number(order) : position;
    person.priority = !hasOrder;
    person.customPriority = hasOrder ? takePlace(priorities, order, person.people_id) : undefined;
  }
  people.sort(CUSTOM_ORDER);
};

/** One row for each person, in the order that the user has chosen or arranged. */
export const getPeopleSortedRows = (inputs: PeopleInputs): PersonRow[] => {
  const { prefs } = inputs;
  const isCustom = Number(prefs.sked_custom_sort) === 1;
  // The custom type and direction count only while custom sort is on, and each falls back to the
  // plain one when it is empty.
  const type = (isCustom && prefs.custom_sort_type) || prefs.sked_sort_by;
  const dir = (isCustom && prefs.custom_sort_order) || prefs.sked_sort_dir;
  const people = Object.values(inputs.visiblePeople);
  const availabilities = getAvailabilities(people, dir, inputs);

  people.sort(sortPeople({ type, dir, ...(availabilities && { availabilities }) }));
  if (isCustom) applyCustomOrder(people, prefs);
  else {
    for (const [position, person] of people.entries()) person.order = position;
  }
  return people.map((person) => createPersonRow(person, inputs.logTimeView));
};
