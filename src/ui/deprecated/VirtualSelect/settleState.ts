/*
 * Brings the state of a select in line with its props. `settleState` derives the options when a
 * source prop is another object, shows the value's text while the select is closed, and filters
 * only if the options, the text or the search mode differ from those last filtered by. Each step
 * reads what the one before has written. An open select with nothing to update gets back the very
 * state it passed in.
 */
import { createCellMeasurerCache } from './createCellMeasurerCache';
import { deriveOptions } from './deriveOptions';
import { filterOptions } from './filterOptions';
import type { Search, SelectState } from './SelectState';
import type { SelectRow, VirtualSelectProps } from './VirtualSelectProps';

/**
 * Serves the initial state both as its search and as `filteredBy`, so that it counts as filtered
 * until options or a text come in.
 */
const NOTHING: Search = { options: [], inputVal: '', isSearching: false };

export const INITIAL_STATE: SelectState = {
  ...NOTHING,
  sources: {},
  filteredOptions: [],
  filteredBy: NOTHING,
  groupStartIndices: new Set(),
  cache: createCellMeasurerCache(),
  highlightedIndex: -1,
  mouseDownIndex: -1,
  scrollToIndex: -1,
  isOpen: false,
  hasBeenSteered: false,
  valueIndex: -1,
};

/** The number 12 is the value of the option "12". */
export const isSameValue = (one: unknown, other: unknown) =>
  one === other ||
  (typeof one === 'number' && typeof other === 'string' && String(one) === other) ||
  (typeof one === 'string' && typeof other === 'number' && one === String(other));

const toInputText = ({
  selectedLabel,
  label,
}: SelectRow | { selectedLabel?: undefined; label: unknown }) => {
  const content = selectedLabel || label;
  return typeof content === 'string' || typeof content === 'number' ? String(content) : '';
};

/** A closed select shows what is chosen, whatever was typed. */
const showValue = (
  { value = '', creatable }: VirtualSelectProps,
  { options }: SelectState,
): Partial<SelectState> => {
  // A value without an option gives -1 and no `selectedOption`. The input then shows the value
  // itself if the select is creatable, and otherwise stays empty.
  const valueIndex = options.findIndex((option) => isSameValue(option.value, value));
  const selectedOption = options[valueIndex];
  const ownText = creatable ? value : '';
  return {
    valueIndex,
    selectedOption,
    inputVal: toInputText(selectedOption ?? { label: ownText }),
  };
};

/**
 * A create row has the typed text as its value, which an option may have too; `isCreate` tells
 * them apart.
 */
const isSameRow = (one: SelectRow, other: SelectRow) =>
  one.value === other.value && one.isCreate === other.isCreate;

const isFilteredBy = ({ filteredBy, options, inputVal, isSearching }: SelectState) =>
  filteredBy.options === options &&
  filteredBy.inputVal === inputVal &&
  filteredBy.isSearching === isSearching;

/** Options that come in while the list is open mustn't slip another row under the highlight. */
const followHighlight = (last: SelectState, next: SelectState): SelectState => {
  const highlighted = last.filteredOptions[last.highlightedIndex];
  const hasNewSearch =
    last.filteredBy.inputVal !== next.inputVal || last.filteredBy.isSearching !== next.isSearching;
  if (!last.isOpen || !highlighted || hasNewSearch) return next;
  // With rows a, b and the highlight on b, an x that comes in before them moves it from 1 to 2.
  const highlightedIndex = next.filteredOptions.findIndex((row) => isSameRow(row, highlighted));
  // The highlighted row is gone. After a search by text, or if the option has merely become
  // disallowed, the highlight stays as `next` has it; otherwise -1 clears it.
  if (highlightedIndex < 0) {
    const isFoundByText = next.isSearching && next.inputVal !== '';
    const isOnlyDisallowed = next.options.some(({ value }) => value === highlighted.value);
    if (isFoundByText || isOnlyDisallowed) return next;
  }
  return { ...next, highlightedIndex, scrollToIndex: last.scrollToIndex };
};

/** What follows from new props or a change of the state; in this order, before each drawing. */
export const settleState = (props: VirtualSelectProps, last: SelectState): SelectState => {
  const { options, groupedOptions, disallowedOptions } = props;
  const { sources } = last;
  let state = last;
  if (
    sources.options !== options ||
    sources.groupedOptions !== groupedOptions ||
    sources.disallowedOptions !== disallowedOptions
  ) {
    // `deriveOptions` doesn't read the disallowed options, but its fresh array makes
    // `isFilteredBy` fail, and so they are filtered out anew.
    state = {
      ...state,
      sources: { options, groupedOptions, disallowedOptions },
      options: deriveOptions(props),
    };
  }
  if (!state.isOpen) state = { ...state, ...showValue(props, state) };
  if (isFilteredBy(state)) return state;
  return followHighlight(last, { ...state, ...filterOptions(props, state) });
};
