/*
 * Shows the week strip with another day selected, with today selected, from Sunday on and without
 * the weekend. The dates are counted from the current week, but today is pinned to its Thursday,
 * so the samples look the same on every weekday.
 */
import { useState } from 'react';
import { datesCreator } from '@/libs/dates/datesCreator';
import DateSlider from '@/page/components/TimerDateSlider/TimerDateSlider';
import type { Entry } from '../Entry';

/** Days of the current week, from Monday on. */
const days = datesCreator({ mondayStart: true });
/**
 * Position 0 is Monday, so 3 is Thursday and 4 is Friday.
 */
const dayOfWeek = (position: number) => days.fromDescriptor(days.getCurrentWeek(), position);
const TODAY = dayOfWeek(3);
const HOLIDAY = dayOfWeek(4);

/**
 * A date without a time is parsed as UTC, so the weekday is read in UTC too; local time could give
 * the day before. 0 is Sunday and 6 is Saturday, and the holiday is off as well.
 */
const isCompanyWorkDay = (day: string) =>
  ![0, 6].includes(new Date(day).getUTCDay()) && day !== HOLIDAY;

interface StripProps {
  name: string;
  startDay: string;
  mondayStart?: boolean;
  rightHiddenDays?: number;
}

const Strip = ({ name, startDay, mondayStart = true, rightHiddenDays = 0 }: StripProps) => {
  // Created once and kept over renders, so later changes to mondayStart or rightHiddenDays would
  // not reach it.
  const [dates] = useState(() => datesCreator({ mondayStart, leftHiddenDays: 0, rightHiddenDays }));
  const [day, setDay] = useState(startDay);
  return (
    <section aria-label={name} style={{ width: 320, height: 86, background: 'white' }}>
      <DateSlider
        dates={dates}
        day={day}
        setDay={setDay}
        today={TODAY}
        leftHiddenDays={0}
        rightHiddenDays={rightHiddenDays}
        width={320}
        isCompanyWorkDay={isCompanyWorkDay}
      />
    </section>
  );
};

/**
 * The checks find their strip by the name 'Another day'. The strip from Sunday starts at the day
 * before Monday, which opens its own week.
 */
export default {
  title: 'Week strip',
  group: 'Day',
  isAlwaysLight: true,
  states: {
    'another day, today': (
      <>
        <Strip name="Another day" startDay={dayOfWeek(2)} />
        <Strip name="Today" startDay={TODAY} />
      </>
    ),
    'from Sunday, without the weekend': (
      <>
        <Strip name="From Sunday" startDay={days.addDays(dayOfWeek(0), -1)} mondayStart={false} />
        <Strip name="Work days" startDay={dayOfWeek(2)} rightHiddenDays={2} />
      </>
    ),
  },
} satisfies Entry;
