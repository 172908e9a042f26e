import { useEffect } from 'react';
import { useFormContext } from 'react-hook-form';

/** Checks a field of the form around it when the form is submitted, on show or not. */
export const useFormFieldValidation = <Value>(
  name: string,
  /** Gives a message for a value that is wrong. */
  validate: (value: Value) => string | undefined,
): void => {
  const { register, unregister } = useFormContext();
  useEffect(() => {
    register(name, { validate });
  }, [register, name, validate]);
  useEffect(() => () => unregister(name, { keepValue: true }), [unregister, name]);
};
