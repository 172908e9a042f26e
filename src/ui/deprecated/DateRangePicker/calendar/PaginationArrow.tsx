/*
 * Draws a button that pages by a month, and passes its clicks to the owner even while it is
 * disabled, because only aria-disabled is set.
 */
import { PureComponent } from 'react';
import { DateRangePickerBemMixin } from './DateRangePickerBemMixin';
import type { PaginationArrowProps } from './DateRangePickerProps';

/** The calendar's own arrow; most owners give it the kit's. */
export class PaginationArrow extends PureComponent<PaginationArrowProps> {
  static displayName = 'PaginationArrow';
  static defaultProps = { disabled: false, isEndCalendar: false };

  private readonly cx = DateRangePickerBemMixin.cx;

  override render() {
    const { left, disabled, onClick } = this.props;
    // Button and icon share these flags, so their classes agree. Either previous or next is on,
    // never both; a missing left counts as next.
    const look = { states: { disabled }, modifiers: { previous: left, next: !left } };
    return (
      <button
        type="button"
        className={this.cx(look)}
        aria-label={left ? 'Previous month' : 'Next month'}
        // The calendar itself refuses the press.
        aria-disabled={disabled}
        onClick={onClick}
      >
        <span className={this.cx({ ...look, element: 'PaginationArrowIcon' })} />
      </button>
    );
  }
}
