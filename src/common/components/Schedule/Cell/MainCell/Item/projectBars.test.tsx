import { act, fireEvent } from '@testing-library/react';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import { beforeEach, expect, test, vi } from 'vitest';
import { initializeTestConfig } from '@/common/lib/request/testing/initializeTestConfig';
import { createCompanyStore } from '@/common/store/testing/createCompanyStore';
import { AccountType } from '@/libs/constants/accounts';
import { BudgetType } from '@/libs/constants/budgets';
import { renderInKit } from '@/ui/testing/renderInKit';
import {
  getBarRecords,
  loadBarColors,
  makeMilestoneItem,
  makePhaseItem,
} from '../../../testing/barItems';
import { itemActions } from '../../../testing/entityItems';
import type { DragItemRecord, ScheduleActions } from '../../../types/ScheduleActions';
import type { MilestoneItemProps, PhaseItemProps } from '../ItemProps';
import MilestoneItem, { getTooltipContent as getMilestoneTooltip } from './MilestoneItem';
import PhaseItem, { getBudgetInfo, getTooltipContent as getPhaseTooltip } from './PhaseItem';

initializeTestConfig();
loadBarColors();

const store = createCompanyStore('Olivia');
const reduxData = getBarRecords(store.getState());

type Item = MilestoneItemProps['item'] | PhaseItemProps['item'];
type Changes = Partial<Omit<PhaseItemProps, 'item' | 'actions'>> & {
  actions?: Partial<ScheduleActions>;
};

const renderBar = (item: Item, { actions: answers, ...changes }: Changes = {}) => {
  const setDragItem = vi.fn<(dragItem?: DragItemRecord | null) => void>();
  const onItemResizeStart = vi.fn();
  const pressCell = vi.fn();
  const actions = { ...itemActions, setDragItem, onItemResizeStart, ...answers };
  const props = { dayWidth: 90, hourHeight: 16, actions, ...changes } as Omit<
    PhaseItemProps,
    'item'
  >;
  const { container } = renderInKit(
    <Provider store={store}>
      {/* biome-ignore lint/a11y/noStaticElementInteractions: stands for the cell */}
      <div onMouseDown={pressCell}>
        {item.type === 'phase' ? (
          <PhaseItem {...props} item={item} />
        ) : (
          <MilestoneItem {...props} item={item} reduxData={reduxData} />
        )}
      </div>
    </Provider>,
  );
  const bar = container.querySelector<HTMLElement>('.ItemWrapper');
  return { bar: bar as HTMLElement, setDragItem, onItemResizeStart, pressCell };
};

const getText = (element?: unknown) =>
  renderInKit(<Provider store={store}>{element as ReactElement}</Provider>).container.textContent;

const getPictureText = ({ setDragItem }: ReturnType<typeof renderBar>) =>
  getText(setDragItem.mock.lastCall?.[0]?.element);

test.each([
  [makeMilestoneItem({}, { x: 2 }), 16, { left: 184, top: 30, width: 263, height: 20 }],
  [makeMilestoneItem({}, { x: 2 }), 8, { left: 184, top: 25, width: 263, height: 15 }],
  [makePhaseItem({}, { y: 1 }), 16, { left: 4, top: 58, width: 443, height: 20 }],
  [makePhaseItem({}, { y: 1 }), 8, { left: 4, top: 48, width: 443, height: 15 }],
])('a bar lies in its lane: %#', (item, hourHeight, box) => {
  const { style } = renderBar(item, { hourHeight }).bar;
  expect(style).toMatchObject(
    Object.fromEntries(Object.entries(box).map(([side, size]) => [side, `${size}px`])),
  );
});

test('later weeks draw nothing, and neither does a bar of an unknown project', () => {
  for (const item of [
    makeMilestoneItem({}, { isStart: false }),
    makePhaseItem({}, { isStart: false }),
    makeMilestoneItem({ project_id: 999 }),
    makePhaseItem({ project_id: 999 }),
  ]) {
    expect(renderBar(item).bar).toBeNull();
  }
});

test.each([
  ['milestone of a day', makeMilestoneItem({ visibleLength: 1 }), '', ''],
  [
    'milestone of two days',
    makeMilestoneItem({ visibleLength: 2 }),
    'First templates',
    'First templates',
  ],
  ['phase of a day', makePhaseItem({ visibleLength: 1, length: 1 }), '', ''],
  [
    'phase whose second day is hidden',
    makePhaseItem({ visibleLength: 1, length: 2 }),
    'Design',
    '',
  ],
  ['archived phase', makePhaseItem({ active: false }), 'Design (Archived)', 'Design'],
])('in the month view, a %s says so much', (_, item, title, pictureTitle) => {
  const rendered = renderBar(item, { dayWidth: 27 });
  expect(rendered.bar.textContent).toBe(title);
  fireEvent.mouseDown(rendered.bar);
  expect(getPictureText(rendered)).toBe(pictureTitle);
});

