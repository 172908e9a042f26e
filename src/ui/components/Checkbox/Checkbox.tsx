/*
 * Draws a Radix checkbox and its label in one box, whose aria attributes the style sheet reads.
 * Both disabled and readOnly switch the primitive off; the outer box alone tells them apart, so
 * that a read-only one can keep its usual look.
 */
import { Checkbox as Primitive } from 'radix-ui';
import { type MouseEventHandler, type ReactNode, useId } from 'react';
import { joinClasses } from '@/ui/helpers/joinClasses';
import {
  checkbox,
  checkboxButton,
  checkIcon,
  checkIconPath,
  indicator,
  label as labelClass,
} from './checkbox.css';

interface CheckboxProps {
  /**
   * With this set, the owner holds the state: a click only reports the wished value, and the box
   * changes once the owner passes it back.
   */
  checked?: boolean;
  defaultChecked?: boolean;
  disabled?: boolean;
  /** Can't be changed, but looks as usual. */
  readOnly?: boolean;
  label?: ReactNode;
  /**
   * Gets a plain boolean: whatever state the primitive reports other than true, such as
   * "indeterminate", arrives as false.
   */
  onChange?: (isChecked: boolean) => void;
  onClick?: MouseEventHandler<HTMLButtonElement>;
  size?: 'default' | 'small';
  className?: string;
}

export const Checkbox = ({
  checked,
  defaultChecked,
  disabled,
  readOnly,
  label,
  onChange,
  onClick,
  size = 'default',
  className,
}: CheckboxProps) => {
  // The two ids tie button and label together both ways: htmlFor lets a click on the text toggle
  // the box, and aria-labelledby gives the box its name.
  const boxId = useId();
  const labelId = useId();
  return (
    // biome-ignore lint/a11y/useAriaPropsSupportedByRole: the style sheet reads both
    <div
      className={joinClasses(checkbox, className)}
      aria-disabled={disabled}
      aria-readonly={readOnly}
    >
      <Primitive.Root
        id={boxId}
        className={checkboxButton({ size })}
        aria-labelledby={labelId}
        checked={checked}
        defaultChecked={defaultChecked}
        disabled={disabled || readOnly}
        onClick={onClick}
        onCheckedChange={(state) => onChange?.(state === true)}
      >
        <Primitive.Indicator forceMount className={indicator}>
          <svg
            className={checkIcon}
            width="10"
            height="8"
            viewBox="0 0 10 8"
            stroke="black"
            fill="none"
            aria-hidden
          >
            <path
              className={checkIconPath}
              d="M1.3833 4.83191L3.509 6.95761L9.11664 1.34997"
              strokeLinecap="round"
              strokeLinejoin="round"
              strokeWidth={1.5}
            />
          </svg>
        </Primitive.Indicator>
      </Primitive.Root>
      <label id={labelId} htmlFor={boxId} className={labelClass({ size })}>
        {label}
      </label>
    </div>
  );
};
