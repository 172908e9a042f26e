import { act, fireEvent, screen } from '@testing-library/react';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import { beforeEach, expect, it, vi } from 'vitest';
import { initializeTestConfig } from '@/common/lib/request/testing/initializeTestConfig';
import { createCompanyStore } from '@/common/store/testing/createCompanyStore';
import type { TaskEditMode } from '@/libs/constants/tasks';
import { TaskStatusEnum } from '@/libs/types/taskStatus';
import { renderInKit } from '@/ui/testing/renderInKit';
import {
  itemActions,
  itemRecords,
  loadItemColors,
  makeTaskItem,
  makeTimeoffItem,
  personRow,
} from '../../../testing/entityItems';
import { useVisibleTasks, VisibleTasksContextProvider } from '../../../util/VisibleTasksContext';
import type { TaskOrTimeoffItem } from './BoxEntityItem';
import EntityItem from './EntityItem';
import { bottomResize, leftResize, rightResize } from './item.css';

initializeTestConfig();
loadItemColors();

const store = createCompanyStore('Ines');
const VisibleTasks = () => <output>{Object.keys(useVisibleTasks()).join()}</output>;

type Changes = Partial<Parameters<typeof EntityItem>[0]>;

const makeElement = (item: TaskOrTimeoffItem, changes: Changes = {}): ReactElement => (
  <EntityItem
    item={item}
    row={personRow}
    dayWidth={90}
    hourHeight={64}
    actions={itemActions}
    reduxData={itemRecords}
    {...changes}
  />
);

const renderItem = (item: TaskOrTimeoffItem, changes?: Changes) => {
  const pressCell = vi.fn();
  const inCell = (element: ReactElement) => (
    <Provider store={store}>
      <VisibleTasksContextProvider>
        {/* biome-ignore lint/a11y/noStaticElementInteractions: stands for the cell */}
        <div onMouseDown={pressCell}>{element}</div>
        <VisibleTasks />
      </VisibleTasksContextProvider>
    </Provider>
  );
  const { container, rerender } = renderInKit(inCell(makeElement(item, changes)));
  const find = (classes: string) => container.getElementsByClassName(classes)[0] as HTMLElement;
  return {
    pressCell,
    find,
    layer: container.querySelector<HTMLElement>('[data-tavroid]'),
    handles: Object.entries({ L: leftResize, R: rightResize, B: bottomResize })
      .flatMap(([side, classes]) => (find(classes) ? side : []))
      .join(''),
    redraw: (next: Changes) => rerender(inCell(makeElement(item, { ...changes, ...next }))),
  };
};

beforeEach(() => {
  vi.useFakeTimers();
});

const wait = (duration: number) => act(() => vi.advanceTimersByTime(duration));

it.each<[string, string, TaskOrTimeoffItem, Changes?]>([
  ['a task', 'LRB', makeTaskItem()],
  ['the middle of a long task', 'B', makeTaskItem({}, { isStart: false, isEnd: false })],
  ['hours off', 'LRB', makeTimeoffItem()],
  ['a day off', 'LR', makeTimeoffItem({ full_day: 1 })],
  [
    'any item while some are selected',
    '',
    makeTaskItem(),
    { actions: { ...itemActions, hideResize: () => true } },
  ],
  [
    'what the user may not edit',
    '',
    makeTaskItem(),
    { actions: { ...itemActions, isItemEditable: () => false } },
  ],
  ['what is filtered out', '', makeTaskItem(), { reduxData: { ...itemRecords, filters: [{}] } }],
])('gives %s the handles "%s"', (_, handles, item, changes) => {
  expect(renderItem(item, changes).handles).toBe(handles);
});

it('begins to resize with the main button alone, and never presses the cell', () => {
  const onItemResizeStart = vi.fn();
  const item = makeTaskItem();
  const actions = { ...itemActions, onItemResizeStart };
  const { find, pressCell } = renderItem(item, { actions });
  expect(fireEvent.mouseDown(find(leftResize), { button: 2 })).toBe(false);
  expect(onItemResizeStart).not.toHaveBeenCalled();
  fireEvent.mouseDown(find(bottomResize));
  expect(onItemResizeStart).toHaveBeenCalledExactlyOnceWith(item, 'B');
  expect(pressCell).not.toHaveBeenCalled();
});

