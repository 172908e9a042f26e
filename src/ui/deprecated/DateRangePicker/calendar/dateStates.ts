import { startOfDay } from 'date-fns';
import type { DateRange } from './DateRange';
import { ABSOLUTE_RANGE } from './enabledRange';

export type StateDefinition = {
  color?: string | null;
  /** Unless it is false, the days may be picked. */
  selectable?: boolean;
  /** In the legend. */
  label?: string | null;
};

export type StateDefinitions = Record<string, StateDefinition>;

export type GivenDateState = { state: string; range: DateRange };

/** Shares its first and its last day with its neighbours: half of each is its own. */
export type DateState = Readonly<{
  state: string;
  range: Readonly<DateRange>;
  selectable: boolean;
  color?: string;
}>;

type DateStatesProps = {
  /** In order of time; they may touch. */
  dateStates: readonly GivenDateState[];
  /** Of all other days. */
  defaultState: string;
  stateDefinitions: StateDefinitions;
};

/** Covers all days, without a gap. */
export function getDateStates({
  dateStates,
  defaultState,
  stateDefinitions,
}: DateStatesProps): readonly DateState[] {
  const entries: GivenDateState[] = [];
  let cursor = ABSOLUTE_RANGE.start;
  for (const { state, range } of dateStates) {
    const start = startOfDay(range.start);
    const end = startOfDay(range.end);
    if (cursor.getTime() !== start.getTime()) {
      entries.push({ state: defaultState, range: { start: cursor, end: start } });
    }
    entries.push({ state, range: { start, end } });
    cursor = end;
  }
  entries.push({ state: defaultState, range: { start: cursor, end: ABSOLUTE_RANGE.end } });

  return entries.map(({ state, range }) => {
    const { selectable = true, color } = stateDefinitions[state] ?? {};
    return { state, range, selectable, color: color ?? undefined };
  });
}
