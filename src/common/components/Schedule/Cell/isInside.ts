import type { MouseEvent } from 'react';

/** React hands over the events of tooltips, too, which lie elsewhere on the page. */
export const isInside = ({ currentTarget, target }: MouseEvent): boolean =>
  currentTarget.contains(target as Element);
