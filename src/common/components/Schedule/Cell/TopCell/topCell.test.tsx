import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, it, test, vi } from 'vitest';
import { FETCH_TASKS_SUCCESS } from '@/common/actions/tasks/actionTypes';
import {
  makeHoliday,
  makeLoggedTime,
  makeMilestone,
  makeTask,
} from '@/common/dunavo/testing/records';
import type { AccountType } from '@/libs/constants/accounts';
import { datesCreator } from '@/libs/dates/datesCreator';
import { todayManager } from '@/libs/dates/todayManager';
import { featureFlags } from '@/libs/featureFlags/featureFlags';
import type { Project } from '@/libs/types/project';
import { NOW, renderInKit } from '@/ui/testing/renderInKit';
import { SampleWeekHeads } from '../../testing/SampleWeekHeads';
import type { GridActions } from '../../types/GridActions';

const TODAY = '2024-05-15';
const LOGGED_VIEW = { logTimeView: true };
const OWN_VIEW = { logTimeView: true, logMyTimeView: true };

let areFlagsOn = false;
beforeEach(() => {
  areFlagsOn = false;
  vi.spyOn(featureFlags, 'isFeatureEnabled').mockImplementation(() => areFlagsOn);
});

type Props = Partial<Parameters<typeof SampleWeekHeads>[0]>;

const renderHeads = (props: Props = {}) => {
  const actions = {
    showEditMilestoneModal: vi.fn<GridActions['showEditMilestoneModal']>(),
    onTimeRangeCellMouseDown: vi.fn<() => void>(),
    trackMouse: vi.fn<GridActions['trackMouse']>(),
    isItemEditable: () => false,
  };
  const { container } = renderInKit(<SampleWeekHeads date={TODAY} actions={actions} {...props} />);
  const days = [...container.querySelectorAll<HTMLElement>('[data-date-view-type]')];
  const [frame] = container.querySelectorAll<HTMLElement>('[data-tavroid^="top:"]');
  const read = ({ textContent }: Element) => textContent?.replaceAll('\u00a0', ' ');
  return { actions, container, days, frame: frame as HTMLElement, texts: days.map(read) };
};

const milestone = makeMilestone(1, { date: TODAY, end_date: TODAY, name: 'Launch' });
const project = { project_id: 1, project_name: 'Shop', color: '3451b2' } as Project;

const state = (account_type_id: AccountType, slices: Props['state'] = {}): Props['state'] => ({
  projects: { projects: { 1: project } },
  currentUser: { account_id: 1, account_type_id, account_tid: account_type_id },
  ...slices,
});

it('shows the visible days, each with its own marks', () => {
  const records = { holiday: [makeHoliday(1, '2024-05-13')], milestone: [milestone] };
  const { days, texts } = renderHeads({ hiddenDays: [1, 1], records });
  expect(texts).toEqual(['Mon 13', 'Tue 14', 'Wed 15', 'Thu 16', 'Fri 17']);
  const dots = days.map((day) => day.querySelectorAll('[style*="background-color"]').length);
  expect(dots).toEqual([1, 0, 1, 0, 0]);
  const marked = days.map((day) => day.getAttribute('data-is-today'));
  expect(marked).toEqual([null, null, 'true', null, null]);
});

test.each<[string, string, Props['hiddenDays'], string]>([
  ['one month', TODAY, [0, 0], '20MaySun'],
  ['two', '2024-05-31', [0, 0], '22May - JunSun'],
  ['two, but for its hidden days', '2024-05-31', [1, 1], '22MayMon'],
])('names the months of a week in %s', (_, date, hiddenDays, text) => {
  expect(renderHeads({ date, hiddenDays }).frame.textContent).toContain(text);
});

it('marks the new day once the old one is over', () => {
  const { container } = renderHeads();
  vi.useFakeTimers({ now: new Date('2024-05-16T00:00:03') });
  act(() => void todayManager.updateToday());
  const marked = container.querySelectorAll('[data-is-today]');
  expect([...marked].map(({ textContent }) => textContent)).toEqual(['Thu\u00a016']);
  vi.setSystemTime(NOW);
  act(() => void todayManager.updateToday());
});

it('leaves the labels of the week to the cycles, but keeps the time range', () => {
  areFlagsOn = true;
  const timeRange = [
    { time_range_id: 1, range_mode: 'custom', start_date: TODAY, end_date: '2024-05-16' },
  ];
  const { frame } = renderHeads({ areCyclesActive: true, records: { timeRange } });
  expect(frame.textContent).toMatch(/^Sun/);
  expect(frame.querySelector('.time-range-box')).not.toBeNull();
});

const lockLoggedTime = {
  config: {
    active: 1 as const,
    interval: 1,
    frequency: 'week',
    calendar: [
      { triggerDate: '2024-05-14T00:00:00Z', endDate: '2024-05-13' },
      { triggerDate: '2024-05-21T00:00:00Z', endDate: '2024-05-16' },
    ],
  },
};

