import type { ScheduleRow } from '@/common/dunavo/Data/useScheduleRows';
import type { CellItem } from '@/common/dunavo/types/cell';
import type { ScheduleEntity } from '@/common/dunavo/types/entities';
import { isSameId } from '@/common/lib/acl/ids';
import type { Point } from './linkCurve';

/** From the end of the parent's bar to the start of the child's, in the frame of the rows. */
export type Arrow = { from: Point; to: Point };

const findAround = (element: unknown, className: string): HTMLElement | null =>
  element instanceof Element ? element.closest<HTMLElement>(`.${className}`) : null;

export const findItemElement = ({ _boxRef }: Pick<CellItem, '_boxRef'>): HTMLElement | null =>
  findAround(_boxRef, 'ItemWrapper');

/** Whether the row is that of the person who leads the task; the others' rows show no links. */
export const isFirstPersonRow = (row: ScheduleRow, { people_ids }: ScheduleEntity): boolean =>
  row.type === 'person' && isSameId(people_ids?.[0], row.data.people_id);

const isOfAnotherPerson = (row: ScheduleRow, entity: ScheduleEntity) =>
  row.type === 'person' && (entity.people_ids?.length ?? 0) > 1 && !isFirstPersonRow(row, entity);

const getPlace = (itemElement: HTMLElement | null, cellElement: HTMLElement | null) => {
  const rowGroup = cellElement?.offsetParent;
  if (!itemElement || !cellElement || !rowGroup) return undefined;
  const left = cellElement.offsetLeft + itemElement.offsetLeft;
  const y =
    Number(rowGroup.getAttribute('data-translate-y')) +
    itemElement.offsetTop +
    itemElement.offsetHeight / 2;
  return { left, right: left + itemElement.offsetWidth, y };
};

/** Nothing while either end is out of sight. */
export const measureLinkArrow = (
  item: CellItem,
  parent: CellItem | undefined,
  row: ScheduleRow | undefined,
  cellElement: HTMLElement | null,
): Arrow | undefined => {
  const entity: ScheduleEntity = item.entity;
  if (!parent || !item.isStart || !entity.people_ids) return undefined;
  if (row && isOfAnotherPerson(row, entity)) return undefined;
  const end = getPlace(findItemElement(item), cellElement);
  const parentElement = findItemElement(parent);
  const start = getPlace(parentElement, findAround(parentElement, 'MainCell-Wrapper'));
  return start && end && { from: { x: start.right, y: start.y }, to: { x: end.left, y: end.y } };
};
