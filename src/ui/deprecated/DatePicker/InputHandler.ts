import { getFirstFreeDay } from '../DateRangePicker/calendar/cutRange';
import { parseTypedDate } from '../DateRangePicker/typedDates';
import type { PickerHost, RangeValidator } from './PickerHost';

/** Makes the change handler of a typed date, to be bound to its picker. */
export const InputHandler = <Attribute extends string, TextAttribute extends string>(
  attr: Attribute,
  inputAttr: TextAttribute,
  rangeValidator?: RangeValidator<Attribute>,
) =>
  function handleInput(
    this: PickerHost<Attribute, TextAttribute>,
    event: { target: { value: string } },
  ) {
    const text = event.target.value;
    const { minimumDate, lockPeriod } = this.props;
    const typed = parseTypedDate(text, minimumDate);
    if (!typed) {
      this.setState({ [inputAttr]: text });
      return;
    }

    const isLocked = this.hasLockPeriodAccess?.(typed) === false;
    const date = isLocked && lockPeriod?.latest ? getFirstFreeDay(lockPeriod.latest) : typed;
    const change = { [attr]: date, [inputAttr]: isLocked ? this.format(date) : text };
    if (rangeValidator && !rangeValidator(attr, date)) {
      const other = attr === 'start' ? 'end' : 'start';
      Object.assign(change, {
        [other]: new Date(date),
        [`${other}InputValue`]: this.format(date),
      });
    }
    this.setState(change);
  };
