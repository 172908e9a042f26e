/*
 * Checks how a day's highlights and locks are drawn: the layout of the dots, their colours, the
 * tooltip's rows and the lock icons. One list of four highlights, two milestones and two kinds of
 * holiday, feeds both the dots and the tooltip. The tooltip is tried as a component and as a plain
 * function call, since it has to work both ways.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { renderToStaticMarkup } from 'react-dom/server';
import { expect, it, test, vi } from 'vitest';
import { AccountType } from '@/libs/constants/accounts';
import { getDotsLayout } from '@/ui/deprecated/DayMarkers/getDotsLayout';
import type { Highlight } from '@/ui/deprecated/DayMarkers/highlight';
import { renderInKit } from '@/ui/testing/renderInKit';
import DayDots from './DayDots';
import DayTooltip from './DayTooltip';
import LockIndicator from './LockIndicator';

// Each row names just the values it is about. Eight dots still fit at 180.5 but only seven at 180,
// so the limit lies between these widths.
test.each([
  [
    { dayWidth: 245, count: 20 },
    { dots: 12, spacing: 8, dotSize: 8 },
  ],
  [{ dayWidth: 180.5, count: 8 }, { dots: 8 }],
  [
    { dayWidth: 180, count: 8 },
    { dots: 7, spacing: 8 },
  ],
  [
    { dayWidth: 90, count: 3 },
    { spacing: 7, width: 37 },
  ],
  [
    { dayWidth: 27, count: 6 },
    { dots: 3, spacing: 5, dotSize: 5, width: 25 },
  ],
  [
    { dayWidth: 27, count: 1 },
    { offset: 10, spacing: 8, width: 28 },
  ],
  [
    { dayWidth: 245, count: 2, large: true },
    { dotSize: 12, spacing: 12 },
  ],
  [
    { dayWidth: 50, count: 2, reportsView: true },
    { offset: 17, spacing: 8, width: 50 },
  ],
])('the dots of %j', (options, layout) => {
  expect(getDotsLayout(options)).toMatchObject(layout);
});

/**
 * Opening has no project_name, so its project must be looked up, whereas Launch brings its own.
 */
const OPENING = { milestone_id: 1, name: 'Opening', project_id: 3, phase_id: 7, color: 'aaaaaa' };
const HIGHLIGHTS: Highlight[] = [
  OPENING,
  { milestone_id: 2, name: 'Launch', project_id: 4, project_name: 'Ticket shop' },
  { holiday_id: 5, name: 'Summer party', color: 'bbbbbb' },
  { region_holiday_id: 6, timeoff_notes: 'Midsummer Day' },
];

// The phase's colour beats the project's, which beats the milestone's own aaaaaa; a phase whose
// colour is null is passed over.
it.each([
  ['its phase', { 3: { color: '333333' } }, { 7: { color: '777777' } }, '#777777'],
  ['its project', { 3: { color: '333333' } }, { 7: { color: null } }, '#333333'],
  ['its own', {}, {}, '#aaaaaa'],
])('a milestone has the colour of %s', (_, projects, phases, color) => {
  const { container } = renderInKit(
    <DayDots highlights={HIGHLIGHTS} dayWidth={245} projects={projects} phases={phases} />,
  );
  const dots = [...container.querySelectorAll('span')].map((dot) => dot.style.backgroundColor);
  // Dots keep the order of the highlights. Launch and Midsummer Day have no colour from anywhere,
  // so they get the grey #9B9B9B.
  expect(dots).toEqual([color, '#9B9B9B', '#bbbbbb', '#9B9B9B']);
});

it('tells a chart of all highlights, without more than these', () => {
  const page = document.createElement('div');
  page.innerHTML = renderToStaticMarkup(<DayTooltip highlights={HIGHLIGHTS} />);
  const rows = [...page.querySelectorAll('li')].map(({ textContent }) => textContent);
  // Opening's row is skipped, as without projects it has no project name to show.
  expect(rows.slice(1)).toEqual(['Launch / Ticket shop', 'Summer party', 'Midsummer Day']);
  expect(page.querySelector('button')).toBeNull();
  expect(DayTooltip({ highlights: [] })).toBeNull();
});

it('opens a milestone for those who may edit it, and lets no press through', async () => {
  const onMilestoneClick = vi.fn();
  const closeTooltip = vi.fn();
  const onGridEvent = vi.fn();
  const renderFor = async (account_tid: AccountType) => {
    // The surrounding element stands for the grid and would record a press or click that gets out
    // of the tooltip.
    const rendered = renderInKit(
      // biome-ignore lint/a11y/noStaticElementInteractions lint/a11y/useKeyWithClickEvents: it listens only
      <div onMouseDown={onGridEvent} onClick={onGridEvent}>
        {DayTooltip({
          highlights: HIGHLIGHTS,
          projects: { 3: { project_name: 'Audio guide' } },
          user: { account_tid, account_id: 1 },
          onMilestoneClick,
          closeTooltip,
        })}
      </div>,
    );
    // The milestones' colours are calculated.
    await act(async () => {});
    return rendered;
  };

  const { unmount } = await renderFor(AccountType.Member);
  // Launch belongs to project 4, which isn't among the given projects.
  expect(screen.queryByText(/Launch/)).toBeNull();
  fireEvent.mouseDown(screen.getByText('Opening / Audio guide'));
  expect(screen.queryByRole('button')).toBeNull();
  unmount();

  await renderFor(AccountType.Admin);
  const row = screen.getByRole('button', { name: 'Opening / Audio guide' });
  fireEvent.mouseDown(row);
  fireEvent.click(row);
  expect(closeTooltip).toHaveBeenCalledOnce();
  expect(onMilestoneClick.mock.calls).toEqual([[OPENING, { allowPhaseSelection: true }]]);
  // Covers the member's press on the plain row too, since both renderings share onGridEvent.
  expect(onGridEvent).not.toHaveBeenCalled();
});

// The time 23:30 doesn't matter, and a day that is both the last locked and the next one shows
// closed.
test.each([
  ['the last locked day', { lockPeriodLatest: '2024-05-12T23:30:00' }, 'closed'],
  ['the next one', { lockPeriodNext: '2024-05-12' }, 'open'],
  ['both', { lockPeriodLatest: '2024-05-12', lockPeriodNext: '2024-05-12' }, 'closed'],
  ['neither', { lockPeriodLatest: '2024-05-11', lockPeriodNext: null }, '12'],
])('a day that is %s', (_, boundaries, shown) => {
  const { container } = renderInKit(
    <LockIndicator
      currentDate="2024-05-12"
      color="#123456"
      alternateRendering="12"
      {...boundaries}
    />,
  );
  // The closed lock is known by a part stroked in the given colour; without an icon the alternate
  // text is read.
  const getLock = () => (container.querySelector('[stroke="#123456"]') ? 'closed' : 'open');
  expect(container.querySelector('svg') ? getLock() : container.textContent).toBe(shown);
});
