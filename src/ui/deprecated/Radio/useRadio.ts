import { useState } from 'react';
import type { RadioOption } from './Radio';

type StartOption = RadioOption & {
  /** Chosen at the start. */
  default?: boolean;
};

/**
 * Keeps the choice among the options, which needn't have values: their positions stand in. Gives
 * the chosen option and the properties for `Radio`.
 */
export const useRadio = <Option extends StartOption>(options: readonly Option[]) => {
  const [start] = useState(() =>
    Math.max(
      0,
      options.findIndex((option) => option.default),
    ),
  );
  const [choice, onChange] = useState<unknown>();

  const optionsWithValues = options.map((option, position) => ({
    ...option,
    value: option.value === undefined ? position : option.value,
  }));
  const chosen =
    choice === undefined ? start : optionsWithValues.findIndex(({ value }) => value === choice);
  const value = choice === undefined ? optionsWithValues[start]?.value : choice;

  return [options[chosen], { options: optionsWithValues, value, onChange }] as const;
};
