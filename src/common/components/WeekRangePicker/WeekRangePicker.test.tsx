/*
 * Opens the picker on the week of Wednesday 15 May 2024, or a number of weeks from it, and checks
 * its wording and the dates it reports. Weeks start on Sunday here, so the dates reported are
 * Sundays.
 */
import { fireEvent, screen } from '@testing-library/react';
import { addWeeks } from 'date-fns';
import { expect, test, vi } from 'vitest';
import { NOW, renderInKit } from '@/ui/testing/renderInKit';
import WeekRangePicker from '.';

const may = (day: number) => new Date(2024, 4, day);

/**
 * The date and the week number move together: 2 weeks away means 29 May and week 202, against a
 * current week of 200.
 */
const open = (weeksAway = 0) => {
  const handleSelect = vi.fn();
  const { user } = renderInKit(
    <WeekRangePicker
      value={addWeeks(may(15), weeksAway)}
      handleSelect={handleSelect}
      firstOfWeek={0}
      suvWeek={200 + weeksAway}
      currentWeek={200}
      today={NOW}
    />,
  );
  const press = (name: string) => user.click(screen.getAllByRole('button', { name })[0] as Element);
  const trigger = document.querySelector('[aria-haspopup="dialog"]') as HTMLElement;
  return { user, handleSelect, press, trigger };
};

const isOpen = () => !!screen.queryByRole('grid');

// Weeks next to the current one have words, others show their dates. Years appear in the last two
// rows, where the week reaches into another year or lies in one.
test.each([
  [0, 'This week'],
  [1, 'Next week'],
  [-1, 'Last week'],
  [2, '26 May - 01 Jun'],
  [33, '29 Dec 2024 - 04 Jan 2025'],
  [-52, '14 May - 20 May 2023'],
])('%i weeks away reads "%s"', (weeksAway, text) => {
  const { trigger } = open(weeksAway);
  expect(trigger.textContent).toBe(text);
  expect(screen.getByRole<HTMLButtonElement>('button', { name: 'Today' }).disabled).toBe(
    !weeksAway,
  );
});

test('"Custom" is offered for a week without a preset, and the presets lead to theirs', async () => {
  const { user, trigger, press, handleSelect } = open(2);
  await user.click(trigger);
  await press('Custom');
  const options = screen.getAllByRole('option').map(({ textContent }) => textContent);
  expect(options).toEqual(['Last week', 'This week', 'Next week', 'Custom']);
  await user.click(screen.getByRole('option', { name: 'Custom' }));
  // "Custom" has no start date, so choosing it reports nothing and leaves the panel open.
  expect(handleSelect).not.toHaveBeenCalled();
  expect(isOpen()).toBe(true);
  await press('Custom');
  await user.click(screen.getByRole('option', { name: 'Next week' }));
  expect(handleSelect.mock.calls).toEqual([[may(19)]]);
  expect(isOpen()).toBe(false);
});

test('arrows step from the week on show, whatever day the pointer was on', async () => {
  const { user, trigger, press, handleSelect } = open();
  await user.click(trigger);
  // Pointing at 22 May highlights the week of 19 May, which the arrows must ignore.
  fireEvent.mouseEnter(screen.getByText('22').closest('td') as Element);
  fireEvent.blur(window);
  expect(isOpen()).toBe(false);
  await press('Next week');
  await press('Previous week');
  // The value stays the same between the presses, so both count from 12 May: one week on is 19
  // May, one back is 5 May.
  expect(handleSelect.mock.calls).toEqual([[may(19)], [may(5)]]);
});

test('a press on a day chooses its week', async () => {
  const { user, trigger, handleSelect } = open();
  await user.click(trigger);
  // 24 May is a Friday in the week that starts on 19 May.
  await user.click(screen.getByText('24'));
  expect(handleSelect.mock.calls).toEqual([[may(19)]]);
  expect(isOpen()).toBe(false);
});
