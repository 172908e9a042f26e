/*
 * Checks which texts a change of company settings leaves on each side: the hours of the week, the
 * day on which the week starts, and hours that hold from a date.
 */
import { it } from 'vitest';
import { change, expectSides, type FormattedCase } from '../testing/expectSides';

/**
 * Index 0 is Sunday, so the texts below, which start on Monday, end with it.
 */
const WEEK = [0, 8, 8, 8, 8, 8, 0];
const SHORT_WEEK = [0, 8, 8, 8, 8, 4, 0];
const WEEK_TEXT = 'M8, T8, W8, T8, F8, S0, S0';
const SHORT_WEEK_TEXT = 'M8, T8, W8, T8, F4, S0, S0';
const BASE = { '1970-01-01': WEEK };
const MARCH = { '2024-03-01': SHORT_WEEK };

// A start_work_week on the new side alone sets the order of the days but isn't told as a change. A
// date that only one side has leaves null on the other, and a date on both with other hours is
// told on both. Three dates at once can't be told as one change, so the new side stays empty.
it.each<FormattedCase>([
  [
    'hours',
    change(
      'company',
      { work_days_hours: JSON.stringify(WEEK) },
      { work_days_hours: SHORT_WEEK, start_work_week: 1, name: 'x' },
    ),
    { work_days: WEEK_TEXT },
    { work_days: SHORT_WEEK_TEXT },
  ],
  [
    'the week start',
    change('company', { start_work_week: 0 }, { start_work_week: 1, work_days_hours: WEEK }),
    { start_work_week_day: 'Sunday' },
    { start_work_week_day: 'Monday' },
  ],
  [
    'the first hours with a date',
    change(
      'company',
      { work_days_hours_history: null },
      { start_work_week: 1, work_days_hours_history: JSON.stringify({ ...BASE, ...MARCH }) },
    ),
    { work_days: WEEK_TEXT },
    { work_days: `${SHORT_WEEK_TEXT} from 01 Mar, 2024` },
  ],
  [
    'several first hours with dates',
    change(
      'company',
      { work_days_hours_history: null },
      { start_work_week: 1, work_days_hours_history: { ...BASE, ...MARCH, '2024-04-01': WEEK } },
    ),
    { work_days: WEEK_TEXT },
    {},
  ],
  [
    'further hours',
    change(
      'company',
      { work_days_hours_history: BASE },
      { start_work_week: 1, work_days_hours_history: { ...BASE, ...MARCH } },
    ),
    { work_days: null },
    { work_days: `${SHORT_WEEK_TEXT} from 01 Mar, 2024` },
  ],
  [
    'hours no more',
    change(
      'company',
      { work_days_hours_history: { ...BASE, ...MARCH } },
      { start_work_week: 1, work_days_hours_history: BASE },
    ),
    { work_days: `${SHORT_WEEK_TEXT} from 01 Mar, 2024` },
    { work_days: null },
  ],
  [
    'other hours from one date',
    change(
      'company',
      { work_days_hours_history: { ...BASE, '2024-03-01': WEEK } },
      { start_work_week: 1, work_days_hours_history: { ...BASE, ...MARCH } },
    ),
    { work_days: `${WEEK_TEXT} from 01 Mar, 2024` },
    { work_days: `${SHORT_WEEK_TEXT} from 01 Mar, 2024` },
  ],
])('tells of %s', expectSides);
