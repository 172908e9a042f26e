import type { RefObject } from 'react';
import { flushSync } from 'react-dom';
import { usePrintStylesOverride } from '../Cell/SideCell/usePrintStylesOverride';
import { PRINTED_SCROLL, PRINTED_WIDTH } from '../styles/layout';

const layOut = (container: HTMLElement) => {
  // Rows that are drawn for the paper alone learn by it which of their bars begin out of sight.
  flushSync(() => container.dispatchEvent(new Event('scroll')));
  container.style.setProperty(PRINTED_SCROLL, `${container.scrollLeft}px`);
  container.style.setProperty(PRINTED_WIDTH, `${container.clientWidth}px`);
};

const putBack = (container: HTMLElement) => {
  container.style.removeProperty(PRINTED_SCROLL);
  container.style.removeProperty(PRINTED_WIDTH);
};

/** Shows on paper the weeks that the screen shows. */
export const useScrollOnPaper = (scrollWrapperRef: RefObject<HTMLElement | null>): void =>
  usePrintStylesOverride(scrollWrapperRef, layOut, putBack);
