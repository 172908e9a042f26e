import { type RefObject, useLayoutEffect, useState } from 'react';

/** The element that the reference has held since the component was last drawn. */
export const useReferencedElement = <E extends Element>(
  elementRef: RefObject<E | null>,
): E | null => {
  const [element, setElement] = useState<E | null>(null);
  useLayoutEffect(() => {
    // Even the same state may draw the component once more.
    if (elementRef.current !== element) setElement(elementRef.current);
  });
  return element;
};