test.each([
  ['milestone', makeMilestoneItem(), 2],
  ['phase', makePhaseItem(), 1],
])('a press on a %s picks it up and stays off the cell', (_, item, numDrags) => {
  const { bar, setDragItem, pressCell } = renderBar(item);
  vi.spyOn(bar, 'getBoundingClientRect').mockReturnValue(new DOMRect(40, 50, 263, 20));
  const point = { clientX: 45, clientY: 55 };
  fireEvent.mouseDown(bar, { ...point, button: 2 });
  fireEvent.mouseDown(bar, point);
  fireEvent.mouseDown(bar, { ...point, shiftKey: true });
  expect(setDragItem).toHaveBeenCalledTimes(numDrags);
  expect(setDragItem).toHaveBeenLastCalledWith({
    ...{ item, element: expect.anything(), offsetX: 40, offsetY: 50, ...point },
  });
  expect(pressCell).not.toHaveBeenCalled();
});

test('only those who may edit it can make a bar longer', () => {
  const item = makeMilestoneItem();
  const { bar, onItemResizeStart, setDragItem } = renderBar(item);
  const [left, , right] = bar.children;
  if (!left || !right) throw new Error('The handles are missing');
  fireEvent.mouseDown(left, { button: 2 });
  fireEvent.mouseDown(left);
  fireEvent.mouseDown(right);
  expect(onItemResizeStart.mock.calls).toEqual([
    [item, 'L'],
    [item, 'R'],
  ]);
  expect(setDragItem).not.toHaveBeenCalled();
  const locked = renderBar(item, { actions: { isItemEditable: () => false } });
  expect(locked.bar.children).toHaveLength(1);
});

test.each([
  ['milestone', makeMilestoneItem(), 16, '32px'],
  ['milestone among low rows', makeMilestoneItem(), 8, '25px'],
  ['phase', makePhaseItem(), 16, '30px'],
  ['phase among low rows', makePhaseItem(), 8, '22.5px'],
])('the title of a %s that begins out of sight stands at the edge', (_, item, hourHeight, top) => {
  vi.useFakeTimers();
  const rowGroup = document.createElement('div');
  rowGroup.innerHTML = '<i class="pin-target"></i><i></i>';
  const scrollWrapper = document.createElement('div');
  const { bar } = renderBar(item, {
    hourHeight,
    wrapperRef: { current: rowGroup.lastElementChild as HTMLElement },
    scrollWrapperRef: { current: scrollWrapper },
  });
  const name = bar.textContent;
  const scrollTo = (left: number) =>
    act(() => {
      scrollWrapper.scrollLeft = left;
      scrollWrapper.dispatchEvent(new Event('scroll'));
    });

  scrollTo(50);
  expect(bar.textContent).toBe('');
  const title = rowGroup.querySelector<HTMLElement>('.pin-target > [data-pinned="true"]');
  expect(title?.textContent).toBe(name);
  expect(title?.style.getPropertyValue('--textPinnedTopVar')).toBe(top);
  scrollTo(0);
  expect(bar.textContent).toBe(name);
  vi.useRealTimers();
});

const admin = { account_tid: AccountType.Admin, account_id: 1 };
const member = { account_tid: AccountType.Member, account_id: 2 };
const { TotalHours, TotalFee, HourlyFee, Disabled } = BudgetType;

beforeEach(() => {
  vi.useRealTimers();
});

test.each([
  ['hours left', TotalHours, 12, member, { overBudget: false, text: '12h remaining' }],
  ['too many hours', TotalHours, -12, member, { overBudget: true, text: '12h over' }],
  ['a localised text', TotalHours, '-1,200.5', admin, { overBudget: true, text: '1,200.5h over' }],
  ['a fee for an admin', TotalFee, -50, admin, { overBudget: true }],
  ['a fee for a member', TotalFee, -50, member, { overBudget: true, text: undefined }],
  ['an hourly fee', HourlyFee, -50, member, { overBudget: false, text: 'Hourly fee' }],
  ['no budget', Disabled, -50, admin, { overBudget: false, text: undefined }],
  ['nothing left', TotalHours, 0, admin, undefined],
  ['nothing known', TotalHours, null, admin, undefined],
])('the budget part for %s', (_, budget_type, budget_remaining, user, info) => {
  const usage = { budget_total: 100, budget_remaining };
  const shown = getBudgetInfo({ budget_type }, usage, user);
  if (info) expect(shown).toMatchObject(info);
  else expect(shown).toBeUndefined();
});

test('tooltips tell the days in words', () => {
  expect(getText(getMilestoneTooltip(makeMilestoneItem()))).toBe(
    'Milestone: 05 Mar 2024 - 07 Mar 2024First templates',
  );
  const day = { end_date: '2024-03-05' };
  expect(getText(getMilestoneTooltip(makeMilestoneItem(day)))).toBe(
    'Milestone: 05 Mar 2024First templates',
  );
  const phase = makePhaseItem({ ...day, start_date: '2024-03-05' });
  const usage = { budget_total: 100, budget_remaining: -3 };
  expect(getText(getPhaseTooltip(phase, { budget_type: TotalHours }, usage, admin))).toBe(
    'Phase: 05 Mar 2024 - 05 Mar 2024Design(3h over)',
  );
});
