import { getRecords } from '../../../../../lib/recordMap';
import { memoizePerRecord } from '../../../../../selectors/lib/memoizePerRecord';
import { normalize } from '../../../../helpers/normalize';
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
  const groupByName = memoizePerRecord((records: Records<Item>) => {
    const groups = new Map<string, { name: string; found: Found[] }>();
    // Most names occur many times in the same form, which is then folded once.
    const groupsByExactName = new Map<MaybeText, { found: Found[] }>();
    const addGroup = (exactName: MaybeText) => {
      const name = normalize(exactName);
      const group = groups.get(name) ?? { name, found: [] };
      groups.set(name, group);
      groupsByExactName.set(exactName, group);
      return group;
    };
    for (const record of getRecords(records)) {
      if (!record) continue;
      for (const name of getNames(record)) {
        const group = groupsByExactName.get(name) ?? addGroup(name);
        group.found.push(getFound(record));
      }
    }
    return [...groups.values()];
  });

  return (records: Records<Item> | undefined, value: string, partial: boolean): Set<Found> => {
    const all = new Set<Found>();
    for (const { name, found } of groupByName(records ?? NO_RECORDS)) {
      if (matchFoldedName(name, value, partial)) for (const each of found) all.add(each);
    }
    return all;
  };
};
