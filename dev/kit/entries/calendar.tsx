/*
 * Shows the older calendar for choosing a day, a range or a week, with day states, locks, limits
 * and another language. Range, Day and Week each keep the chosen value and hand it back to the
 * picker. The first two also write it below, which is what the checks read. Most dates lie in
 * March 2025, so that month is where those two open.
 */
import { startOfDay } from 'date-fns';
import { type ComponentProps, useState } from 'react';
import { getWeekBoundary } from '@/libs/dates/dateRanges';
import { PaginationArrow } from '@/ui/deprecated/DateRangePicker';
import type { DateRange } from '@/ui/deprecated/DateRangePicker/calendar/DateRange';
import { DateRangePicker } from '@/ui/deprecated/DateRangePicker/calendar/DateRangePicker';
import type { Entry } from '../Entry';

/**
 * Months count from 0, so 2 is March.
 */
const march = (day: number) => new Date(2025, 2, day);
/**
 * The fixed locale gives day, month and year, as in 07/03/2025, whatever the machine is set to.
 */
const writeDay = (date: Date) => date.toLocaleDateString('en-GB');

const COLUMN = { display: 'flex', flexDirection: 'column', alignItems: 'flex-start' } as const;
/** As high as a line. */
const NOTHING = '\u00a0';

/**
 * What the wrappers below decide on their own can't be passed in from a state.
 */
type Props = Omit<
  ComponentProps<typeof DateRangePicker>,
  'value' | 'selectionType' | 'weekSelection' | 'onSelect'
>;

const Range = ({ initialValue, ...props }: Partial<Props> & { initialValue?: DateRange }) => {
  const [value, setValue] = useState(initialValue);
  // Empty until something is chosen, so a range given at the start isn't written out. The space
  // that stands in keeps the line's height.
  const [told, setTold] = useState('');
  return (
    <div style={COLUMN}>
      <DateRangePicker
        singleDateRange
        paginationArrowComponent={PaginationArrow}
        initialYear={2025}
        initialMonth={2}
        {...props}
        value={value}
        onSelect={(range, states) => {
          // The picker also tells which day states the range touches. Without definitions of its
          // own, the checks see __default there.
          setValue(range);
          setTold(`${writeDay(range.start)} to ${writeDay(range.end)} (${states.join(', ')})`);
        }}
      />
      <output>{told || NOTHING}</output>
    </div>
  );
};

const Day = ({ initialValue, ...props }: Partial<Props> & { initialValue?: Date }) => {
  // Unlike in Range, the text comes straight from the value, so a day given at the start is
  // written at once.
  const [value, setValue] = useState(initialValue);
  return (
    <div style={COLUMN}>
      <DateRangePicker
        className="tavro-single-datepicker-container"
        paginationArrowComponent={PaginationArrow}
        initialYear={2025}
        initialMonth={2}
        {...props}
        selectionType="single"
        value={value}
        onSelect={setValue}
      />
      <output>{value ? writeDay(value) : NOTHING}</output>
    </div>
  );
};

const Week = () => {
  const [day, setDay] = useState(march(12));
  // Only the pressed day is kept, and the week follows from it: 12 March 2025 is a Wednesday, so
  // its week begins on Monday the 10th. The 1 has to match firstOfWeek below, or the marked week
  // and the drawn rows would differ.
  const [start, end] = getWeekBoundary(day, 1);
  return (
    <DateRangePicker
      firstOfWeek={1}
      singleDateRange
      weekSelection
      value={{ start, end }}
      onSelect={setDay}
    />
  );
};

/**
 * Cut to midnight, so that start and end of the range are the same day without a time.
 */
const TODAY = startOfDay(new Date());

/**
 * The keys are the names that defaultState and dateStates refer to. Days on leave can't be chosen,
 * while training only colours them.
 */
const STATES = {
  free: {},
  leave: { color: '#ffd9a8', selectable: false, label: 'On leave' },
  training: { color: '#c5e5d5', label: 'Training' },
};

/**
 * The checks address the pickers by position, so a new one has to go after the locked days or
 * their numbers must be moved too. In the limits example, getDay() === 5 takes out the Fridays
 * between 5 and 26 March.
 */
export default {
  title: 'Calendar',
  group: 'Older kit',
  isAlwaysLight: true,
  states: {
    'a day: chosen, today, none': (
      <>
        <Day initialValue={march(7)} />
        <Range initialValue={{ start: TODAY, end: TODAY }} />
        <Day firstOfWeek={1} />
      </>
    ),
    'two months': (
      <Range numberOfCalendars={2} initialValue={{ start: march(10), end: march(19) }} />
    ),
    'a week, with its own arrows': <Week />,
    'day states with a legend; locked days; limits and disabled days': (
      <>
        <Range
          defaultState="free"
          stateDefinitions={STATES}
          dateStates={[
            { state: 'leave', range: { start: march(10), end: march(15) } },
            { state: 'training', range: { start: march(15), end: march(19) } },
          ]}
          showLegend
          selectedLabel="Yours"
          helpMessage="Days on leave can't be chosen."
        />
        <Range
          initialValue={{ start: march(20), end: march(24) }}
          lockPeriod={{ latest: '2025-03-09', next: '2025-03-16' }}
          isDateInLockPeriod={(date) => date < march(10)}
          hasLockPeriodAccess={(date) => date >= march(10)}
        />
        <Day
          initialValue={march(13)}
          minimumDate={march(5)}
          maximumDate={march(26)}
          disableDayFn={(date) => date.getDay() === 5}
        />
      </>
    ),
    'in French': <Day locale="fr" firstOfWeek={1} initialValue={march(7)} />,
  },
} satisfies Entry;
