import { fireEvent } from '@testing-library/react';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import { expect, it, vi } from 'vitest';
import { initializeTestConfig } from '@/common/lib/request/testing/initializeTestConfig';
import { createCompanyStore } from '@/common/store/testing/createCompanyStore';
import { renderInKit } from '@/ui/testing/renderInKit';
import {
  itemActions,
  itemRecords,
  loadItemColors,
  makeTaskItem,
  makeTimeoffItem,
} from '../../../testing/entityItems';
import type { DragItemRecord } from '../../../types/ScheduleActions';
import { BoxEntityItem, type TaskOrTimeoffItem } from './BoxEntityItem';
import { boxInner, entityItemBox, narrowBoxInner } from './entityItem.css';

const prefetchTaskMetas = vi.hoisted(() => vi.fn());
vi.mock('@/common/lib/hooks/useTaskMetasPrefetch', () => ({
  useTaskMetasPrefetch: () => ({ prefetchTaskMetas }),
}));

initializeTestConfig();
loadItemColors();

const store = createCompanyStore('Ines');

const renderBox = (item: TaskOrTimeoffItem, dayWidth = 90) => {
  const setDragItem = vi.fn<(dragItem?: DragItemRecord | null) => void>();
  const trackHoveredItem = vi.fn();
  const pressCell = vi.fn();
  const { container, unmount } = renderInKit(
    <Provider store={store}>
      {/* biome-ignore lint/a11y/noStaticElementInteractions: stands for the cell */}
      <div onMouseDown={pressCell}>
        <BoxEntityItem
          actions={{ ...itemActions, setDragItem, trackHoveredItem }}
          item={item}
          dayWidth={dayWidth}
          hourHeight={16}
          dimensions={{ top: 0, left: 0, width: 80, height: 32 }}
          reduxData={itemRecords}
          rounded={item.type === 'task'}
        />
      </div>
    </Provider>,
  );
  const box = container.getElementsByClassName(entityItemBox)[0] as HTMLElement;
  return { box, container, setDragItem, trackHoveredItem, pressCell, unmount };
};

it.each([
  ['3 days', 263, makeTaskItem({ length: 3 })],
  ['8 days, which it cuts to 5', 443, makeTaskItem({ length: 8 })],
  ['an unknown length', 83, makeTimeoffItem()],
])('hands over a picture of %s', (_, width, item) => {
  const { box, setDragItem, pressCell } = renderBox(item);
  vi.spyOn(box, 'getBoundingClientRect').mockReturnValue(new DOMRect(40, 50, 80, 31));
  fireEvent.mouseDown(box.firstElementChild ?? box, { clientX: 45, clientY: 55, shiftKey: true });
  expect(setDragItem).toHaveBeenCalledExactlyOnceWith({
    item,
    element: expect.anything(),
    ...{ clientX: 45, clientY: 55, offsetX: 40, offsetY: 50, shiftKey: true, width, height: 31 },
  });
  expect(pressCell).not.toHaveBeenCalled();
});

it('hears the main button alone, and keeps the others from the cell too', () => {
  const { box, setDragItem, pressCell } = renderBox(makeTaskItem());
  fireEvent.mouseDown(box, { button: 2 });
  expect(setDragItem).not.toHaveBeenCalled();
  expect(pressCell).not.toHaveBeenCalled();
});

it('is narrow on a day of the month view, but not in the picture', () => {
  const { box, container, setDragItem } = renderBox(makeTaskItem(), 27);
  expect(container.getElementsByClassName(narrowBoxInner)).toHaveLength(1);
  fireEvent.mouseDown(box);
  const picture = renderInKit(setDragItem.mock.calls[0]?.[0]?.element as ReactElement).container;
  expect(picture.getElementsByClassName(boxInner)).toHaveLength(1);
});

it('tells of the pointer, and loads the task names of a task’s project', () => {
  const item = makeTimeoffItem();
  const { box, trackHoveredItem } = renderBox(item);
  fireEvent.mouseEnter(box);
  fireEvent.mouseLeave(box);
  expect(trackHoveredItem.mock.calls).toEqual([[item], [null]]);
  expect(prefetchTaskMetas).not.toHaveBeenCalled();
  fireEvent.mouseEnter(renderBox(makeTaskItem()).box);
  expect(prefetchTaskMetas).toHaveBeenCalledExactlyOnceWith(1);
});

it('hears once of a pointer that comes from something that has gone since', () => {
  const { box, trackHoveredItem } = renderBox(makeTaskItem());
  // What has gone tells nobody that the pointer has left it.
  fireEvent.mouseOver(box, { relatedTarget: box.parentElement });
  fireEvent.mouseOver(box.firstElementChild ?? box, { relatedTarget: box });
  expect(trackHoveredItem).toHaveBeenCalledOnce();
});

it('leaves its element on the item for as long as it is drawn', () => {
  const item = makeTaskItem();
  const { box, unmount } = renderBox(item);
  expect(item._boxRef).toBe(box);
  unmount();
  expect(item._boxRef).toBeUndefined();
});
