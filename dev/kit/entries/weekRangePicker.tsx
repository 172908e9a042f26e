/*
 * Shows the week picker for this week, for weeks ahead and past, and without its extra buttons.
 * Week keeps the chosen day and derives the week's distance from it on each render.
 */
import { addWeeks, differenceInCalendarWeeks } from 'date-fns';
import { useState } from 'react';
import WeekRangePicker from '@/common/components/WeekRangePicker';
import type { Entry } from '../Entry';

/**
 * Taken once, so that the start day, the distance and today share one moment.
 */
const TODAY = new Date();

const Week = ({ away = 0, isBare = false }: { away?: number; isBare?: boolean }) => {
  // away counts weeks, and -52 goes back about a year. It sets the start alone; later choices
  // replace the day.
  const [day, setDay] = useState(() => addWeeks(TODAY, away));
  return (
    <WeekRangePicker
      value={day}
      handleSelect={setDay}
      currentWeek={0}
      suvWeek={differenceInCalendarWeeks(day, TODAY)}
      today={TODAY}
      showToday={!isBare}
      showArrows={!isBare}
    />
  );
};

export default {
  title: 'Week range picker',
  group: 'Shared widgets',
  isAlwaysLight: true,
  states: {
    "today's week": <Week />,
    'three weeks ahead': <Week away={3} />,
    'a year ago': <Week away={-52} />,
    'neither showToday nor showArrows': <Week away={1} isBare />,
  },
} satisfies Entry;
