// @vitest-environment happy-dom
import { act } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { renderHookForTest } from '@/libs/hooks/renderHookForTest';
import { usePinnedText } from './usePinnedText';

beforeEach(() => {
  vi.useFakeTimers();
  return () => vi.useRealTimers();
});

const createElement = (sizes: { offsetLeft?: number; offsetWidth?: number } = {}) => {
  const element = document.createElement('div');
  for (const [name, value] of Object.entries(sizes)) {
    Object.defineProperty(element, name, { value });
  }
  return element;
};

/** A bar from 310 to 610 px. */
const drawBar = (visibleLength: number, isStart = true) => {
  const scrollWrapper = createElement();
  const text = createElement();
  const hook = renderHookForTest(usePinnedText, {
    item: { isStart, entity: { visibleLength } },
    scrollWrapperRef: { current: scrollWrapper },
    wrapperRef: { current: createElement({ offsetLeft: 300 }) },
    boxRef: { current: createElement({ offsetLeft: 10, offsetWidth: 300 }) },
    textRef: { current: text },
  });
  const scrollTo = (left: number) =>
    act(() => {
      scrollWrapper.scrollLeft = left;
      scrollWrapper.dispatchEvent(new Event('scroll'));
    });
  return { hook, scrollWrapper, text, scrollTo };
};

test('a title is pinned while its bar begins out of sight, and never runs past its end', () => {
  const { hook, text, scrollTo } = drawBar(4);
  const look = (left: number) => {
    scrollTo(left);
    return [hook.current, text.style.maxWidth];
  };
  expect(look(312)).toEqual([false, '']);
  expect(look(313)).toEqual([true, '294px']);
  expect(look(900)).toEqual([true, '0px']);
  expect(look(0)).toEqual([false, '']);
});

test('bars of one day and later pieces are never pinned', () => {
  for (const bar of [drawBar(1), drawBar(4, false)]) {
    bar.scrollTo(400);
    expect(bar.hook.current).toBe(false);
  }
});

test('the first place is checked soon, unless the bar is gone by then', () => {
  const { hook, scrollWrapper } = drawBar(4);
  scrollWrapper.scrollLeft = 400;
  act(() => vi.advanceTimersByTime(100));
  expect(hook.current).toBe(true);

  const gone = drawBar(4);
  gone.scrollWrapper.scrollLeft = 400;
  gone.hook.unmount();
  act(() => vi.advanceTimersByTime(100));
  expect(gone.text.style.maxWidth).toBe('');
});
