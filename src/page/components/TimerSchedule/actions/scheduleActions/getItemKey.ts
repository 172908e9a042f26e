import type { CellItem } from '@/common/dunavo/types/cell';

/** Under which the item stands among the selected ones. */
export const getItemKey = ({ type, entityId }: Pick<CellItem, 'type' | 'entityId'>): string =>
  `${type}-${entityId}`;
