import { type ChangeEvent, Component, type WheelEvent } from 'react';
import { filterInsertedText } from './filterInsertedText';
import { InputField } from './InputField';
import type { InputFieldProps } from './InputFieldProps';

const HOURS_OF_A_DAY = 24;

interface HoursInputProps
  extends Pick<InputFieldProps, 'value' | 'suffix' | 'maxWidth' | 'minHeight' | 'onFocus'> {
  limit?: number;
  min?: number;
  step?: number;
  /** Hears the empty text while the field is empty. */
  onChange: (hours: number | '') => void;
  onBlur: () => void;
}

/** The browser alone would take the digits out of "7:30" and "7,5": 730 and 75 hours. */
const readHours = (text: string) => {
  const hours = text.trim().replace(',', '.');
  return /^\d*\.?\d*$/.test(hours) ? hours : '';
};

const attachField = (field: InputField | null) => {
  if (field?.input) filterInsertedText(field.input, readHours);
};

/** In a focused number field the wheel would change the number. */
const leaveField = (event: WheelEvent<HTMLInputElement>) => event.currentTarget.blur();

/** A field for a number of hours, with up to two decimals. */
export class HoursInput extends Component<HoursInputProps> {
  private handleChange = ({ target }: ChangeEvent<HTMLInputElement>) => {
    const { limit = HOURS_OF_A_DAY, onChange } = this.props;
    if (target.value === '') {
      onChange('');
    } else {
      const hours = Math.min(Number(target.value), limit);
      onChange(Number(hours.toFixed(2)));
    }
  };

  private handleBlur = () => {
    const { value, onChange, onBlur } = this.props;
    if (!Number(value)) onChange(0);
    else if (String(value).endsWith('.')) onChange(Number.parseInt(String(value), 10));
    onBlur();
  };

  override render() {
    const { value, limit, min = 1, step = 0.5, suffix, maxWidth, minHeight, onFocus } = this.props;
    return (
      <InputField
        ref={attachField}
        type="number"
        hideArrows
        value={value}
        min={min}
        max={limit}
        step={step}
        suffix={suffix}
        maxWidth={maxWidth}
        minHeight={minHeight}
        onFocus={onFocus}
        onChange={this.handleChange}
        onBlur={this.handleBlur}
        onWheel={leaveField}
      />
    );
  }
}
