/*
 * Tests the list through its handle, its mouse events and its inline sizes. The handle's moves
 * return the new index, with -1 for no row, while `select` reports the current row to
 * `onSelection`. The expected pixel values all follow from the number of rows and their height.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { createRef } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { renderInKit } from '@/ui/testing/renderInKit';
import VirtualList from './VirtualList';
import type { VirtualListHandle } from './VirtualListHandle';

const makeItems = (count: number) => Array.from({ length: count }, (_, id) => ({ name: `P${id}` }));

// Rows are drawn only where there is room for them.
beforeEach(() => {
  vi.spyOn(HTMLElement.prototype, 'clientHeight', 'get').mockReturnValue(272);
});

test('steps through its rows and around both ends', () => {
  const list = createRef<VirtualListHandle>();
  const onSelection = vi.fn();
  const items = makeItems(5);
  const { rerender } = renderInKit(
    <VirtualList ref={list} items={items} onSelection={onSelection} />,
  );
  const drive = (move: (handle: VirtualListHandle) => number) => {
    // Stays NaN if the handle isn't attached, which matches no expected index, so a skipped move
    // can't pass.
    let index = Number.NaN;
    act(() => {
      if (list.current) index = move(list.current);
    });
    return index;
  };
  const step = (name: 'next' | 'previous') => drive((handle) => handle[name]());
  const goTo = (index: number) => drive((handle) => handle.goTo(index));

  expect(Array.from({ length: 6 }, () => step('next'))).toEqual([0, 1, 2, 3, 4, 0]);
  // Five rows wrap around: a step back from 0 comes to 4, and 7 comes to 2.
  expect([step('previous'), goTo(7)]).toEqual([4, 2]);
  list.current?.select();
  expect(onSelection).toHaveBeenLastCalledWith(items[2], 2);
  // From -1, where no row is current, a step back begins at the last row.
  expect([goTo(-1), step('previous')]).toEqual([-1, 4]);

  // The current index is 4, which a list of four doesn't have; the first row is selected instead.
  rerender(<VirtualList ref={list} items={makeItems(4)} onSelection={onSelection} />);
  expect(screen.getByRole('option', { selected: true }).textContent).toBe('P0');
});

test('reports a row as the mouse button goes down', () => {
  const onSelection = vi.fn();
  renderInKit(<VirtualList items={makeItems(3)} onSelection={onSelection} />);
  fireEvent.mouseDown(screen.getByText('P1'));
  // A press passes a third argument, which `select` on the handle doesn't.
  expect(onSelection).toHaveBeenCalledWith({ name: 'P1' }, 1, expect.anything());
});

test.each([
  [10, {}, 272],
  [3, {}, 140],
  [0, {}, 8],
  [20, { visibleItems: 0 }, 888],
])('%i rows with %j are %i px tall', (count, props, height) => {
  // The heights fit 8 px plus 44 for each row: 3 rows make 140. Ten stop at 272, as six would,
  // while `visibleItems: 0` lifts the limit: 8 + 20 * 44 = 888.
  renderInKit(<VirtualList items={makeItems(count)} {...props} />);
  expect(screen.getByRole('listbox').style.height).toBe(`${height}px`);
});

test('places its rows anew when their height changes', () => {
  const items = makeItems(3);
  const { rerender } = renderInKit(<VirtualList items={items} />);
  const getTop = () => screen.getByText('P2').parentElement?.parentElement?.style.top;
  expect(getTop()).toBe('88px');
  // Two rows lie above P2: 2 * 44 = 88 before, and 2 * 24 = 48 with an `itemHeight` of 20.
  rerender(<VirtualList items={items} itemHeight={20} />);
  expect(getTop()).toBe('48px');
});
