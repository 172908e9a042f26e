import type { CellMeasurerCache } from './createCellMeasurerCache';
import type { SelectRow, VirtualSelectProps } from './VirtualSelectProps';

/** What the rows on offer follow from. */
export type Search = {
  /** All options. */
  options: SelectRow[];
  /** The input's text. */
  inputVal: string;
  /** The user has typed since the list last closed. */
  isSearching: boolean;
};

/** An index is -1 for none. */
export type SelectState = Search & {
  /** What `options` come from. */
  sources: Pick<VirtualSelectProps, 'options' | 'groupedOptions' | 'disallowedOptions'>;
  /** The rows on offer; the one for a new value is the last. */
  filteredOptions: SelectRow[];
  /** What they were found by. */
  filteredBy: Search;
  /** Rows that a group's header stands above. */
  groupStartIndices: ReadonlySet<number>;
  cache: CellMeasurerCache;
  highlightedIndex: number;
  /** Pinned while the mouse button is held on a row. */
  mouseDownIndex: number;
  /** The list brings this row to its top when it opens, and whenever this changes. */
  scrollToIndex: number;
  isOpen: boolean;
  /** The user has typed or pressed an arrow key since the list opened. */
  hasBeenSteered: boolean;
  /** The position of `value` among all options. */
  valueIndex: number;
  selectedOption?: SelectRow;
};
