import { type RefObject, useLayoutEffect, useState } from 'react';

/** The element that the reference has held since the component was last drawn. */
export const useReferencedElement = <E extends Element>(
  elementRef: RefObject<E | null>,
): E | null => {
  const [element, setElement] = useState<E | null>(null);
  useLayoutEffect(() => setElement(elementRef.current));
  return element;
};
