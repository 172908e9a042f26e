import type { PointerEvent } from 'react';

/** Called as the pointer comes over a line of text: one that is cut shows whole when it rests there. */
export const showCutLine = ({ target }: PointerEvent): void => {
  const line = target as HTMLElement;
  line.title = line.scrollWidth > line.clientWidth ? line.textContent.trim() : '';
};
