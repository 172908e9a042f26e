/*
 * Checks where PlaceholderItem puts its box for a selection, for a selection in the view of a
 * single day and for a dragged task. Each case renders the item, compares the inline styles and
 * data attributes, then unmounts it to see that the item lets go of its element.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { MONDAY, WEDNESDAY } from '@/common/dunavo/testing/records';
import type { CellItem } from '@/common/dunavo/types/cell';
import { initializeTestConfig } from '@/common/lib/request/testing/initializeTestConfig';
import { config } from '@/libs/config/config';
import { renderInKit } from '@/ui/testing/renderInKit';
import { itemActions, makeTaskItem } from '../../../testing/entityItems';
import { ViewportContextProvider } from '../../../util/ViewportContext';
import { PlaceholderItem } from './PlaceholderItem';

initializeTestConfig();
beforeEach(() => {
  vi.spyOn(config, 'isNativeTimerApp', 'get').mockReturnValue(false);
});

const selection: CellItem = {
  ...{ type: 'selection', cellKey: 'person-7:0', key: 'selection', entityId: -1, x: 1, w: 3 },
  entity: { start_date: MONDAY, end_date: WEDNESDAY },
};
/**
 * With days of 90 px and hours of 16 px, the expected left is 2 * 90 + 4 = 184, the width 3 * 90 -
 * 4 = 266 and the top 4 * 16 + 3 = 67.
 */
const task = makeTaskItem({}, { x: 2, w: 3, y: 4, isEnd: false });

it.each<[string, CellItem, boolean, string | undefined, string[], string | undefined]>([
  [
    'a selection',
    selection,
    true,
    undefined,
    ['91px', '269px', '0px', 'calc(100% - 1px)'],
    undefined,
  ],
  [
    'a selection of one day',
    selection,
    true,
    MONDAY,
    ['0px', '100%', '0px', 'calc(100% - 1px)'],
    undefined,
  ],
  ['a task that goes on', task, false, undefined, ['184px', '266px', '67px', '29px'], 'true false'],
])('covers the place of %s', (_, item, fullDay, suvSingleDay, place, ends) => {
  const { container, unmount } = renderInKit(
    <ViewportContextProvider>
      <PlaceholderItem
        {...{ item, fullDay, suvSingleDay, dayWidth: 90, hourHeight: 16 }}
        actions={{ ...itemActions, linkDelete: () => {} }}
      />
    </ViewportContextProvider>,
  );
  const box = container.querySelector<HTMLElement>('.ItemWrapper');
  const { left, width, top, height, borderRadius } = box?.style ?? {};
  expect([left, width, top, height]).toEqual(place);
  expect(borderRadius).toBe(fullDay ? '0px' : '');
  const { isStart, isEnd } = box?.dataset ?? {};
  // Data attributes hold text, so 'false' counts as present here; a selection has neither flag,
  // and React then leaves the attributes out.
  expect(isStart && `${isStart} ${isEnd}`).toBe(ends);
  expect(item._boxRef).toBe(box);
  unmount();
  // A reference that outlived the element would point at a box no longer on the page.
  expect(item._boxRef).toBeUndefined();
});
