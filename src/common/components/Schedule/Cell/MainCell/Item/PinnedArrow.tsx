import { type MouseEvent, type RefObject, useLayoutEffect } from 'react';
import { createPortal } from 'react-dom';
import { preventDefaultAndStopPropagation } from '@/libs/web/events';
import IconChevronLeft from '@/ui/deprecated/Kestova/Icons/Icon/IconChevronLeft';
import IconChevronRight from '@/ui/deprecated/Kestova/Icons/Icon/IconChevronRight';
import { PIN_LEFT_CLSS, PIN_RIGHT_CLSS } from './helpers/itemConstants';
import { arrow } from './timeRangeItem.css';

const DIRECTIONS = {
  left: { target: PIN_LEFT_CLSS, Icon: IconChevronLeft, label: 'Go to the time range’s start' },
  right: { target: PIN_RIGHT_CLSS, Icon: IconChevronRight, label: 'Go to the time range’s end' },
};

type PinnedArrowProps = {
  direction: keyof typeof DIRECTIONS;
  isShown: boolean;
  /** The header cell; the places for arrows stand beside it. */
  wrapperRef?: RefObject<HTMLElement | null>;
  onClick: () => void;
};

/** Stands at the edge of the header and leads to an end of the time range that is out of sight. */
export const PinnedArrow = ({ direction, isShown, wrapperRef, onClick }: PinnedArrowProps) => {
  const { target, Icon, label } = DIRECTIONS[direction];
  const place = wrapperRef?.current?.parentElement?.querySelector<HTMLElement>(`.${target}`);

  // The arrow takes presses only where its place does.
  useLayoutEffect(() => {
    if (!place) return;
    place.style.pointerEvents = isShown ? 'all' : 'none';
    return () => {
      place.style.pointerEvents = 'none';
    };
  }, [place, isShown]);

  if (!place || !isShown) return null;
  const click = (event: MouseEvent) => {
    preventDefaultAndStopPropagation(event);
    onClick();
  };
  return createPortal(
    <button
      type="button"
      className={arrow}
      data-direction={direction}
      aria-label={label}
      onClick={click}
    >
      <Icon />
    </button>,
    place,
  );
};
