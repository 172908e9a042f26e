import { getRecords } from '../../../../../lib/recordMap';
import { memoizePerRecord } from '../../../../../selectors/lib/memoizePerRecord';
import { normalize } from '../../../../helpers/normalize';
import { matchFoldedName } from '../matchString';

type Records<Item> = Readonly<Record<string, Item | undefined>>;

const NO_RECORDS = {};

/**
 * Finds what belongs to the records of a name. Names are folded once for each version of the
 * records, so that a key press only has to compare them.
 */
export const createNameIndex = <Item extends object, Found>(
  getNames: (record: Item) => readonly (string | null | undefined)[],
  getFound: (record: Item) => Found,
) => {
  const groupByName = memoizePerRecord((records: Records<Item>) => {
    const groups = new Map<string, Found[]>();
    for (const record of getRecords(records)) {
      if (!record) continue;
      for (const text of getNames(record)) {
        const name = normalize(text);
        const group = groups.get(name);
        if (group) group.push(getFound(record));
        else groups.set(name, [getFound(record)]);
      }
    }
    return groups;
  });

  return (records: Records<Item> | undefined, value: string, partial: boolean): Set<Found> => {
    const found = new Set<Found>();
    for (const [name, group] of groupByName(records ?? NO_RECORDS)) {
      if (matchFoldedName(name, value, partial)) for (const each of group) found.add(each);
    }
    return found;
  };
};
