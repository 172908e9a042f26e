import { useEffect, useRef, useState } from 'react';
import { useScheduleContext } from '@/common/dunavo/ScheduleContext';
import {
  cancelInterval,
  requestInterval,
  type TimerHandle,
} from '@/common/dunavo/util/frameTimers';
import { clamp } from '@/common/lib/math';
import { isSafari } from '@/libs/web/detect';

/** Pixels into a zone for each pixel of a step. */
const SPEED_MODIFIER = 5;
/** Pixels of a step. */
const MAX_SPEED = 50;
const TARGET_FPS = 60;
const RIGHT_ZONE = 80;
const TOP_AND_BOTTOM_ZONE = 100;

/** Scrolls the grid while the pointer is held near one of its edges. */
export type Autoscroller = {
  enable: () => void;
  disable: () => void;
  enableHorizontal: () => void;
  disableHorizontal: () => void;
  /** The callback runs after every step. */
  enableVertical: (onStep: () => void) => void;
  disableVertical: () => void;
};

/** Negative before the first edge, positive beyond the last one. */
const getSpeed = (place: number, firstEdge: number, lastEdge: number): number => {
  const depth = Math.min(0, place - firstEdge) || Math.max(0, place - lastEdge);
  return clamp(depth / SPEED_MODIFIER, -MAX_SPEED, MAX_SPEED);
};

/** Off until a drag switches it on; always the same object. */
export const useAutoscroller = ({ cornerWidth }: { cornerWidth: number }): Autoscroller => {
  const { scrollWrapperRef, baseColOffset } = useScheduleContext();
  const [isHorizontal, setIsHorizontal] = useState(false);
  const [isVertical, setIsVertical] = useState(false);
  const afterStep = useRef<() => void>(undefined);

  // biome-ignore lint/correctness/useExhaustiveDependencies: it rests when columns come in before
  useEffect(() => {
    if (isSafari || !(isHorizontal || isVertical)) return;
    const speed = { left: 0, top: 0 };
    let stepping: TimerHandle | undefined;

    const stop = () => {
      if (stepping) cancelInterval(stepping);
      stepping = undefined;
    };
    const step = () => {
      const container = scrollWrapperRef.current;
      if (!container) return;
      container.scrollLeft += speed.left;
      container.scrollTop += speed.top;
      afterStep.current?.();
    };
    const follow = ({ clientX: x, clientY: y }: PointerEvent) => {
      const [right, bottom] = [innerWidth - RIGHT_ZONE, innerHeight - TOP_AND_BOTTOM_ZONE];
      speed.left = isHorizontal ? getSpeed(x, cornerWidth, right) : 0;
      speed.top = isVertical ? getSpeed(y, TOP_AND_BOTTOM_ZONE, bottom) : 0;
      if (speed.left || speed.top) stepping ??= requestInterval(step, 1000 / TARGET_FPS);
      else stop();
    };

    window.addEventListener('pointermove', follow);
    return () => {
      stop();
      window.removeEventListener('pointermove', follow);
    };
  }, [isHorizontal, isVertical, cornerWidth, baseColOffset, scrollWrapperRef]);

  const [autoscroller] = useState<Autoscroller>(() => {
    const switchBoth = (isOn: boolean) => () => {
      setIsHorizontal(isOn);
      setIsVertical(isOn);
    };
    const switchVertical = (isOn: boolean, callback?: () => void) => {
      afterStep.current = callback;
      setIsVertical(isOn);
    };
    return {
      enable: switchBoth(true),
      disable: switchBoth(false),
      enableHorizontal: () => setIsHorizontal(true),
      disableHorizontal: () => setIsHorizontal(false),
      enableVertical: (onStep) => switchVertical(true, onStep),
      disableVertical: () => switchVertical(false),
    };
  });
  return autoscroller;
};
