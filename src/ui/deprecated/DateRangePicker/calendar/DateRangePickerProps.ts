import type { ComponentType, ReactNode } from 'react';
import type { GivenDate } from '@/libs/types/dateText';
import type { DateRange } from './DateRange';
import type { GivenDateState, StateDefinitions } from './dateStates';

export type LockPeriod = {
  /** The last locked day. */
  latest?: GivenDate | null;
  /** The last day of the lock period after it. */
  next?: GivenDate | null;
};

export type PaginationArrowProps = {
  /** Leads to the month before, not to the one after. */
  left: boolean;
  onClick: () => void;
  disabled: boolean;
  /** Belongs to the second of two months. */
  isEndCalendar: boolean;
};

export type CustomSelectionProps = {
  modifier: 'single' | 'start' | 'end';
  /** The range is still being chosen. */
  pending: boolean;
};

/** What `DateRangePicker` gives itself where its owner doesn't. */
export type DefaultedProps = {
  /** The weekday that begins each row; 0 is Sunday. */
  firstOfWeek: number;
  /** With two, the value has to be a range, and its months show first. */
  numberOfCalendars: 1 | 2;
  /** By the states' names. */
  stateDefinitions: StateDefinitions;
  /** The state of the days that `dateStates` doesn't cover. */
  defaultState: string;
  /** In order of time; they may touch. Only the first list counts. */
  dateStates: readonly GivenDateState[];
  /** Show the value's month first. */
  initialFromValue: boolean;
  /** The language of months, weekdays and numbers, such as "en-US". */
  locale: string;
  /** Further tests of the first and of the second day of a range. */
  isStartDateSelectable: (date: Date) => boolean;
  isEndDateSelectable: (date: Date) => boolean;
  paginationArrowComponent: ComponentType<PaginationArrowProps>;
  showLegend: boolean;
  selectedLabel: string;
};

type OptionalProps = {
  minimumDate?: Date | null;
  maximumDate?: Date | null;
  disableDayFn?: (date: Date) => boolean | undefined;
  /** The month that shows first without a value; 0 is January. */
  initialYear?: number;
  initialMonth?: number;
  isDateInLockPeriod?: (date: Date) => boolean;
  hasLockPeriodAccess?: (date: Date) => boolean;
  lockPeriod?: LockPeriod | null;
  /** A range may begin and end on the same day. */
  singleDateRange?: boolean;
  /** Touch screens don't tell of a pointer over a day: the press alone ends a range. */
  isMobile?: boolean;
  /** Drawn in the place of the mark on a single, first or last day. */
  customSelectionComponent?: ComponentType<CustomSelectionProps>;
  onSelectStart?: (date: Date) => void;
  onHighlightDate?: (date: Date, states: string[]) => void;
  onHighlightRange?: (range: DateRange, states: string[]) => void;
  /** The month or year was changed in its select. */
  onChangeNativeSelect?: () => void;
  helpMessage?: ReactNode;
  className?: string;
};

/** What is picked; the states' names come with it. */
type SelectionProps =
  | {
      selectionType: 'single';
      weekSelection?: false;
      value?: Date | null;
      onSelect?: (date: Date, states: string[]) => void;
    }
  | {
      selectionType?: 'range';
      weekSelection?: false;
      value?: DateRange | null;
      onSelect?: (range: DateRange, states: string[]) => void;
    }
  | {
      selectionType?: 'range';
      /** Tells the day alone, which the owner widens to its week. */
      weekSelection: true;
      value?: DateRange | null;
      onSelect?: (date: Date) => void;
    };

export type DateRangePickerProps = DefaultedProps & OptionalProps & SelectionProps;
