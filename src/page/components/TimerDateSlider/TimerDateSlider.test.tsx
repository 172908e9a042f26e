import { screen, within } from '@testing-library/react';
import { useState } from 'react';
import { expect, test } from 'vitest';
import type { DatesSettings } from '@/libs/dates/DatesManager';
import { datesCreator } from '@/libs/dates/datesCreator';
import { renderInKit } from '@/ui/testing/renderInKit';
import DateSlider from './TimerDateSlider';
import { getWeekLabel } from './TimerWeekNav';

const TODAY = '2024-05-15';
const WHOLE_WEEK: DatesSettings = { mondayStart: true, leftHiddenDays: 0, rightHiddenDays: 0 };

test.each([
  [0, 'This week'],
  [1, 'Next week'],
  [-1, 'Last week'],
  [2, '2 weeks ahead'],
  [-3, '3 weeks ago'],
])('%i weeks from today: %s', (weeks, label) => {
  expect(getWeekLabel(weeks)).toBe(label);
});

type StripProps = { settings: DatesSettings; startDay: string; today?: string };

const Strip = ({ settings, startDay, today = TODAY }: StripProps) => {
  const [dates] = useState(() => datesCreator({ mondayStart: settings.mondayStart }));
  const [day, setDay] = useState(startDay);
  return (
    <DateSlider
      {...settings}
      dates={dates}
      day={day}
      setDay={setDay}
      today={today}
      width={320}
      isCompanyWorkDay={() => true}
    />
  );
};

/** The shown week, with the selected day in brackets. */
const readWeek = () => {
  const rows = [...document.querySelectorAll<HTMLElement>('[style*="left"]')];
  const shown = rows.find((row) => !row.inert) ?? expect.unreachable();
  return within(shown)
    .queryAllByRole('button')
    .map((day) => {
      const text = day.textContent.replace(' ', '');
      return day.getAttribute('aria-pressed') === 'true' ? `(${text})` : text;
    })
    .join(' ');
};

test.each([
  ['from Monday', {}, '2024-05-19', 'Mo13 Tu14 We15 Th16 Fr17 Sa18 (Su19)'],
  ['from Sunday', { mondayStart: false }, '2024-05-12', '(Su12) Mo13 Tu14 We15 Th16 Fr17 Sa18'],
  ['without the weekend', { rightHiddenDays: 2 }, TODAY, 'Mo13 Tu14 (We15) Th16 Fr17'],
  [
    'with a free day selected',
    { rightHiddenDays: 2 },
    '2024-05-18',
    'Mo13 Tu14 We15 Th16 Fr17 (Sa18)',
  ],
  [
    'from Sunday without it',
    { mondayStart: false, leftHiddenDays: 1, rightHiddenDays: 1 },
    TODAY,
    'Mo13 Tu14 (We15) Th16 Fr17',
  ],
])('a week %s', (_, settings, startDay, week) => {
  renderInKit(<Strip settings={{ ...WHOLE_WEEK, ...settings }} startDay={startDay} />);
  expect(readWeek()).toBe(week);
});

test('today stands in its week though its weekday is hidden, also when it has just begun', () => {
  const settings = { ...WHOLE_WEEK, rightHiddenDays: 2 };
  const { rerender } = renderInKit(
    <Strip settings={settings} startDay={TODAY} today="2024-05-18" />,
  );
  expect(readWeek()).toBe('Mo13 Tu14 (We15) Th16 Fr17 Sa18');
  rerender(<Strip settings={settings} startDay={TODAY} today="2024-05-20" />);
  expect(readWeek()).toBe('Mo13 Tu14 (We15) Th16 Fr17');
  expect(screen.getByText('Last week')).toBeTruthy();
});

test('a day is told by its month, today and the selected day as what they are', () => {
  renderInKit(<Strip settings={WHOLE_WEEK} startDay="2024-05-14" />);
  const find = (state: object) => screen.getByRole('button', { ...state });
  expect(find({ pressed: true })).toBe(find({ name: 'Tu 14 May' }));
  expect(find({ current: 'date' })).toBe(find({ name: 'We 15 May' }));
});

test('arrows show another week and select nothing; a day is selected where it stands', async () => {
  const { user } = renderInKit(<Strip settings={WHOLE_WEEK} startDay={TODAY} />);
  await user.click(screen.getByRole('button', { name: 'Next week' }));
  expect(readWeek()).toBe('Mo20 Tu21 We22 Th23 Fr24 Sa25 Su26');
  await user.click(screen.getByText('24'));
  expect(readWeek()).toBe('Mo20 Tu21 We22 Th23 (Fr24) Sa25 Su26');
  expect(screen.getByText('Next week')).toBeTruthy();
});
