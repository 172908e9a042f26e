import { useEffect, useRef } from 'react';
import { useCallbackRef } from '@/libs/hooks/useCallbackRef';

const placeHighlight = (container: HTMLElement, index: number, isAnimated: boolean) => {
  const segment = container.querySelectorAll<HTMLElement>(':scope > label')[index];
  const highlight = container.lastElementChild as HTMLElement | null;
  const group = highlight?.firstElementChild as HTMLElement | null | undefined;
  if (!segment || !highlight || !group) return;

  const x = segment.offsetLeft - Number.parseInt(getComputedStyle(container).padding, 10);
  const width = `${segment.offsetWidth}px`;
  const transform = `translateX(${x}px)`;
  // It may be on its way there, which a jump would cut short.
  if (highlight.style.width === width && highlight.style.transform === transform) return;

  const setDuration = (duration: string) => {
    highlight.style.transitionDuration = duration;
    group.style.transitionDuration = duration;
  };
  setDuration(isAnimated ? '' : '0s');
  highlight.style.width = width;
  highlight.style.transform = transform;
  group.style.transform = `translateX(${-x}px)`;
  if (!isAnimated) requestAnimationFrame(() => setDuration(''));
};

/** Keeps the last child of the container over the selected segment; it slides when that changes. */
export const useHighlight = (selectedIndex: number, options: unknown, variant: string) => {
  const containerRef = useRef<HTMLDivElement>(null);
  const place = useCallbackRef((isAnimated: boolean) => {
    if (containerRef.current) placeHighlight(containerRef.current, selectedIndex, isAnimated);
  });

  const placedIndex = useRef(selectedIndex);
  useEffect(() => {
    if (placedIndex.current === selectedIndex) return;
    placedIndex.current = selectedIndex;
    place(true);
  }, [selectedIndex, place]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: both change where the segments lie
  useEffect(() => {
    // Segments also grow when their font arrives, or a hidden toggle is shown.
    const observer = new ResizeObserver(() => place(false));
    const start = () => {
      place(false);
      if (containerRef.current) observer.observe(containerRef.current);
    };
    // A page in which something always moves may never be idle.
    const callback = requestIdleCallback(start, { timeout: 200 });
    return () => {
      cancelIdleCallback(callback);
      observer.disconnect();
    };
  }, [options, variant, place]);

  return containerRef;
};
