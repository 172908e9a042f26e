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
    const groups = new Map<string, Found[]>();
    const groupsByExactName = new Map<MaybeText, Found[]>();
    const addGroup = (name: MaybeText) => {
      const foldedName = normalize(name);
      const group = groups.get(foldedName) ?? [];
      groups.set(foldedName, group);
      groupsByExactName.set(name, group);
      return group;
    };
    for (const record of getRecords(records)) {
      if (!record) continue;
      for (const name of getNames(record)) {
        const group = groupsByExactName.get(name) ?? addGroup(name);
        group.push(getFound(record));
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
