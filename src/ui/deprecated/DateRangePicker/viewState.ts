import { isSameDay, startOfDay } from 'date-fns';
import { CUSTOM_RANGE_MODE } from '@/libs/timeRange/timeRangeOpts';
import type { DateRange } from './calendar/DateRange';
import { formatTypedDate } from './typedDates';

export type RangeOption = {
  label: string;
  value: string;
  start?: () => Date;
  end?: () => Date;
};

export interface ViewState extends DateRange {
  startInputValue: string;
  endInputValue: string;
  /** Whose mode is known. */
  settledRange: DateRange;
  /** Empty until the range was changed here. */
  rangeMode: string;
  /** The owner hasn't answered a change with a new value yet. */
  localChanges: boolean;
  isOpen: boolean;
}

export const getTexts = ({ start, end }: DateRange) => ({
  startInputValue: formatTypedDate(start),
  endInputValue: formatTypedDate(end),
});

export function getDefaultState(value: DateRange): Omit<ViewState, 'isOpen'> {
  const range = { start: startOfDay(value.start), end: startOfDay(value.end) };
  return { ...range, ...getTexts(range), settledRange: range, rangeMode: '', localChanges: false };
}

export const isSameRange = (a: DateRange, b: DateRange) =>
  isSameDay(a.start, b.start) && isSameDay(a.end, b.end);

/** The last preset that spans these days now, else "custom". */
function findRangeMode({ start, end }: DateRange, options: readonly RangeOption[]): string {
  const preset = options.findLast(
    (option) =>
      option.start &&
      option.end &&
      isSameDay(start, option.start()) &&
      isSameDay(end, option.end()),
  );
  return preset?.value ?? CUSTOM_RANGE_MODE;
}

/** Whatever set other dates: they follow a preset or none, and the owner is to be told. */
export function settleRange(state: ViewState, options: readonly RangeOption[]) {
  const { start, end, settledRange } = state;
  if (start === settledRange.start && end === settledRange.end) return null;
  const range = { start, end };
  return { settledRange: range, rangeMode: findRangeMode(range, options), localChanges: true };
}
