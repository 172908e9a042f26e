/*
 * Checks the band of a time range: its place, the arrows and edges that show which end is out of
 * sight, and its response to presses. A fake IntersectionObserver collects the callbacks, and
 * `scroll` calls the latest one with made-up rectangles, so no real layout is needed. `look` then
 * sums up the header's arrows and the band's edges as text. The store and the dates are shared by
 * the cases, while the observers start afresh for each.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import type { DetachedWindowAPI } from 'happy-dom';
import { Provider } from 'react-redux';
import { beforeEach, expect, test, vi } from 'vitest';
import { createCompanyStore } from '@/common/store/testing/createCompanyStore';
import { datesCreator } from '@/libs/dates/datesCreator';
import { renderInKit } from '@/ui/testing/renderInKit';
import { makeTimeRangeItem } from '../../../testing/barItems';
import { itemActions } from '../../../testing/entityItems';
import type { ScheduleActions } from '../../../types/ScheduleActions';
import type { TimeRangeItemProps } from '../ItemProps';
import TimeRangeItem from './TimeRangeItem';

const store = createCompanyStore('Olivia');
const dates = datesCreator({ mondayStart: true, leftHiddenDays: 0, rightHiddenDays: 0 });

let observers: { report: IntersectionObserverCallback; margin?: string }[] = [];

beforeEach(() => {
  observers = [];
  vi.stubGlobal(
    'IntersectionObserver',
    class {
      /**
       * Keeps the callback for `scroll` and the margin for the case about row heads.
       */
      constructor(report: IntersectionObserverCallback, options: IntersectionObserverInit) {
        observers.push({ report, margin: options.rootMargin });
      }
      /**
       * Does nothing, so no report arrives until a test sends one.
       */
      observe() {}
      disconnect() {}
    },
  );
  // Vitest runs a function returned from beforeEach as the cleanup after each test.
  return () => vi.unstubAllGlobals();
});

/** Media queries read it, too. */
const setWindowWidth = (width: number) =>
  (window as unknown as { happyDOM: DetachedWindowAPI }).happyDOM.setViewport({ width });

const renderRange = (changes: Partial<TimeRangeItemProps> = {}) => {
  const header = document.createElement('div');
  // The arrows look for their places in the parent of the header cell. The last element plays that
  // cell, and the two before it are the places, in the order `look` reads them.
  header.innerHTML = '<i class="pin-target-left"></i><i class="pin-target-right"></i><i></i>';
  document.body.replaceChildren(header);
  const actions = {
    ...itemActions,
    setDragItem: vi.fn(),
    scrollToCol: vi.fn(),
    onTimeRangeRemove: vi.fn(),
  };
  const { container } = renderInKit(
    <Provider store={store}>
      <TimeRangeItem
        item={makeTimeRangeItem({}, { x: 2 })}
        dayWidth={90}
        totalHeight={900}
        actions={actions as Partial<ScheduleActions> as ScheduleActions}
        wrapperRef={{ current: header.lastElementChild as HTMLElement }}
        scrollWrapperRef={{ current: header }}
        dates={dates}
        {...changes}
      />
    </Provider>,
  );
  // The cast hides a null: a range that doesn't begin in this week draws no band, and one case
  // relies on that.
  const band = container.querySelector<HTMLElement>('.time-range-box') as HTMLElement;

  /** The band begins at `left` px, what is in sight at 260 px. */
  const scroll = (left: number, intersectionRatio: number, hasBounds = true) =>
    act(() => {
      const entry = {
        intersectionRatio,
        boundingClientRect: new DOMRect(left, 0, 721, 24),
        rootBounds: hasBounds ? new DOMRect(260, 0, 800, 600) : null,
      } as IntersectionObserverEntry;
      // Only the newest observer reports, since an effect that runs again may have replaced an
      // earlier one.
      observers.at(-1)?.report([entry], {} as IntersectionObserver);
    });

  const look = () => {
    const [leftPin, rightPin] = header.children as unknown as HTMLElement[];
    // An empty place counts 0 children, which the filter drops along with the edges that aren't
    // shown.
    return [
      leftPin?.childElementCount && 'left arrow',
      rightPin?.childElementCount && 'right arrow',
      band.dataset.showLeftEdge === 'true' && 'start',
      band.dataset.showRightEdge === 'true' && 'end',
    ]
      .filter(Boolean)
      .join(', ');
  };
  return { band, actions, scroll, look };
};

test('the band runs on from the week in which the range begins', () => {
  // Left is 2 * 90 = 180. The range from 6 to 13 March has eight days, and 8 * 90 + 1 = 721.
  expect(renderRange().band.style).toMatchObject({ left: '180px', width: '721px' });
  expect(renderRange({ item: makeTimeRangeItem({}, { isStart: false }) }).band).toBeNull();
});

test('arrows and edges follow what is in sight', () => {
  const { scroll, look } = renderRange();
  // The look before any report: both edges and no arrow.
  const seen = [look()];
  for (const [left, ratio, hasBounds] of [
    [100, 0.8, true],
    [-900, 0, true],
    [1200, 0, true],
    [900, 0.2, true],
    [0, 0.5, false],
    [260, 0.9, true],
    [300, 1, true],
  ] as const) {
    scroll(left, ratio, hasBounds);
    seen.push(look());
  }
  // What is in sight runs from 260 to 1060. At 100 the band ends at 821, so only its start is
  // hidden; at -900 it ends at -179 and both edges go. The report without bounds is expected to
  // leave the look as it was. A start at exactly 260 counts as in sight, even with a ratio below
  // 1.
  expect(seen).toEqual([
    'start, end',
    'left arrow, end',
    'left arrow',
    'right arrow, start',
    'right arrow, start, end',
    'right arrow, start, end',
    'start, end',
    'start, end',
  ]);
});

test.each([
  [1010, false, '63'],
  [1011, false, '259'],
  [1011, true, '-1'],
])(
  'in a window of %d px, for one person: %s, the row heads cover the range',
  (width, singleUserView, size) => {
    // Comes before rendering, so that the first observer is already made for this width.
    setWindowWidth(width);
    renderRange({ singleUserView });
    // The sign is turned round: 259 becomes a left margin of -259px, which narrows the watched
    // area, and -1 becomes 1px, which widens it.
    expect(observers[0]?.margin).toBe(`0px -1px 0px ${-Number(size)}px`);
  },
);

test('each arrow scrolls to its end of the range', () => {
  const { scroll, actions } = renderRange();
  // Each recorded call is a list of arguments, hence the array around the descriptor's first
  // element.
  const week = (date: string) => [dates.toDescriptor(date)[0]];
  // Wholly out of sight to the left, the band leaves a single arrow; with two, getByRole would
  // throw.
  scroll(-900, 0);
  fireEvent.click(screen.getByRole('button', { name: /^Go to/ }));
  scroll(1200, 0);
  fireEvent.click(screen.getByRole('button', { name: /^Go to/ }));
  expect(actions.scrollToCol.mock.calls).toEqual([week('2024-03-06'), week('2024-03-13')]);
});

test('a press picks the band up, unless Shift is held', () => {
  const { band, actions } = renderRange();
  // The press with Shift comes first, so the single call counted at the end can only stem from the
  // plain one.
  fireEvent.mouseDown(band, { shiftKey: true });
  expect(actions.setDragItem).not.toHaveBeenCalled();
  fireEvent.mouseDown(band);
  expect(actions.setDragItem).toHaveBeenCalledOnce();
});
