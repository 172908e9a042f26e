/*
 * Renders a button showing the chosen label, and a list from which to change it. The label is
 * local state, seeded once by `getDefaultValue`, so a later change of the `value` prop doesn't
 * move it. Choosing a row sets the label and closes the list; an effect then reports the new label
 * with its value.
 */
import {
  type HTMLAttributes,
  type KeyboardEvent,
  type Ref,
  useEffect,
  useId,
  useRef,
  useState,
} from 'react';
import { useCallbackRef } from '@/libs/hooks/useCallbackRef';
import { EscapeLayer } from '@/ui/components/EscapeLayer/EscapeLayer';
import { joinClasses } from '@/ui/helpers/joinClasses';
import { useOpenMenu } from '@/ui/helpers/useOpenMenu';
import { Button } from '../Buttons/Button';
import IconArrowDown from '../Icons/Icon/IconArrowDown';
import { button as buttonClass, container } from './dropdown.css';
import { getDefaultValue } from './getDefaultValue';
import { List } from './List';

interface DropdownProps<Value>
  extends Omit<HTMLAttributes<HTMLDivElement>, 'onChange' | 'children'> {
  ref?: Ref<HTMLDivElement>;
  /** The labels; no two may be equal. */
  options?: readonly string[];
  /** The value of each label, by position; without them the labels are the values. */
  mapToValues?: readonly Value[];
  /** The first choice only, a value or a label. */
  value?: Value | string;
  disabled?: boolean;
  onChange?: (choice: { label: string; value: Value | string | undefined }) => void;
}

export const Dropdown = <Value = string>({
  options = [],
  mapToValues = [],
  value,
  disabled = false,
  onChange,
  className,
  ...rest
}: DropdownProps<Value>) => {
  const [label, setLabel] = useState(() => getDefaultValue(options, mapToValues, value));
  const [isOpen, setIsOpen] = useState(false);
  const button = useRef<HTMLElement>(null);
  const list = useRef<HTMLDivElement>(null);
  const buttonId = useId();

  useOpenMenu({
    menu: list,
    trigger: button,
    isOpen,
    onPressOutside: () => setIsOpen(false),
  });

  // Clears the state rather than just hiding the list, so that enabling the dropdown again doesn't
  // reopen it.
  useEffect(() => {
    if (disabled) setIsOpen(false);
  }, [disabled]);

  // On opening, focus goes to the selected row, or to the first if the label matches none; an
  // empty list moves no focus.
  useEffect(() => {
    if (!isOpen) return;
    const rows = [...(list.current?.querySelectorAll<HTMLElement>('[role="option"]') ?? [])];
    (rows.find((row) => row.ariaSelected === 'true') ?? rows[0])?.focus();
  }, [isOpen]);

  // Begins as the initial label, so mounting reports nothing, and then holds the last label
  // reported.
  const reportedLabel = useRef(label);
  // Finds the value by position: with labels Hours and Days and values 1 and 7, Days has index 1
  // and gives 7. A label beyond the end of `mapToValues` gives undefined.
  const report = useCallbackRef((chosen: string) =>
    onChange?.({
      label: chosen,
      value: mapToValues.length > 0 ? mapToValues[options.indexOf(chosen)] : chosen,
    }),
  );
  useEffect(() => {
    if (label === undefined || label === reportedLabel.current) return;
    reportedLabel.current = label;
    report(label);
  }, [label, report]);

  // The list turns inert on closing, so focus must leave its row for the button. Tab and a press
  // outside skip this, leaving focus free to go where the user sends it.
  const closeFromInside = () => {
    setIsOpen(false);
    button.current?.focus();
  };

  const handleKeyInList = (event: KeyboardEvent<HTMLElement>) => {
    if (event.key === 'Tab') setIsOpen(false);
  };

  return (
    <div {...rest} className={joinClasses(className, container)}>
      <Button
        ref={button}
        id={buttonId}
        type="button"
        appearance="secondary"
        className={buttonClass}
        icon={IconArrowDown}
        iconSize={20}
        trailingIcon
        disabled={disabled}
        isActive={isOpen}
        aria-haspopup="listbox"
        aria-expanded={isOpen}
        onClick={() => setIsOpen(!isOpen)}
      >
        {label}
      </Button>
      {isOpen && <EscapeLayer onEscape={closeFromInside} />}
      <List
        ref={list}
        aria-labelledby={buttonId}
        options={options}
        value={label}
        isOpen={isOpen}
        onChange={(chosen) => {
          setLabel(chosen);
          closeFromInside();
        }}
        onKeyDown={handleKeyInList}
      />
    </div>
  );
};