test.each([
  ['a narrow day has the lock in place of its number', 27, LOGGED_VIEW, '12,,14,15,,17,18', 2],
  ['a wider one beside it', 90, LOGGED_VIEW, 'Sun 12,Mon 13,Tue 14,Wed 15,Thu 16,Fri 17,Sat 18', 2],
  ['the plan has none', 27, {}, '12,13,14,15,16,17,18', 0],
])('%s', (_, dayWidth, view, days, locks) => {
  const { texts, container } = renderHeads({ dayWidth, view, state: state(1, { lockLoggedTime }) });
  expect(texts.join()).toBe(days);
  expect(container.querySelectorAll('svg')).toHaveLength(locks);
});

const loggedTime = [
  makeLoggedTime('a', { date: TODAY, hours: 7 }),
  makeLoggedTime('b', { date: TODAY, hours: 0.5 }),
];

test.each([
  ['as clock times', {}, '00:00', '07:30'],
  ['as decimals', { duration_display_format: { value: 0 } }, '0h', '7.5h'],
])('sums up one’s own days %s', (_, prefs, none, some) => {
  const { texts, container } = renderHeads({
    dayWidth: 140,
    view: OWN_VIEW,
    records: { loggedTime },
    state: { currentUser: { prefs } } as Props['state'],
  });
  expect(texts.slice(2, 4)).toEqual([`Tue 14${none}`, `Wed 15${some}`]);
  expect(container.querySelectorAll('[data-has-loggedtime="true"] svg')).toHaveLength(1);
});

it('counts only what the filters find', () => {
  const { texts } = renderHeads({
    view: OWN_VIEW,
    records: { loggedTime },
    state: { search: { filters: [{ type: 'task', val: 'Sketches' }] } } as Props['state'],
  });
  expect(texts[3]).toBe('Wed 1500:00');
});

it('doesn’t draw the days anew for each week of tasks that loads', () => {
  const dates = datesCreator();
  const drawDay = vi.spyOn(dates, 'extractDay');
  renderHeads({ view: { dates } });
  expect(drawDay).toHaveBeenCalledTimes(7);
  const items = [makeTask('1')];
  act(() => void globalThis.reduxStoreDispatch?.({ type: FETCH_TASKS_SUCCESS, items }));
  expect(drawDay).toHaveBeenCalledTimes(7);
});

test.each([
  ['its least width', 140, '980px'],
  ['any other', 150, '1200px'],
])('one’s own week at %s is as wide as fits', (_, dayWidth, width) => {
  const { frame } = renderHeads({ dayWidth, view: { ...OWN_VIEW, availableWidth: 1200 } });
  expect(frame.style.width).toBe(width);
});

test.each([
  ['an admin', 2, {}, 1],
  ['a member', 4, {}, 0],
  ['an admin in the own time', 2, OWN_VIEW, 0],
])('a click on the dots asks for a milestone: %s', (_, accountType, view, calls) => {
  const { actions, days } = renderHeads({
    view,
    records: { milestone: [milestone] },
    state: state(accountType),
  });
  fireEvent.click(days[3]?.querySelector('[style*="background-color"]') as Element);
  expect(actions.showEditMilestoneModal).toHaveBeenCalledTimes(calls);
  if (calls) {
    expect(actions.showEditMilestoneModal).toHaveBeenCalledWith(
      { name: '', date: TODAY, end_date: TODAY },
      { allowProjectSelection: true, allowPhaseSelection: true, event: expect.anything() },
    );
  }
});

it('begins a time range with the main button alone, and not in the own time', () => {
  const { actions, frame } = renderHeads();
  fireEvent.mouseDown(frame, { button: 2 });
  fireEvent.mouseDown(frame.appendChild(document.createElement('button')));
  expect(actions.onTimeRangeCellMouseDown).not.toHaveBeenCalled();
  fireEvent.mouseDown(frame);
  expect(actions.onTimeRangeCellMouseDown).toHaveBeenCalledExactlyOnceWith();

  const own = renderHeads({ view: OWN_VIEW });
  fireEvent.mouseDown(own.frame);
  fireEvent.mouseMove(own.frame);
  expect(own.actions.onTimeRangeCellMouseDown).not.toHaveBeenCalled();
  expect(own.actions.trackMouse).not.toHaveBeenCalled();
});

it('keeps what happens in the tooltip of a day from the head', async () => {
  vi.useFakeTimers({ now: NOW });
  const holiday = [makeHoliday(1, TODAY)];
  const { actions, days } = renderHeads({ records: { holiday }, state: state(1) });
  const dots = days[3]?.querySelector('[style*="background-color"]') as Element;
  fireEvent.pointerMove(dots, { pointerType: 'mouse' });
  await act(() => vi.advanceTimersByTimeAsync(250));
  const [entry] = screen.getAllByText('Holiday 1');
  fireEvent.mouseDown(entry as Element);
  fireEvent.click(entry as Element);
  expect(actions.onTimeRangeCellMouseDown).not.toHaveBeenCalled();
  expect(actions.showEditMilestoneModal).not.toHaveBeenCalled();
});
