import { act, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import type { Timeframe } from '@/common/api3/timeframes';
import { parseTavroDate } from '@/libs/dates/dateText';
import { FeatureFlag } from '@/libs/featureFlags/FeatureFlag';
import { featureFlags } from '@/libs/featureFlags/featureFlags';
import type { DateText } from '@/libs/types/dateText';
import { renderInKit } from '@/ui/testing/renderInKit';
import { SampleGrid } from '../testing/SampleGrid';
import { CycleVariant } from './CycleConfig';
import { Cycle } from './CycleList';
import { CycleMonthIndicators } from './CycleMonthIndicators';
// The grid loads it late: on a busy machine later than a test waits.
import './Cycles';

const DAY_WIDTH = 27;

const makeCycle = (name: string, start: string, end: string): Timeframe => ({
  id: name.length,
  name,
  startDate: parseTavroDate(start),
  endDate: parseTavroDate(end),
});

const renderGrid = async (cycles?: Timeframe[], isOn = true, firstDay?: DateText) => {
  vi.spyOn(featureFlags, 'isFeatureEnabled').mockImplementation(
    (flag) => isOn && flag === FeatureFlag.LinearIntegration,
  );
  await act(async () =>
    renderInKit(<SampleGrid numPeople={1} {...{ dayWidth: DAY_WIDTH, cycles, firstDay }} />),
  );
};

test('the band stands above the weeks of a company that shows its cycles', async () => {
  await renderGrid([
    makeCycle('Spring', '2024-05-06', '2024-05-19'),
    makeCycle('One week', '2024-05-23', '2024-05-28'),
  ]);
  expect(await screen.findByText('May 2024')).toBeDefined();
  expect(screen.getAllByText('Jan')).not.toHaveLength(0);

  const title = screen.getByText('Spring');
  const box = title.closest<HTMLElement>('[style*="width: 378px"]');
  const spacer = box?.nextElementSibling as HTMLElement;
  expect(spacer.style.minWidth).toBe(`${3 * DAY_WIDTH}px`);
  // Six days have no room for a name.
  expect(screen.queryByText('One week')).toBeNull();
  expect(document.querySelectorAll('[data-end-of-cycle]')).toHaveLength(2);
});

test('without cycles there are still the months, first that of the days in sight', async () => {
  await renderGrid([], true, '2024-02-28');
  expect(await screen.findByText('Feb 2024')).toBeDefined();
  expect(screen.getAllByText('Jan')).not.toHaveLength(0);
});

test.each([
  ['the company has none', undefined, true],
  ['they are switched off', [], false],
])('there is no band while %s', async (_reason, cycles, isOn) => {
  await renderGrid(cycles, isOn);
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
  expect(screen.queryByText('May 2024')).toBeNull();
});

test.each([
  [0, -2, 0],
  [1, -1, 1],
  [2, 0, 2],
  [7, 5, 7],
])('a cycle of %i days is as wide as they are', (totalDays, spanDays, width) => {
  const days = { dayWidth: 1, totalDays, spanDays };
  const { container } = renderInKit(<Cycle {...days} cycleId={1} variant={CycleVariant.Current} />);
  const pieces = [...(container.firstElementChild?.children ?? [])] as HTMLElement[];
  const widths = pieces.map(({ style }) => Number.parseInt(style.width, 10));
  expect(widths.reduce((sum, each) => sum + each, 0)).toBe(width);
});

test('a month’s label stands on its first day', () => {
  const range = { startDate: '2024-05-22', endDate: '2024-06-20' };
  renderInKit(<CycleMonthIndicators dayWidth={DAY_WIDTH} {...range} />);
  expect(screen.getByText('Jun').style).toMatchObject({ left: '269px', width: '31px' });
});
