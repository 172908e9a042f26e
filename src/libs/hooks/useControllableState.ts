/*
 * Keeps a value either in the hook or with its owner, depending on whether `prop` is undefined. A
 * change to the internal value is reported by an effect after the render, a change to a controlled
 * one directly from the setter.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { noop } from '@/libs/utils/noop';
import { useCallbackRef } from './useCallbackRef';

type ControllableState<T> = {
  /** When given, the owner holds the value and decides on each change. */
  prop?: T;
  /**
   * Read on the first render only; later changes have no effect.
   */
  defaultProp?: T;
  onChange?: (value: T) => void;
};

type NextValue<T> = T | ((previous: T | undefined) => T);

/**
 * A function is taken for an updater, so a value that is itself a function has to be wrapped in
 * one.
 */
const resolve = <T>(next: NextValue<T>, previous: T | undefined) =>
  typeof next === 'function' ? (next as (previous: T | undefined) => T)(previous) : next;

export const useControllableState = <T>({
  prop,
  defaultProp,
  onChange = noop,
}: ControllableState<T>) => {
  const [internalValue, setInternalValue] = useState(defaultProp);
  const lastInternalValue = useRef(internalValue);
  const handleChange = useCallbackRef(onChange);

  useEffect(() => {
    // True on mount, so the default value is not reported as a change.
    if (lastInternalValue.current === internalValue) return;
    lastInternalValue.current = internalValue;
    handleChange(internalValue as T);
  }, [internalValue, handleChange]);

  const isControlled = prop !== undefined;
  const setValue = useCallback(
    (next: NextValue<T>) => {
      if (!isControlled) {
        // The updater form lets several calls before one render build on each other.
        setInternalValue((previous) => resolve(next, previous));
        return;
      }
      const value = resolve(next, prop);
      if (value === undefined) {
        // An owner that stores it hands the control back, and no older value may return then.
        lastInternalValue.current = undefined;
        setInternalValue(undefined);
      }
      // With a prop of 1, asking for 2 calls `onChange(2)` and asking for 1 does nothing; the
      // shown value waits for a new prop.
      if (value !== prop) handleChange(value);
    },
    [isControlled, prop, handleChange],
  );

  return [isControlled ? prop : internalValue, setValue] as const;
};
