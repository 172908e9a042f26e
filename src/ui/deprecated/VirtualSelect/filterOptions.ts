/*
 * Works out which rows a select offers for its text, and which of them is highlighted. Options
 * must pass the disallowed list and, in a search, the text match; a creatable select may then get
 * a last row for the typed name. The result is merged over the old state, so a `highlightedIndex`
 * or `scrollToIndex` that is left out keeps its old value.
 */
import { trimName } from '@/libs/utils/strings';
import { createCellMeasurerCache } from './createCellMeasurerCache';
import type { Search, SelectState } from './SelectState';
import type { SelectRow, VirtualSelectProps } from './VirtualSelectProps';

type Filtered = Pick<
  SelectState,
  'filteredOptions' | 'filteredBy' | 'groupStartIndices' | 'cache'
> &
  Partial<Pick<SelectState, 'highlightedIndex' | 'scrollToIndex'>>;

/** Keyboards have the straight apostrophe alone, names often the curly one. */
const straighten = (text: string) => text.replaceAll('’', "'");

/**
 * Expects `typed` in lower case with straight apostrophes; here only the label is straightened.
 */
const createMatcher = (typed: string, startsWith: boolean) => {
  const matches = (label: string) => {
    const text = straighten(label);
    return startsWith ? text.startsWith(typed) : text.includes(typed);
  };
  return ({ normalizedLabel, normalizedGroupName }: SelectRow) =>
    matches(normalizedLabel) || (!!normalizedGroupName && matches(normalizedGroupName));
};

/**
 * A group starts wherever the name differs from that of the row before: groups a, a, b give 0 and
 * 2.
 */
const findGroupStarts = (rows: readonly SelectRow[]) => {
  const starts = new Set<number>();
  rows.forEach(({ groupName }, index) => {
    if (index === 0 || groupName !== rows[index - 1]?.groupName) starts.add(index);
  });
  return starts;
};

const createRow = (text: string): SelectRow => ({
  value: text,
  label: text,
  normalizedLabel: text.toLowerCase(),
  isCreate: true,
});

/** Whoever types a name in full means that one, and not the first that contains it. */
export const createNamesakeMatcher = (typed: string) => {
  const name = trimName(straighten(typed.toLowerCase()));
  return ({ normalizedLabel, label, isCreate }: SelectRow) =>
    !isCreate &&
    (straighten(normalizedLabel) === name ||
      (typeof label === 'string' && straighten(label.toLowerCase()) === name));
};

/** The rows on offer. `isOpening`: the text is the value's, by which a row is highlighted. */
export const filterOptions = (
  props: VirtualSelectProps,
  { options, inputVal, isSearching }: Search,
  isOpening = false,
): Filtered => {
  const { disallowedOptions = [], groupedOptions, creatable, filterUsingStartsWith } = props;
  const typed = straighten(inputVal.toLowerCase());
  const matches = createMatcher(typed, isOpening || !!filterUsingStartsWith);
  const disallowed = new Set(disallowedOptions.map(({ value }) => value));

  const rows = options.filter(
    (option) => !disallowed.has(option.value) && (!isSearching || matches(option)),
  );
  // Taken before the create row is added, so that this row never counts as the start of a group.
  const groupStartIndices = groupedOptions ? findGroupStarts(rows) : new Set<number>();

  // Disallowed options count too: a name that exists but isn't on offer gets no create row.
  const isKnown = () =>
    rows.some(({ normalizedLabel }) => straighten(normalizedLabel) === typed) ||
    disallowedOptions.some(({ label }) => straighten(String(label).toLowerCase()) === typed);
  const newName = creatable && trimName(inputVal);
  if (newName && !isKnown()) rows.push(createRow(newName));

  const filtered: Filtered = {
    filteredOptions: rows,
    filteredBy: { options, inputVal, isSearching },
    groupStartIndices,
    cache: createCellMeasurerCache(),
  };
  if (!typed || rows.length === 0 || (isOpening && isMarkedList(props))) return filtered;

  // In a search for "ann", the rows "Joann" and "Ann" give 1, the exact name; without one, the
  // first row is taken. Outside a search, -1 leaves the highlight as it was.
  const found = isSearching
    ? Math.max(rows.findIndex(createNamesakeMatcher(typed)), 0)
    : rows.findIndex(matches);
  if (found >= 0) filtered.highlightedIndex = found;
  if (found > 0) filtered.scrollToIndex = found;
  return filtered;
};

/** Its options tell by themselves which of them are chosen. */
export const isMarkedList = ({ options, groupedOptions }: VirtualSelectProps) =>
  typeof (options ?? groupedOptions?.[0]?.options)?.[0]?.selected === 'boolean';
