import type { KeyboardEvent, ReactNode, Ref } from 'react';
import { joinClasses } from '@/ui/helpers/joinClasses';
import IconArrowDown from '../Kestova/Icons/Icon/IconArrowDown';
import { dateInput, dateInputWrapper, hyphen, toggleButton } from './dateRangePicker.css';

export type Attribute = 'start' | 'end';

type DateInputWrapperProps = {
  /** Of the preset that the range follows. */
  label?: ReactNode;
  texts: Record<Attribute, string>;
  isOpen: boolean;
  showBothInputs: boolean;
  onFocus: () => void;
  onChange: (attribute: Attribute, text: string) => void;
  onKeyDown: (attribute: Attribute, event: KeyboardEvent) => void;
  endInputRef: Ref<HTMLInputElement>;
  toggleButtonRef: Ref<HTMLButtonElement>;
};

/** The inputs of a date-range field, between its preset's name and its arrow. */
export const DateInputWrapper = ({
  label,
  texts,
  isOpen,
  showBothInputs,
  onFocus,
  onChange,
  onKeyDown,
  endInputRef,
  toggleButtonRef,
}: DateInputWrapperProps) => {
  const getInputProps = (attribute: Attribute) => ({
    className: dateInput,
    type: 'text',
    'data-lpignore': true,
    value: texts[attribute],
    onFocus,
    onChange: (event: { target: { value: string } }) => onChange(attribute, event.target.value),
    onKeyDown: (event: KeyboardEvent) => onKeyDown(attribute, event),
  });

  return (
    <div className={joinClasses(dateInputWrapper, isOpen && 'active')}>
      {label}:
      <input aria-label="Start" {...getInputProps('start')} />
      {showBothInputs && (
        <>
          {' '}
          <span className={hyphen}>-</span>
          <input ref={endInputRef} aria-label="End" {...getInputProps('end')} />
        </>
      )}
      <button
        ref={toggleButtonRef}
        type="button"
        className={toggleButton}
        aria-label="Toggle date picker"
        aria-expanded={isOpen}
        // It has the focus once the calendar is closed, and Escape stays in the field.
        onKeyDown={(event) => event.key === 'Escape' && event.stopPropagation()}
      >
        <IconArrowDown />
      </button>
    </div>
  );
};
