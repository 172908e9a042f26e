import { observeElementRect, type Rect, type Virtualizer } from '@tanstack/react-virtual';

/** For a virtualiser: a list that is out of sight for a while keeps its rows. */
export const observeShownRect = <Scroller extends Element, Item extends Element>(
  virtualizer: Virtualizer<Scroller, Item>,
  report: (rect: Rect) => void,
) =>
  observeElementRect(virtualizer, (rect) => {
    if (rect.height > 0) report(rect);
  });
