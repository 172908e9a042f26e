import type { CellItem } from '@/common/dunavo/types/cell';
import { deepCopy } from '@/common/dunavo/util/deepCopy';
import { config } from '@/libs/config/config';
import { getReadableLocale } from '@/libs/utils/getReadableLocale';
import type { SingleDayItem } from './SingleDayItem';

let collator: Intl.Collator | undefined;

const compareKeys = (a: CellItem, b: CellItem) => {
  collator ??= new Intl.Collator(getReadableLocale(config.locale));
  return collator.compare(a.key, b.key);
};

const cutToOneDay = ({ entity, ...placing }: CellItem): SingleDayItem =>
  Object.assign(deepCopy(placing), {
    entity,
    x: 0,
    w: 1,
    isStart: true,
    isEnd: true,
  }) as SingleDayItem;

/**
 * The items of one visible day out of a week's, stacked without the gaps that other days leave. They
 * lie in the week's order, and are listed by their keys.
 */
export const extractSingleDayItems = (
  cellItems: readonly CellItem[] | null | undefined,
  subCol: number,
): { items: SingleDayItem[]; scheduledHours: number } => {
  const items = (cellItems ?? [])
    .filter(({ x, w }) => x <= subCol && subCol <= x + w - 1)
    .map(cutToOneDay)
    .sort((a, b) => (a.sortIdx ?? 0) - (b.sortIdx ?? 0));

  let top = 0;
  for (const item of items) {
    if (!item.h) continue;
    item.y = top;
    top += item.h;
  }
  return { items: items.sort(compareKeys), scheduledHours: top };
};
