/*
 * Measures an element in a layout effect, before the browser paints, and again when the resize
 * observer reports. Both ways call `update`, which is rebuilt only for another element, so a newly
 * attached element is measured at once.
 */
import { shallowEqual } from 'fast-equals';
import { type RefObject, useCallback, useLayoutEffect, useMemo, useState } from 'react';
import { useReferencedElement } from '@/libs/hooks/useReferencedElement';
import { useResizeObserver } from '@/libs/hooks/useResizeObserver';

type ContainerSize = readonly [width: number, height: number, y: number, x: number];

const NO_SIZE: ContainerSize = [0, 0, 0, 0];

const measure = (element: Element | null): ContainerSize => {
  if (!element) return NO_SIZE;
  const { width, height, y, x } = element.getBoundingClientRect();
  return [width, height, y, x];
};

/** Where the element stands and how big it is, in pixels; zeros while there is none. */
const useContainerSize = (elementRef: RefObject<Element | null>): ContainerSize => {
  const element = useReferencedElement(elementRef);
  const [size, setSize] = useState(NO_SIZE);

  const update = useCallback(() => {
    const next = measure(element);
    // Each measurement is a new array; returning the old one for equal numbers spares a render.
    setSize((size) => (shallowEqual(size, next) ? size : next));
  }, [element]);

  useLayoutEffect(update, [update]);
  // The memoized wrapper stays the same object until the element changes.
  useResizeObserver(
    useMemo(() => ({ current: element }), [element]),
    update,
    { wait: 100 },
  );
  return size;
};

export default useContainerSize;
