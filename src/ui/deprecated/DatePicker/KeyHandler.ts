import { addDays, startOfDay } from 'date-fns';
import type { KeyboardEvent } from 'react';
import { DAYS_BY_KEY } from '../DateRangePicker/typedDates';
import type { PickerHost, RangeValidator } from './PickerHost';

/** Makes the key handler of a typed date, to be bound to its picker. */
export const KeyHandler = <Attribute extends string, TextAttribute extends string>(
  attr: Attribute,
  inputAttr: TextAttribute,
  rangeValidator?: RangeValidator<Attribute>,
) => {
  type Host = PickerHost<Attribute, TextAttribute>;

  const isAllowed = (host: Host, date: Date) => {
    const { minimumDate, disableDayFn } = host.props;
    return (
      !(minimumDate && date < startOfDay(minimumDate)) &&
      !disableDayFn?.(date) &&
      host.hasLockPeriodAccess?.(date) !== false &&
      (rangeValidator?.(attr, date) ?? true)
    );
  };

  return function handleKeyDown(this: Host, event: KeyboardEvent) {
    // While a month's name is being composed, the keys belong to it.
    if (event.nativeEvent.isComposing) return;
    const date: Date | null = this.state[attr];
    const days = DAYS_BY_KEY[event.key];
    if (event.key === 'Tab') {
      this.props.onTabKey?.(event);
    } else if (event.key === 'Escape') {
      event.stopPropagation();
      this.hide();
    } else if (event.key === 'Enter') {
      if (date && !isAllowed(this, date)) this.setState({ [inputAttr]: this.format(date) });
      else if (this.onHidden) this.onHidden();
      else this.hide();
    } else if (date && days) {
      const next = addDays(date, days);
      if (isAllowed(this, next)) this.setState({ [attr]: next, [inputAttr]: this.format(next) });
    }
  };
};
