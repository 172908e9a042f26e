import {
  type ChangeEvent,
  type CSSProperties,
  type MouseEvent,
  type ReactNode,
  useRef,
} from 'react';
import { BottomHoverTooltip } from '../Tooltip/BottomHoverTooltip';
import { CheckboxContainer, CheckboxLabel } from './styles';
import { visuallyHidden } from './visuallyHidden.css';

export type CheckboxProps = {
  value?: boolean;
  /** Shows a dash while the box isn't checked. */
  semiChecked?: boolean;
  label?: ReactNode;
  leftLabel?: boolean;
  /** Leaves the label to screen readers. */
  hideLabel?: boolean;
  /** The id of what names the checkbox, where no label does. */
  labelledBy?: string;
  /** Shown beside the checkbox while the pointer rests on it. */
  title?: ReactNode;
  readOnly?: boolean;
  disabled?: boolean;
  onChange?: (isChecked: boolean) => void;
  /** Told of each press, also while disabled; one that it cancels changes nothing. */
  onClick?: (event: MouseEvent<HTMLLabelElement>) => void;
  tabIndex?: number;
  calloutId?: string;
  className?: string;
  style?: CSSProperties;
};

const ControlledCheckbox = ({
  value = false,
  semiChecked = false,
  label,
  leftLabel = false,
  hideLabel = false,
  labelledBy,
  title,
  readOnly = false,
  disabled = false,
  onChange,
  onClick,
  tabIndex,
  calloutId,
  className,
  style,
}: CheckboxProps) => {
  const isPassedOn = useRef(false);

  const handleClick = (event: MouseEvent<HTMLLabelElement>) => {
    const isOnInput = event.target instanceof HTMLInputElement;
    const isRepeated = isOnInput && isPassedOn.current;
    isPassedOn.current = false;
    if (isRepeated) {
      // What holds the checkbox has heard of the press already, or wasn't to.
      event.stopPropagation();
      return;
    }
    if (!readOnly) onClick?.(event);
    if (isOnInput || event.defaultPrevented) return;
    // The browser passes a click on the label on to the input, from where it comes by again.
    isPassedOn.current = true;
    setTimeout(() => {
      isPassedOn.current = false;
    });
  };

  const handleChange = ({ target }: ChangeEvent<HTMLInputElement>) => {
    if (!readOnly) onChange?.(target.checked);
  };

  return (
    <BottomHoverTooltip title={title} placement="right">
      <CheckboxLabel
        className={className}
        style={style}
        onClick={handleClick}
        $isReversed={leftLabel}
        $isReadOnly={readOnly}
      >
        <CheckboxContainer
          data-callout-id={calloutId}
          $isChecked={value}
          $isSemiChecked={semiChecked}
          $isDisabled={disabled}
          $labelSide={leftLabel ? 'left' : label ? 'right' : undefined}
        >
          <svg width="10" height="8" fill="none" aria-hidden>
            <path d="M1 4.25 3.5 6.75 9 1.25" />
            <path d="M1.5 4h7" />
          </svg>
        </CheckboxContainer>
        <span className={hideLabel ? visuallyHidden : undefined}>{label}</span>
        <input
          ref={(input) => {
            if (input) input.indeterminate = semiChecked && !value;
          }}
          type="checkbox"
          checked={value}
          onChange={handleChange}
          readOnly={readOnly}
          aria-labelledby={labelledBy}
          aria-readonly={readOnly || undefined}
          disabled={disabled}
          tabIndex={tabIndex}
          data-lpignore="true"
        />
      </CheckboxLabel>
    </BottomHoverTooltip>
  );
};

/** `_styles` is for other style sheets to select. */
export const Checkbox = Object.assign(ControlledCheckbox, {
  _styles: { CheckboxContainer, CheckboxLabel },
});
