/** Focuses the element, unless somebody has gone on to another; what `canYield` accepts gives way. */
export const offerFocus = (
  element: HTMLElement | null | undefined,
  canYield?: (focused: Element) => boolean,
): void => {
  const { activeElement, body } = document;
  if (activeElement === body || (activeElement && canYield?.(activeElement))) element?.focus();
};
