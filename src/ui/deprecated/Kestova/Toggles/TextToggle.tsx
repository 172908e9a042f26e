/*
 * Draws a radio group as a row of segments, with the selection held by the owner: `value` is
 * matched to an option, a choice is reported through `onChange`, and the highlight moves once a
 * new `value` comes back. The options are drawn twice, as labels of radio buttons and as copies
 * hidden from screen readers, which `useHighlight` uncovers at the selected place. In toggle mode
 * an overlay lies over the segments and takes the clicks; the preview of the next option is the
 * one state kept here.
 */
import { type MouseEvent, type ReactNode, useMemo, useState } from 'react';
import { isLooselyEqual } from '@/ui/helpers/isLooselyEqual';
import { joinClasses } from '@/ui/helpers/joinClasses';
import { getOptionId } from './getOptionId';
import * as styles from './textToggle.css';
import { useHighlight } from './useHighlight';

interface TextToggleOption {
  /** No two of a toggle may be equal. */
  label: string;
  value?: unknown;
  /** Stands in the label's place, without padding. */
  labelElement?: ReactNode;
  subLabel?: string;
  /** The selected segment still feels the pointer, for a tooltip inside it. */
  hasTooltip?: boolean;
}

interface TextToggleProps<Option extends TextToggleOption> {
  className?: string;
  /** Toggles on one page need different names. */
  name?: string;
  /**
   * Best kept as the same array between renders: a new one makes the ids anew and has the
   * highlight measured again.
   */
  options?: readonly Option[];
  /**
   * Compared loosely, so '2' selects the option with the value 2.
   */
  value?: unknown;
  disabled?: boolean;
  /** For `toggle` alone. */
  onClick?: (event: MouseEvent<HTMLElement>) => void;
  onChange?: (option: Option, name: string) => void;
  /** A click anywhere goes on to the next option. */
  toggle?: boolean;
  /**
   * The name has to exist in the variants of the label, the highlight and the copies too.
   */
  variant?: keyof typeof styles.container;
}

/**
 * One constant array, because a fresh default on each render would restart the effect in
 * `useHighlight` that depends on the options.
 */
const NO_OPTIONS: readonly never[] = [];

/**
 * Used for the segment and for its copy, so a `labelElement` is mounted twice and should hold no
 * id of its own.
 */
const Content = ({ label, labelElement, subLabel }: TextToggleOption) => (
  <>
    {labelElement ?? label}
    {subLabel && <> {<span className={styles.subLabel}>{subLabel}</span>}</>}
  </>
);

export const TextToggle = <Option extends TextToggleOption>({
  className,
  name = 'defaultToggleName',
  options = NO_OPTIONS,
  value,
  disabled = false,
  onClick,
  onChange,
  toggle = false,
  variant = 'default',
}: TextToggleProps<Option>) => {
  // These serve as keys and tie labels to inputs. Labels that differ only in form, such as "Log
  // Time" and "logTime", give the same id and can't stand in one toggle.
  const ids = useMemo(() => options.map(({ label }) => getOptionId(name, label)), [name, options]);
  // No match gives -1, which becomes 0: the first option then shows as selected, without a call of
  // `onChange`.
  const selectedIndex = Math.max(
    0,
    options.findIndex((option) => isLooselyEqual(option.value, value)),
  );
  // Of three options, index 2 leads to 3 % 3 = 0. Without options the result is NaN, for which
  // `choose` finds nothing to report.
  const nextIndex = (selectedIndex + 1) % options.length;
  const [previewIndex, setPreviewIndex] = useState<number>();
  const container = useHighlight(selectedIndex, options, variant);

  const choose = (index: number) => {
    const option = options[index];
    if (option && !disabled) onChange?.(option, name);
  };

  // The preview goes first, since the segment it marks is about to be the selected one; it returns
  // when the pointer next enters the overlay. `onClick` runs before `onChange`.
  const advance = (event: MouseEvent<HTMLElement>) => {
    setPreviewIndex(undefined);
    onClick?.(event);
    choose(nextIndex);
  };

  // `useHighlight` finds its elements by this structure: the labels are direct children in the
  // order of the options, and the highlight is the last child with the group of copies first
  // inside it. The input stands right before its label, where the focus ring looks for it.
  return (
    <div
      ref={container}
      role="radiogroup"
      className={joinClasses(styles.container[variant], className)}
      data-disabled={disabled}
    >
      {toggle && !disabled && (
        // biome-ignore lint/a11y/noStaticElementInteractions: the keyboard has the radio buttons
        // biome-ignore lint/a11y/useKeyWithClickEvents: as above
        <div
          className={styles.overlay}
          data-testid="TextToggleOverlay"
          onMouseEnter={() => setPreviewIndex(nextIndex)}
          onMouseLeave={() => setPreviewIndex(undefined)}
          onClick={advance}
        />
      )}
      {options.map((option, index) => [
        <input
          key={`${ids[index]} input`}
          type="radio"
          className={styles.input}
          id={ids[index]}
          name={name}
          value={String(option.value)}
          data-value={option.value}
          checked={index === selectedIndex}
          disabled={disabled}
          onChange={() => choose(index)}
        />,
        <label
          key={ids[index]}
          htmlFor={ids[index]}
          className={joinClasses(
            styles.label[variant],
            !!option.labelElement && styles.labelWithCustomContent,
          )}
          data-testid={ids[index]}
          data-disabled={disabled || (index === selectedIndex && !option.hasTooltip)}
          data-hover={index === previewIndex}
        >
          <Content {...option} />
        </label>,
      ])}
      <div className={styles.states[variant]} aria-hidden>
        <div className={styles.statesGroup}>
          {options.map((option, index) => (
            <span
              key={ids[index]}
              className={joinClasses(
                styles.statesGroupLabel[variant],
                !!option.labelElement && styles.labelWithCustomContent,
              )}
              data-disabled={disabled}
            >
              <Content {...option} />
            </span>
          ))}
        </div>
      </div>
    </div>
  );
};
