import type { RefObject } from 'react';
import { flushSync } from 'react-dom';
import { putLinksOnPaper, takeLinksFromPaper } from '../Cell/MainCell/Item/linksOnPaper';
import { usePrintStylesOverride } from '../Cell/SideCell/usePrintStylesOverride';
import { PRINTED_SCROLL, PRINTED_WIDTH } from '../styles/layout';
import { useViewportSettersContext } from '../util/ViewportContext';

const putBack = (container: HTMLElement) => {
  container.style.removeProperty(PRINTED_SCROLL);
  container.style.removeProperty(PRINTED_WIDTH);
  takeLinksFromPaper(container);
};

/** Shows on paper the weeks that the screen shows, beside heads that may be wider there. */
export const useScrollOnPaper = (
  scrollWrapperRef: RefObject<HTMLElement | null>,
  sideColumnWidth: number,
): void => {
  const { setRowsUpdatedAt } = useViewportSettersContext();
  const layOut = (container: HTMLElement) => {
    // Rows that are drawn for the paper alone learn by it which of their bars begin out of sight.
    flushSync(() => container.dispatchEvent(new Event('scroll')));
    // Links are measured among all rows, then drawn, and then the tasks that they join lose stubs.
    for (let step = 0; step < 3; step += 1) flushSync(() => setRowsUpdatedAt((stamp) => stamp + 1));
    putLinksOnPaper(container);
    container.style.setProperty(PRINTED_SCROLL, `${container.scrollLeft}px`);
    container.style.setProperty(PRINTED_WIDTH, `${container.clientWidth - sideColumnWidth}px`);
  };
  usePrintStylesOverride(scrollWrapperRef, layOut, putBack);
};
