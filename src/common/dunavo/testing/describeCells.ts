/*
 * Turns cells into plain data, so that the results of two engines can be compared by content.
 */
import type { Cell, CellKey } from '../types/cell';
import type { CellStore } from '../types/engine';
import type { ScheduleEntity } from '../types/entities';

const describeCell = ({ items, workDays, dayHours, loggedHours, height }: Cell) => ({
  workDays,
  dayHours,
  loggedHours,
  height,
  items: items.map(({ entity, ...item }) => {
    // Only these fields of the record are kept; one that its kind lacks becomes `undefined`.
    const { start_date, end_date, hours, length, people_id }: ScheduleEntity = entity;
    return { ...item, record: { start_date, end_date, hours, length, people_id } };
  }),
});

/** What the cells show, free of the records, which other engines may write to. */
export const describeCells = (cells: CellStore, keys: readonly CellKey[]) =>
  Object.fromEntries(
    keys.flatMap((key) => {
      const cell = cells._getCell(key);
      // A cell that was emptied thus equals one that was never made.
      const isEmpty = !cell || cell.items.length === 0;
      return isEmpty ? [] : [[key, describeCell(cell)]];
    }),
  );