it.each<[string, boolean, Changes]>([
  ['outside the plan of projects', false, {}],
  ['in that plan', true, { isProjectPlanView: true }],
  [
    'that is filtered out',
    false,
    { isProjectPlanView: true, reduxData: { ...itemRecords, filters: [{}] } },
  ],
])('treats a draft %s as drawn: %s', (_, isDrawn, changes) => {
  const { layer } = renderItem(makeTaskItem({ status: TaskStatusEnum.Draft }), changes);
  expect(layer !== null).toBe(isDrawn);
});

it.each<[TaskEditMode, number]>([
  ['addEdit', 1],
  ['complete', 0],
  ['delete', 0],
])('in mode %s, a double click on another project’s task counts as %i', (actionMode, calls) => {
  const onItemClick = vi.fn();
  const row = { ...personRow, projectId: 2 };
  const actions = { ...itemActions, actionMode, onItemClick };
  const ghost = renderItem(makeTaskItem(), { row, actions }).layer as HTMLElement;
  fireEvent.click(ghost, { detail: 1 });
  fireEvent.click(ghost, { detail: 2 });
  expect(onItemClick).toHaveBeenCalledTimes(calls);
});

it('counts as visible only what the user may see', () => {
  renderItem(makeTaskItem({ task_id: 'seen' }));
  renderItem(makeTaskItem({ task_id: 'draft', status: TaskStatusEnum.Draft }));
  renderItem(makeTimeoffItem());
  wait(300);
  expect(screen.getAllByRole('status').map((each) => each.textContent)).toEqual(['seen', '', '']);
});

it('lays a day off below the cards of its day', () => {
  expect(renderItem(makeTimeoffItem({ full_day: 1 })).layer?.style.zIndex).toBe('2');
  expect(renderItem(makeTimeoffItem()).layer?.style.zIndex).toBe('');
});

const source = makeTaskItem({ task_id: 'source' });
const linking = { ...itemActions, linkInfo: { base: source }, isItemTooltipEnabled: () => false };

it.each<[string, number, string | undefined, TaskOrTimeoffItem, Changes['actions']]>([
  ['the item', 1000, 'Page templates', makeTaskItem(), itemActions],
  [
    'nothing where tooltips are off',
    1000,
    undefined,
    makeTaskItem(),
    { ...linking, linkInfo: null },
  ],
  ['why it can’t be linked', 500, 'You can only link tasks', makeTimeoffItem(), linking],
  ['nothing of the link’s own start', 1000, undefined, source, linking],
])('tells %s after %i ms', (_, delay, text, item, actions) => {
  const { layer } = renderItem(item, { actions });
  if (!layer) throw new Error('Nothing is drawn');
  fireEvent.pointerMove(layer, { pointerType: 'mouse' });
  wait(delay - 1);
  expect(screen.queryByRole('tooltip')).toBeNull();
  wait(1);
  const tooltip = screen.queryByRole('tooltip');
  if (text) expect(tooltip?.textContent).toContain(text);
  else expect(tooltip).toBeNull();
});

it('is drawn again only for what it shows', () => {
  const isItemEditable = vi.fn(() => true);
  const actions = { ...itemActions, isItemEditable };
  const { redraw } = renderItem(makeTaskItem(), { actions });
  const { projects } = itemRecords;
  isItemEditable.mockClear();
  redraw({ reduxData: { ...itemRecords, projects: { ...projects, 2: { ...projects[2] } } } });
  expect(isItemEditable).not.toHaveBeenCalled();
  const renamed = { ...projects[1], project_name: 'New shop' };
  redraw({ reduxData: { ...itemRecords, projects: { ...projects, 1: renamed } } });
  expect(isItemEditable).toHaveBeenCalled();
});
