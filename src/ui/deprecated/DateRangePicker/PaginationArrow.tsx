import type { MouseEventHandler } from 'react';
import IconArrowDown from '../Kestova/Icons/Icon/IconArrowDown';
import { paginationArrow, paginationArrowIcon } from './dateRangePicker.css';

type PaginationArrowProps = {
  /** Leads to the month before, not to the one after. */
  left?: boolean;
  /** Belongs to the second of two months. */
  isEndCalendar?: boolean;
  onClick?: MouseEventHandler<HTMLButtonElement>;
  disabled?: boolean;
};

const FIRST_OFFSET = 11;
const FORWARD_OFFSET = 195;
const END_CALENDAR_OFFSET = 269;

export const PaginationArrow = ({
  left = false,
  isEndCalendar = false,
  onClick,
  disabled = false,
}: PaginationArrowProps) => (
  <button
    type="button"
    className={paginationArrow}
    style={{
      left: FIRST_OFFSET + (left ? 0 : FORWARD_OFFSET) + (isEndCalendar ? END_CALENDAR_OFFSET : 0),
    }}
    aria-label={left ? 'Previous month' : 'Next month'}
    data-left={left || undefined}
    disabled={disabled}
    onClick={onClick}
  >
    <IconArrowDown className={paginationArrowIcon} />
  </button>
);
