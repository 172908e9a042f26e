import { getRecords } from '../../../../../lib/records/recordMap';
import type { FilterContext } from '../../../types';

/** Ids as the records hold them; nothing stands for the lack of one. */
export type IdSet = ReadonlySet<number | string | undefined>;

/** Gives the ids of the records that a folded value stands for. */
export type Extractor = (context: FilterContext, value: string, partial: boolean) => IdSet;

const NO_RECORDS = {};

/** The ids, or another field, of the records that match. */
export const collectIds = <Item extends object, Field extends keyof Item>(
  records: Readonly<Record<string, Item | undefined>> | undefined,
  field: Field,
  isMatch: (record: Item) => boolean,
): Set<Item[Field]> => {
  const ids = new Set<Item[Field]>();
  for (const record of getRecords<Item | undefined>(records ?? NO_RECORDS)) {
    if (record && isMatch(record)) ids.add(record[field]);
  }
  return ids;
};
