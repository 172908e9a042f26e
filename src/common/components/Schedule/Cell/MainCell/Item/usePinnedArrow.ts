import { type RefObject, useEffect, useState } from 'react';

type PinnedArrowProps = {
  isStart?: boolean;
  scrollWrapperRef: RefObject<HTMLElement | null>;
  /** The time range's band. */
  boxRef: RefObject<HTMLElement | null>;
  /** Comes into sight or leaves it whenever the band's start does. */
  startRef?: RefObject<HTMLElement | null>;
  /** The width, in px, that the heads of the rows cover. */
  sideColumnSize: number;
};

type PinnedArrows = {
  /** The range begins left of what is in sight. */
  leftArrow: boolean;
  /** It begins further right, and doesn't fit into what is in sight. */
  rightArrow: boolean;
  /** Nothing of it is in sight. */
  outsideViewport: boolean;
};

const IN_SIGHT: PinnedArrows = { leftArrow: false, rightArrow: false, outsideViewport: false };

const readEntry = (entry: IntersectionObserverEntry): PinnedArrows | undefined => {
  const { intersectionRatio, rootBounds, boundingClientRect } = entry;
  if (intersectionRatio >= 1) return IN_SIGHT;
  if (!rootBounds) return undefined;
  return {
    leftArrow: boundingClientRect.left < rootBounds.left,
    rightArrow: boundingClientRect.left > rootBounds.left,
    outsideViewport: intersectionRatio === 0,
  };
};

/** Which arrows lead back to a time range that is scrolled out of sight. */
export const usePinnedArrow = ({
  isStart,
  scrollWrapperRef,
  boxRef,
  startRef,
  sideColumnSize,
}: PinnedArrowProps): PinnedArrows => {
  const [arrows, setArrows] = useState(IN_SIGHT);

  useEffect(() => {
    const root = scrollWrapperRef.current;
    const box = boxRef.current;
    const start = startRef?.current;
    if (!isStart || !root || !box) return;

    const read = (entries: IntersectionObserverEntry[]) => {
      for (const entry of entries) {
        if (start && entry.target === start) {
          // As much of the band may be in sight as before, but another part of it: look anew.
          observer.unobserve(box);
          observer.observe(box);
          continue;
        }
        const next = readEntry(entry);
        if (next) setArrows(next);
      }
    };
    const observer = new IntersectionObserver(read, {
      root,
      // A band that ends or begins just at the edge is in sight.
      rootMargin: `0px -1px 0px ${1 - sideColumnSize}px`,
      threshold: [0, 1],
    });
    observer.observe(box);
    if (start) observer.observe(start);
    return () => observer.disconnect();
  }, [isStart, scrollWrapperRef, boxRef, startRef, sideColumnSize]);

  return arrows;
};
