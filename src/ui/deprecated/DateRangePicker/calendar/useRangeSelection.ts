import { max, min } from 'date-fns';
import { useRef, useState } from 'react';
import type { DateRange } from './DateRange';

type PendingRange = {
  firstDate: Date;
  /** From the first press to the pointer. */
  range: DateRange;
};

type Selection = {
  enabledRange: Partial<DateRange>;
  onSelectStart?: (date: Date) => void;
  onSelect: (range: DateRange) => void;
};

export const isEnabled = (date: Date, { start, end }: Partial<DateRange>) =>
  (!start || date >= start) && (!end || date <= end);

/** Two presses choose a range, as does one that is dragged from a day to another. */
export function useRangeSelection({ enabledRange, onSelectStart, onSelect }: Selection) {
  const [highlightedRange, setHighlightedRange] = useState<DateRange>();
  // A press may follow the pointer's last move before that move is drawn.
  const pending = useRef<PendingRange>(undefined);

  const setPending = (next?: PendingRange) => {
    pending.current = next;
    setHighlightedRange(next?.range);
  };

  const highlightDate = (date: Date) => {
    if (!pending.current) return;
    const { firstDate } = pending.current;
    const [first, last] = date < firstDate ? [date, firstDate] : [firstDate, date];
    const { start = first, end = last } = enabledRange;
    const range = { start: max([first, start]), end: min([last, end]) };
    setPending({ firstDate, range });
  };

  const selectDate = (date: Date) => {
    if (!isEnabled(date, enabledRange)) return;
    if (pending.current) {
      const { range } = pending.current;
      setPending();
      onSelect(range);
    } else {
      setPending({ firstDate: date, range: { start: date, end: date } });
      onSelectStart?.(date);
    }
  };

  return { highlightedRange, highlightDate, selectDate };
}
