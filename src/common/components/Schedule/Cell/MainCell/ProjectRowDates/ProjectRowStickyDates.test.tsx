/*
 * Checks which edge labels a project gets for a fixed view, what they say and where their arrows
 * lead. Each case clicks the arrows it finds, and a label that isn't drawn leaves no key in the
 * result.
 */
import { screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { renderInKit } from '@/ui/testing/renderInKit';
import { ProjectRowStickyDates } from './ProjectRowStickyDates';

/**
 * The view runs from 13 to 26 May, and the margins lie one day inside it. A project ending on 13
 * May is thus named as a range, yet its arrow still leads to its start.
 */
const view = {
  firstVisibleDate: '2024-05-13',
  firstVisibleDateWithMargin: '2024-05-14',
  lastVisibleDateWithMargin: '2024-05-25',
  lastVisibleDate: '2024-05-26',
  hourHeight: 16,
};

/** By the end of the project that the label names: its text, and where its arrow leads. */
type Labels = { start?: string; end?: string };

test.each<[string, string, string | null, Labels]>([
  ['in view', '2024-05-14', '2024-05-25', {}],
  [
    'past both edges',
    '2024-04-01',
    '2024-06-10',
    { start: '1 Apr: 2024-04-01', end: '10 Jun: 2024-06-10' },
  ],
  ['from the first day in view', '2024-05-13', '2024-05-20', { start: '13 May: 2024-05-13' }],
  ['before the view', '2024-04-01', '2024-04-12', { start: '1 Apr - 12 Apr: 2024-04-12' }],
  ['just at its left edge', '2024-04-01', '2024-05-13', { start: '1 Apr - 13 May: 2024-04-01' }],
  ['after the view', '2024-06-03', '2024-06-10', { end: '3 Jun - 10 Jun: 2024-06-03' }],
  ['without an end', '2024-04-01', null, {}],
])('the labels of a project %s', async (_name, startDate, endDate, expected) => {
  const scrollToDate = vi.fn();
  const { user } = renderInKit(
    <ProjectRowStickyDates {...{ ...view, startDate, endDate, scrollToDate }} />,
  );
  const labels: Labels = {};
  for (const end of ['start', 'end'] as const) {
    const arrow = screen.queryByRole('button', { name: `Go to project ${end}` });
    if (!arrow) continue;
    await user.click(arrow);
    // The last call is an array with one date, which the template turns into that date.
    labels[end] = `${arrow.parentElement?.textContent}: ${scrollToDate.mock.lastCall}`;
  }
  expect(labels).toEqual(expected);
});
