/*
 * Groups the items of a schedule report into entries and collects their hours by day. registerItem
 * finds or creates the entry for a cell item inside the caller's ReportData, and the two functions
 * at the end add hours to the entry that it returns. Entries are shared between like items and
 * changed in place, so an item has to be registered before its hours can be added.
 */
import { accumulateDecimalHours } from '@/libs/hours/decimalHours';
import type { DateText } from '@/libs/types/dateText';
import type { FilteredEntities } from '../../../search/helpers/matchFilteredEntity';
import type { CellItem } from '../../types/cell';
import type { EntityId, TaskEntity } from '../../types/entities';
import type { ReportRequest } from './ReportRequest';

/** Hours by day. */
type Dated = { dateData: Record<DateText, number> };
export type TaskEntry = Dated & { name: string; project: string; client: string; notes: string };
/** The name is the id of the time-off type. */
export type TimeoffEntry = Dated & { name: string | number; notes: string };

export type ReportData = {
  tasks: Record<string, TaskEntry>;
  timeoffs: Record<string, TimeoffEntry>;
};

const OTHERS = 'OTHERS';
const OTHERS_NAME = '(All others)';
const NO_CLIENT = 'No Client';

type FilteredItem = { type: keyof FilteredEntities; entityId: EntityId };

/** Whether the request's filters leave the item out. */
export const isFilteredOut = (
  { filters, filteredEntities }: ReportRequest,
  { type, entityId }: FilteredItem,
): boolean => Boolean(filters?.length) && !filteredEntities?.[type]?.has(String(entityId));

/**
 * A null or undefined part becomes an empty string: project 1, the name Draw and no notes give
 * "1:Draw:". Missing notes and empty notes therefore lead to the same entry.
 */
const joinKey = (...parts: unknown[]): string => parts.map((part) => part ?? '').join(':');

const createTaskEntry = (
  { projects }: ReportRequest,
  { project_id, name, notes }: TaskEntity,
): TaskEntry => {
  // A project that the request doesn't know gives empty names instead of an error.
  const { project_name = '', client_name = '' } = projects[project_id] ?? {};
  const client = client_name === NO_CLIENT ? '' : client_name;
  return { dateData: {}, name, project: project_name, client, notes: notes ?? '' };
};

/** The entry that the item's hours count in; items that the filters leave out share one. */
export const registerItem = (
  request: ReportRequest,
  data: ReportData,
  item: CellItem,
): TaskEntry | TimeoffEntry => {
  if (item.type === 'task') {
    const isOther = isFilteredOut(request, item);
    const { project_id, name, notes } = item.entity;
    const key = isOther ? OTHERS : joinKey(project_id, name, notes);
    // Only the first item with a key creates the entry. Later ones must get the same object back,
    // or the hours already added to it would be lost.
    data.tasks[key] ??= isOther
      ? { dateData: {}, name: OTHERS_NAME, project: '', client: '', notes: '' }
      : createTaskEntry(request, item.entity);
    return data.tasks[key];
  }

  // Time off with a region_holiday_id belongs to no entry and ends in the error below, so callers
  // have to keep it out.
  if (item.type === 'timeoff' && !item.entity.region_holiday_id) {
    const isOther = isFilteredOut(request, item);
    const { timeoff_type_id, timeoff_notes } = item.entity;
    const key = isOther ? OTHERS : joinKey(timeoff_type_id, timeoff_notes);
    data.timeoffs[key] ??= isOther
      ? { dateData: {}, name: OTHERS_NAME, notes: '' }
      : { dateData: {}, name: timeoff_type_id, notes: timeoff_notes ?? '' };
    return data.timeoffs[key];
  }

  throw new Error('Unknown item type');
};

export const addHours = ({ dateData }: Dated, date: DateText, hours: number): void => {
  dateData[date] = (dateData[date] ?? 0) + hours;
};

/** Adds whole minutes, as logged time is added up. */
export const addHoursWithDecimalHoursAccumulation = (
  { dateData }: Dated,
  date: DateText,
  hours: number,
): void => {
  dateData[date] = accumulateDecimalHours(dateData[date] ?? 0, hours);
};
