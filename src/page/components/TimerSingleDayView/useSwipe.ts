import { useReducedMotion, useSpring } from '@react-spring/web';
import { useDrag } from '@use-gesture/react';
import { type MouseEvent, useLayoutEffect, useRef } from 'react';
import { useCallbackRef } from '@/libs/hooks/useCallbackRef';

type SwipeOptions = {
  /** Number of the page on show; page n lies n × `width` px from the strip's left edge. */
  position: number;
  /** Width of one page in px. */
  width: number;
  /** Called with the number of the page that a swipe leads to: the one before or the one after. */
  onSwipe: (position: number) => void;
  /** Called when the strip stands still. */
  onRest?: () => void;
  /** A drag that turns vertical belongs to the scrolling and moves no page. */
  yieldsToScrolling?: boolean;
};

const PRESS_TOLERANCE = 2;
const SWIPE_DISTANCE = 40;

/**
 * Pages side by side that follow the pointer sideways: give `style` to an `animated` strip, and spread
 * `handlers` on what stands around it, so that a swipe can begin on a page that is still sliding out.
 */
export const useSwipe = ({
  position,
  width,
  onSwipe,
  onRest,
  yieldsToScrolling = false,
}: SwipeOptions) => {
  const [{ x }, spring] = useSpring(() => ({ x: position * width }));
  const isLocked = useRef(false);
  const shouldSwallowClick = useRef(false);
  useReducedMotion();

  const slideTo = useCallbackRef(async (target: number) => {
    const [end] = await Promise.all(spring.start({ x: target }));
    if (end?.finished) onRest?.();
  });

  /** With a mouse it follows the release within the same task. */
  const swallowNextClick = () => {
    shouldSwallowClick.current = true;
    setTimeout(() => {
      shouldSwallowClick.current = false;
    });
  };

  useLayoutEffect(() => {
    const target = position * width;
    const way = target - x.get();
    // Only the pages beside the new one are drawn: a longer way would lead past nothing.
    if (Math.abs(way) > width) {
      const missing = x.get() - x.goal;
      // Who turns back while the last page still slides in sees it go from where it is.
      const turned = missing * way > 0 ? missing : 0;
      spring.set({ x: target - Math.sign(way) * width + turned });
    }
    void slideTo(target);
  }, [spring, x, slideTo, position, width]);

  const bindDrag = useDrag(
    ({ xy, initial, down, last, event }) => {
      const [dx, dy] = [xy[0] - initial[0], xy[1] - initial[1]];
      if (
        yieldsToScrolling &&
        !last &&
        Math.abs(dy) > PRESS_TOLERANCE &&
        Math.abs(dy) > Math.abs(dx)
      ) {
        isLocked.current = true;
        slideTo(position * width);
        return;
      }
      if (down && !isLocked.current) slideTo(position * width - dx);
      if (!last) return;
      const isPress = Math.abs(dx) <= PRESS_TOLERANCE;
      if (!isPress) swallowNextClick();
      if (isLocked.current) {
        isLocked.current = false;
        return;
      }
      if (!isPress) event.preventDefault();
      const next = position - (Math.abs(dx) > SWIPE_DISTANCE ? Math.sign(dx) : 0);
      slideTo(next * width);
      if (next !== position) onSwipe(next);
    },
    { eventOptions: { capture: true, passive: false } },
  );

  const onClickCapture = (event: MouseEvent) => {
    if (!shouldSwallowClick.current) return;
    shouldSwallowClick.current = false;
    event.preventDefault();
    event.stopPropagation();
  };

  return {
    handlers: { ...bindDrag(), onClickCapture, style: { touchAction: 'pan-y' } },
    style: { transform: x.to((offset) => `translateX(${-offset}px)`) },
  };
};
