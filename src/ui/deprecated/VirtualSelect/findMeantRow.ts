import { trimName } from '@/libs/utils/strings';
import { createNamesakeMatcher, filterOptions } from './filterOptions';
import type { SelectState } from './SelectState';
import type { SelectRow, VirtualSelectProps } from './VirtualSelectProps';

/** The one row that the typed text names, or else finds alone. */
export const findMeantRow = (
  props: VirtualSelectProps,
  state: SelectState,
): SelectRow | undefined => {
  const { selectedOption } = state;
  // The text is as it was. Others may be called the same.
  if (selectedOption?.normalizedLabel === state.inputVal.toLowerCase()) return selectedOption;
  const inputVal = trimName(state.inputVal);
  const { filteredOptions } = filterOptions(props, { ...state, inputVal });
  const namesakes = filteredOptions.filter(createNamesakeMatcher(inputVal));
  const [only, ...others] = namesakes.length > 0 ? namesakes : filteredOptions;
  return inputVal && others.length === 0 && !only?.disabled ? only : undefined;
};
