import type { Cell } from '@/common/dunavo/types/cell';

type PersonStatus = { name?: string; color?: string };

/** Empty for a person without a status on the given visible day of the week. */
export const getPersonStatusToday = (
  currentWeekCell: Pick<Cell, 'items'> | null | undefined,
  dayOfWeek: number,
): PersonStatus => {
  const item = currentWeekCell?.items?.find(({ type, x }) => type === 'status' && x === dayOfWeek);
  if (item?.type !== 'status' || !item.entity || !('status_id' in item.entity)) return {};
  const { status_name, status_type_name, color } = item.entity;
  return { name: status_name || status_type_name, color };
};
