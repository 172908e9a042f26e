import { weakMapMemoize } from 'reselect';
import { getRecords } from '../../../../../lib/records/recordMap';
import { createNameGroups } from '../../../../context/groupByName';
import { matchFoldedName } from '../matchString';

type MaybeText = string | null | undefined;
type Records<Item> = Readonly<Record<string, Item | undefined>>;

const NO_RECORDS = {};

/**
 * Finds what belongs to the records of a name. The names are folded once for each version of the
 * records, so that a key press only has to compare them.
 */
export const createNameIndex = <Item extends object, Found>(
  getNames: (record: Item) => readonly MaybeText[],
  getFound: (record: Item) => Found,
) => {
  const groupByName = weakMapMemoize((records: Records<Item>) => {
    const groups = createNameGroups<Found>();
    for (const record of getRecords(records)) {
      if (!record) continue;
      for (const name of getNames(record)) groups.add(name ?? '', getFound(record));
    }
    return groups.getAll();
  });

  return (records: Records<Item> | undefined, value: string, partial: boolean): Set<Found> => {
    const all = new Set<Found>();
    for (const { normalizedVal, items } of groupByName(records ?? NO_RECORDS)) {
      if (matchFoldedName(normalizedVal, value, partial)) for (const each of items) all.add(each);
    }
    return all;
  };
};
