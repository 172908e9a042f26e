import { expect } from 'vitest';
import type { ActivityData } from '@/libs/types/activityRecord';
import { formatItem } from '../formatItem/formatItem';
import type { ActivityItem } from '../types';
import { dicts, makeItem } from './makeItem';

export const format = (item: ActivityItem): ActivityItem =>
  formatItem({ item, dicts, user: { start_work_week: 1 } });

type Side = ActivityData | null;

/** An update of the type. */
export const change = (
  item_type: string,
  before_data: Side,
  after_data: Side,
  fields: Partial<ActivityItem> = {},
): ActivityItem => makeItem({ item_type, before_data, after_data, ...fields });

/** A row of a table: what is told of, the record, and its two sides once they are formatted. */
export type FormattedCase = [title: string, item: ActivityItem, before: Side, after: Side];

export const expectSides = (...[, item, before, after]: FormattedCase) => {
  const once = structuredClone(format(item));
  expect([once.before_data, once.after_data]).toEqual([before, after]);
  // Feeds format their stored records again with each page.
  expect(format(item)).toEqual(once);
};
