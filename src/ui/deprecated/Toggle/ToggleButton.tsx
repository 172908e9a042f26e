import { ToggleGroup as Primitive } from 'radix-ui';
import { type CSSProperties, type MouseEvent, type ReactNode, useContext } from 'react';
import { ToggleGroupContext } from './ToggleGroupContext';
import { subLabel as subLabelClass, toggleButton } from './toggle.css';

type ToggleButtonProps = {
  /** Anything that has a JSON text; two buttons are the same item when their texts are equal. */
  value: unknown;
  children?: ReactNode;
  subLabel?: ReactNode;
  style?: CSSProperties;
  disabled?: boolean;
  readOnly?: boolean;
  calloutId?: string;
};

// There is nothing to do on it, so the Tab key passes it by.
const readOnlyProps = { tabIndex: -1, onClick: (event: MouseEvent) => event.preventDefault() };

export const ToggleButton = ({
  value,
  children,
  subLabel,
  style,
  disabled = false,
  readOnly = false,
  calloutId,
}: ToggleButtonProps) => {
  const group = useContext(ToggleGroupContext);
  const { appearance, color, size, hideIfReadOnlyAndNotChecked } = group;
  const isReadOnly = readOnly || group.readOnly;

  return (
    <Primitive.Item
      value={JSON.stringify(value)}
      className={toggleButton({ appearance, color, size })}
      style={style}
      disabled={disabled}
      aria-readonly={isReadOnly}
      {...(isReadOnly && readOnlyProps)}
      data-hide-unchecked={hideIfReadOnlyAndNotChecked}
      data-callout-id={calloutId}
    >
      {children}
      {subLabel && <span className={subLabelClass}>{subLabel}</span>}
    </Primitive.Item>
  );
};
