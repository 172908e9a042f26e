import { type RefObject, useEffect, useState } from 'react';
import { throttle } from '@/libs/utils/throttle';
import { isSafari } from '@/libs/web/detect';

const FIRST_CHECK_MS = 100;
const SAFARI_SCROLL_MS = 50;

type ElementRef = RefObject<HTMLElement | null>;

type PinnedTextProps = {
  item: { isStart?: boolean; entity: { visibleLength?: number } };
  scrollWrapperRef: ElementRef;
  /** The cell's outer element. */
  wrapperRef: ElementRef;
  boxRef: ElementRef;
  /** The title, wherever it is drawn. */
  textRef?: ElementRef;
};

/** Whether a bar's start is scrolled out of sight, so that its title has to stand at the edge. */
export const usePinnedText = ({
  item,
  scrollWrapperRef,
  wrapperRef,
  boxRef,
  textRef,
}: PinnedTextProps): boolean => {
  const [pinned, setPinned] = useState(false);
  const { isStart } = item;
  const { visibleLength = 0 } = item.entity;

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new element or place of the title needs a new check
  useEffect(() => {
    const scrollWrapper = scrollWrapperRef.current;
    const cell = wrapperRef.current;
    const box = boxRef.current;
    if (!isStart || !scrollWrapper || !cell || !box) return;

    const check = () => {
      const left = cell.offsetLeft + box.offsetLeft;
      const { scrollLeft } = scrollWrapper;
      const isPinned = visibleLength > 1 && scrollLeft > left + 2;
      const visibleWidth = Math.max(0, left + box.offsetWidth - scrollLeft - 3);
      if (textRef?.current) textRef.current.style.maxWidth = isPinned ? `${visibleWidth}px` : '';
      setPinned(isPinned);
    };

    const throttledCheck = throttle(check, SAFARI_SCROLL_MS);
    const onScroll = isSafari ? throttledCheck : check;
    const firstCheck = setTimeout(check, FIRST_CHECK_MS);
    scrollWrapper.addEventListener('scroll', onScroll);
    return () => {
      clearTimeout(firstCheck);
      throttledCheck.cancel();
      scrollWrapper.removeEventListener('scroll', onScroll);
    };
  }, [
    isStart,
    visibleLength,
    pinned,
    scrollWrapperRef.current,
    wrapperRef.current,
    boxRef.current,
    textRef?.current,
  ]);

  return pinned;
};
