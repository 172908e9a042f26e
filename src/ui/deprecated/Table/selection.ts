import { getGroupValue } from './buildRows';
import { type BuiltRow, isGroupHeader, type TableRow } from './TableRow';

type RowKey = TableRow['key'];

/** Whatever is marked is held, and found again, as its text. */
type Marks = Record<string, true>;

export type Selection = {
  /** Rows that the owner leaves out for a while, as in a search, stay among them. */
  selected: Marks;
  /** The rows that a group's own checkbox, or select-all, has selected. */
  selectedGroups: Record<string, RowKey[]>;
  /** The groups of which none has been changed since. */
  selectedAllGroups: Marks;
};

export const NOTHING_SELECTED: Selection = {
  selected: {},
  selectedGroups: {},
  selectedAllGroups: {},
};

/** Names of groups are anybody's words, "constructor" among them. */
export const isMarked = (marks: object, key: unknown) => Object.hasOwn(marks, String(key));

const without = <Value>(marks: Record<string, Value>, keys: readonly RowKey[]) => {
  const rest = { ...marks };
  for (const key of keys) delete rest[key];
  return rest;
};

const mark = (keys: readonly RowKey[]): Marks =>
  Object.fromEntries(keys.map((key) => [key, true as const]));

const toTableRows = (rows: readonly BuiltRow[]) =>
  rows.filter((row): row is TableRow => !isGroupHeader(row));

export const toggleRow = (selection: Selection, id: RowKey, group: unknown): Selection => {
  const { selected, selectedAllGroups } = selection;
  return {
    ...selection,
    selected: isMarked(selected, id) ? without(selected, [id]) : { ...selected, ...mark([id]) },
    selectedAllGroups:
      group === undefined ? selectedAllGroups : without(selectedAllGroups, [String(group)]),
  };
};

export const toggleGroup = (
  { selected, selectedGroups, selectedAllGroups }: Selection,
  rows: readonly BuiltRow[],
  value: unknown,
): Selection => {
  const group = String(value);
  if (isMarked(selectedGroups, group)) {
    return {
      selected: without(selected, selectedGroups[group] ?? []),
      selectedGroups: without(selectedGroups, [group]),
      selectedAllGroups: without(selectedAllGroups, [group]),
    };
  }

  const keys = toTableRows(rows)
    .filter((row) => row.canEdit && isInGroup(row, group))
    .map(({ key }) => key);
  if (keys.length === 0) return { selected, selectedGroups, selectedAllGroups };
  return {
    selected: { ...selected, ...mark(keys) },
    selectedGroups: { ...selectedGroups, [group]: keys },
    selectedAllGroups: { ...selectedAllGroups, [group]: true },
  };
};

const isInGroup = (row: TableRow, group: string) => {
  const value = getGroupValue(row);
  return value !== undefined && String(value) === group;
};

const selectAll = (rows: readonly BuiltRow[]): Selection => {
  const isGrouped = rows.some(isGroupHeader);
  const keys: RowKey[] = [];
  const groups = new Map<string, RowKey[]>();
  for (const row of toTableRows(rows)) {
    const value = getGroupValue(row);
    if (!row.canEdit || row.preventSelect || (isGrouped && value === undefined)) continue;
    keys.push(row.key);
    if (!isGrouped) continue;
    const group = groups.get(String(value));
    if (group) group.push(row.key);
    else groups.set(String(value), [row.key]);
  }
  return {
    selected: mark(keys),
    selectedGroups: Object.fromEntries(groups),
    selectedAllGroups: mark([...groups.keys()]),
  };
};

/** Selects nothing once anything is selected. */
export const toggleAll = (selection: Selection, rows: readonly BuiltRow[]): Selection =>
  Object.keys(selection.selected).length > 0 ? NOTHING_SELECTED : selectAll(rows);

const isCounted = (row: BuiltRow): row is TableRow => !isGroupHeader(row) && !row.preventSelect;

/** As its checkbox or select-all left it; rows may have come since. */
export const isGroupAllSelected = (
  { selected, selectedAllGroups }: Selection,
  rows: readonly BuiltRow[],
  group: unknown,
) =>
  isMarked(selectedAllGroups, group) &&
  rows
    .filter((row) => isCounted(row) && row.canEdit && isInGroup(row, String(group)))
    .every(({ key }) => isMarked(selected, key));

/** Rows that can't be edited count too: with one of them, not all can be selected. */
export const isAllSelected = ({ selected }: Selection, rows: readonly BuiltRow[]) =>
  rows.some(isCounted) && rows.every((row) => !isCounted(row) || isMarked(selected, row.key));
