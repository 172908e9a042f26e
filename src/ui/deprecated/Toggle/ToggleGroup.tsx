/*
 * Draws a group of toggle buttons, with one or several on, and translates between the caller's
 * values and the JSON texts that the Radix primitive compares. `ToggleGroup` sends the look and
 * the read-only flag to the buttons through context, and the selection props to `SingleRoot` or
 * `MultipleRoot`. Each root turns its selection into texts for the primitive, and parses the texts
 * that come back before it selects them. `ToggleButton` has to write its value in the same way as
 * `encode`, or no button would match the selection.
 */
import { ToggleGroup as Primitive } from 'radix-ui';
import { type CSSProperties, type ReactNode, useId, useMemo } from 'react';
import { useControllableState } from '@/libs/hooks/useControllableState';
import { FieldLabel } from '../Label';
import { ToggleButton } from './ToggleButton';
import { ToggleGroupContext, type ToggleSettings } from './ToggleGroupContext';
import { toggleGroup } from './toggle.css';

type ToggleOption<Value> = { value: Value; label: ReactNode; subLabel?: ReactNode };

type SingleProps<Value> = {
  type?: 'single';
  /** The selection belongs to the owner while this is given. */
  value?: Value;
  defaultValue?: Value;
  /** Without a value once the selection is cleared. */
  onChange?: (value?: Value) => void;
  /** The selected button can't be pressed off. */
  disableUnselect?: boolean;
};

type MultipleProps<Value> = {
  type: 'multiple';
  value?: readonly Value[];
  defaultValue?: readonly Value[];
  onChange?: (values: readonly Value[]) => void;
  /**
   * A multiple group may be emptied, so the type refuses this setting.
   */
  disableUnselect?: undefined;
};

type RootProps = {
  /** Changes are ignored. */
  isLocked: boolean;
  className: string;
  disabled: boolean;
  rovingFocus: boolean;
  style?: CSSProperties;
  'aria-labelledby'?: string;
  children: ReactNode;
};

type ToggleGroupProps<Value> = (SingleProps<Value> | MultipleProps<Value>) &
  Partial<ToggleSettings> & {
    options?: readonly ToggleOption<Value>[];
    /** Buttons of the caller's own, in the place of `options`. */
    children?: ReactNode;
    optionStyle?: CSSProperties;
    label?: ReactNode;
    disabled?: boolean;
    className?: string;
    style?: CSSProperties;
    'aria-labelledby'?: string;
  };

// The primitive knows texts only, and an empty one for no selection.
const encode = (value: unknown) => (value === undefined ? '' : JSON.stringify(value));

/**
 * `isLocked` and `disableUnselect` are taken out by name, or `rootProps` would carry them on to
 * the primitive.
 */
const SingleRoot = <Value,>({
  value,
  defaultValue,
  onChange,
  disableUnselect,
  isLocked,
  ...rootProps
}: SingleProps<Value> & RootProps) => {
  const [selected, select] = useControllableState<Value | undefined>({
    prop: value,
    defaultProp: defaultValue,
    onChange,
  });
  const handleChange = (text: string) => {
    // The text is empty when the chosen button is pressed again. Values such as 0, false and null
    // still have texts (`0`, `false`, `null`), so they don't count as cleared.
    if (isLocked || (!text && disableUnselect)) return;
    // Parsing makes a new value: an object comes back equal in content but not identical, and a
    // Date comes back as a string.
    select(text ? JSON.parse(text) : undefined);
  };
  return (
    <Primitive.Root
      {...rootProps}
      type="single"
      value={encode(selected)}
      onValueChange={handleChange}
    />
  );
};

const MultipleRoot = <Value,>({
  value,
  defaultValue,
  onChange,
  isLocked,
  ...rootProps
}: MultipleProps<Value> & RootProps) => {
  // Without a value or a default nothing is chosen yet, and the `map` below needs a list.
  const [selected = [], select] = useControllableState<readonly Value[]>({
    prop: value,
    defaultProp: defaultValue,
    onChange,
  });
  // The primitive hands over the whole new list, not only the button pressed: with 1 on, a press
  // on 3 gives `1` and `3`.
  const handleChange = (texts: string[]) => {
    if (!isLocked) select(texts.map((text) => JSON.parse(text)));
  };
  return (
    <Primitive.Root
      {...rootProps}
      type="multiple"
      value={selected.map(encode)}
      onValueChange={handleChange}
    />
  );
};

export const ToggleGroup = <Value,>({
  options = [],
  children,
  optionStyle,
  label,
  disabled = false,
  readOnly = false,
  hideIfReadOnlyAndNotChecked = false,
  appearance = 'pill',
  color = 'default',
  size = 'medium',
  className,
  style,
  'aria-labelledby': labelledBy,
  ...selection
}: ToggleGroupProps<Value>) => {
  const labelId = useId();
  // Kept between renders, so that the buttons reading the context aren't redrawn unless a setting
  // changes.
  const settings = useMemo(
    () => ({ appearance, color, size, readOnly, hideIfReadOnlyAndNotChecked }),
    [appearance, color, size, readOnly, hideIfReadOnlyAndNotChecked],
  );
  // Read-only buttons aren't `disabled`, so `isLocked` covers both cases. The inline gap of 1
  // beats the gap from the class. An `aria-labelledby` from the caller wins over the group's own
  // label. Options are keyed by their JSON text, so no two may have the same one.
  const rootProps: RootProps = {
    isLocked: readOnly || disabled,
    className: toggleGroup({ gap: size === 'tiny' ? 'tiny' : 'default' }),
    disabled,
    rovingFocus: !readOnly,
    // Stitched buttons make one bar, with seams in the place of gaps.
    style: appearance === 'stitched' ? { gap: 1 } : undefined,
    'aria-labelledby': labelledBy ?? (label ? labelId : undefined),
    children:
      children ??
      options.map(({ value, label: words, subLabel }) => (
        <ToggleButton key={encode(value)} value={value} subLabel={subLabel} style={optionStyle}>
          {words}
        </ToggleButton>
      )),
  };

  // A group without a `type` is single. Changing the type mounts the other root, and a selection
  // that the group held itself is lost.
  return (
    <ToggleGroupContext value={settings}>
      <div className={className} style={style}>
        {label && (
          <FieldLabel as="div" id={labelId} style={{ marginBottom: 11 }}>
            {label}
          </FieldLabel>
        )}
        {selection.type === 'multiple' ? (
          <MultipleRoot {...selection} {...rootProps} />
        ) : (
          <SingleRoot {...selection} {...rootProps} />
        )}
      </div>
    </ToggleGroupContext>
  );
};
