import { act } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import type { PersonRow } from '@/common/dunavo/Data/useScheduleRows/ScheduleRow';
import { makeTask } from '@/common/dunavo/testing/records';
import type { EnrichedPerson } from '@/libs/types/person';
import { renderInKit } from '@/ui/testing/renderInKit';
import { createDragActions } from '../../../testing/createDragActions';
import type { DragItemRecord, ItemDrag, PersonCardDrag } from '../../../types/ScheduleActions';
import { type DragActions, DragItem } from './DragItem';

const CORNER = { offsetX: 40, offsetY: 30, clientX: 100, clientY: 50 };

const item = {
  type: 'task',
  cellKey: 'person-7:1',
  key: 'task-1',
  x: 0,
  w: 1,
  entityId: '1',
  entity: makeTask('1'),
} as const;

const card = (fields: Partial<ItemDrag> = {}): ItemDrag => ({
  ...CORNER,
  item,
  element: <p>Card</p>,
  ...fields,
});

const personCard: PersonCardDrag = {
  type: 'person-card',
  element: <p />,
  invisible: true,
  row: { type: 'person', id: 'person-7' } as PersonRow,
  rowGroupTop: 10,
  rowHeight: 64,
  person: { people_id: 7 } as EnrichedPerson,
  clientX: 100,
  clientY: 50,
};

/** What the host, the producer and the tag manager are told, in order. */
let calls: string[];

beforeEach(() => {
  calls = [];
  vi.stubGlobal('dataLayer', {
    push: ({ eventData }: { eventData: { shortcut: string } }) => calls.push(eventData.shortcut),
  });
});

const press = (dragItem: DragItemRecord, answers?: Partial<DragActions>) => {
  const actions = createDragActions((name) => calls.push(name), answers);
  const { container } = renderInKit(<DragItem actions={actions} dragItem={dragItem} />);
  return container.firstElementChild as HTMLElement;
};

/** By how far the pointer is from the press. */
const send = (type: 'mousemove' | 'mouseup', x: number, y = 0, shiftKey = false) =>
  window.dispatchEvent(
    new MouseEvent(type, { clientX: 100 + x, clientY: 50 + y, shiftKey, buttons: 1 }),
  );
const move = (...args: [x: number, y?: number, shiftKey?: boolean]) =>
  act(() => send('mousemove', ...args));
const release = (...args: [x: number, y?: number]) => act(() => send('mouseup', ...args));

const producer = {
  onItemClick: () => calls.push('producer: click'),
  onItemDragChange: (isHeld: boolean) => calls.push(`producer: ${isHeld ? 'drags' : 'rests'}`),
  onItemDragError: (message: string | null) => calls.push(`producer: ${message}`),
};

test.each<[string, DragItemRecord, string[]]>([
  ['a click', card(producer), ['onItemMouseDown', 'producer: click', 'onItemClick']],
  [
    'with Shift',
    card({ shiftKey: true }),
    ['onItemMouseDown', 'Shift+Click', 'toggleItemSelected'],
  ],
  ['in a side panel', card({ item: { ...item, isSidebarItem: true } }), ['onItemMouseDown']],
  ['on a person', personCard, ['onPersonCardClick']],
])('a release 1 px away is %s', (_, dragItem, expected) => {
  press(dragItem);
  move(1);
  release(0, 1);
  expect(calls).toEqual([...expected, 'setDragItem']);
});

const CHECKS = ['isItemEditable', 'isItemDraggable'];

test.each<[string, DragItemRecord, string[]]>([
  [
    'an item',
    card(),
    ['onItemMouseDown', ...CHECKS, 'onItemDragStart', 'onItemDrag', 'onItemDragStop'],
  ],
  [
    'an item of a side panel',
    card({ item: { ...item, isSidebarItem: true } }),
    ['onItemMouseDown', ...CHECKS, 'onItemDragStart', 'onItemDrag', 'onSidebarItemDragStop'],
  ],
  ['a person', personCard, ['onPersonCardDragStart', 'onPersonCardDrag', 'onPersonCardDragStop']],
])('a move beyond 1 px drags %s', (_, dragItem, expected) => {
  press(dragItem);
  move(1, 1);
  release(0);
  expect(calls).toEqual([...expected, 'setDragItem']);
});

test('a refused start is asked again, a granted one never, also before the next drawing', () => {
  const onItemDragStart = vi.fn<DragActions['onItemDragStart']>().mockReturnValueOnce(false);
  onItemDragStart.mockReturnValue(true);
  press(card(), { onItemDragStart });
  move(5);
  expect(calls).not.toContain('onItemDrag');
  act(() => {
    send('mousemove', 6, 0, true);
    send('mousemove', 7, 0, true);
    send('mouseup', 7);
  });
  expect(onItemDragStart.mock.calls).toEqual([
    [{ item, shiftKey: false }],
    [{ item, shiftKey: true }],
  ]);
  expect(calls.filter((call) => call === 'Shift+Drag')).toHaveLength(1);
  expect(calls.slice(-2)).toEqual(['onItemDragStop', 'setDragItem']);
});

test('a drag that was refused may begin anew where the press was', () => {
  press(card(), { onItemDragStart: () => false });
  move(5);
  move(0);
  expect(calls).toEqual(['onItemMouseDown', ...CHECKS, 'onItemDragStart', 'onItemMouseDown']);
});

test('what can’t be dragged tells why while the button is held, and is no click', () => {
  press(card(producer), { isItemDraggable: () => ({ isDraggable: false, message: 'Locked' }) });
  move(5);
  release(5);
  expect(calls.filter((call) => !CHECKS.includes(call))).toEqual([
    'onItemMouseDown',
    'producer: drags',
    'producer: Locked',
    'producer: rests',
    'setDragItem',
  ]);
});

test('what can’t be edited ignores moves', () => {
  press(card(producer), { isItemEditable: () => false });
  move(5);
  release(5);
  const expected = ['onItemMouseDown', 'isItemEditable', 'isItemEditable', 'setDragItem'];
  expect(calls).toEqual(expected);
});

test('the picture lies over the card, appears with the drag and follows the pointer', () => {
  const { style } = press(card({ width: 200 }));
  expect(style).toMatchObject({ left: '40px', top: '30px', width: '200px', zIndex: '1000' });
  expect(style.opacity).toBe('0');
  move(12, -5);
  expect(style.opacity).toBe('0.74');
  expect(style.transform).toBe('translate3d(12px, -5px, 0)');
});

test('an invisible picture stays so, and one of a time range keeps its height', () => {
  const range = { ...item, type: 'timeRange', entityId: 1, entity: { time_range_id: 1 } } as never;
  const { style } = press(card({ item: range, invisible: true }));
  move(12, -5);
  expect(style.opacity).toBe('0');
  expect(style.transform).toBe('translate3d(12px, 24px, 0)');
});

test('the picture goes, also when the host fails', () => {
  press(card(), {
    onItemClick: () => {
      throw new Error('The host failed');
    },
  });
  expect(() => release(0)).toThrow('The host failed');
  expect(calls.at(-1)).toBe('setDragItem');
});
