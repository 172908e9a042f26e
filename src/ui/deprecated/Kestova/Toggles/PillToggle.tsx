import { type Ref, useState } from 'react';
import { joinClasses } from '@/ui/helpers/joinClasses';
import { knob, knobCarrier, track } from './pillToggle.css';

interface PillToggleProps<Value> {
  ref?: Ref<HTMLButtonElement>;
  className?: string;
  /** At the start, also as a stored 0 or 1; later changes don't move the switch. */
  checked?: boolean | number;
  /** What `onChange` is told for off and for on, in place of false and true. */
  values?: readonly [off: Value, on: Value];
  onChange?: (value: Value) => void;
}

/** A label around the switch names it. */
export const PillToggle = <Value = boolean>({
  ref,
  className,
  checked = false,
  values,
  onChange,
}: PillToggleProps<Value>) => {
  const [isOn, setIsOn] = useState(!!checked);

  const toggle = () => {
    setIsOn(!isOn);
    onChange?.(values ? values[isOn ? 0 : 1] : (!isOn as Value));
  };

  return (
    <button
      ref={ref}
      type="button"
      role="switch"
      aria-checked={isOn}
      className={joinClasses(className, track)}
      onClick={toggle}
    >
      <span className={knobCarrier}>
        <span className={knob} />
      </span>
    </button>
  );
};
