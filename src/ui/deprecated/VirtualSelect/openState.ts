import { filterOptions, isMarkedList } from './filterOptions';
import type { SelectState } from './SelectState';
import type { VirtualSelectProps } from './VirtualSelectProps';

/** The list opens, with the value's row highlighted or the first one that the text stands for. */
export const openState = (state: SelectState, props: VirtualSelectProps): SelectState | null => {
  if (state.isOpen) return null;

  const { filteredOptions, selectedOption, highlightedIndex } = state;
  const valueRow =
    selectedOption && !isMarkedList(props) ? filteredOptions.indexOf(selectedOption) : -1;
  const opened = { ...state, isOpen: true, hasBeenSteered: false, highlightedIndex: valueRow };

  if (props.clearInputOnDropdownOpen) {
    return { ...opened, inputVal: '', scrollToIndex: highlightedIndex };
  }
  return { ...opened, scrollToIndex: -1, ...filterOptions(props, state, true) };
};
