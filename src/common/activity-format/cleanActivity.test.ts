import { describe, expect, it } from 'vitest';
import type { ActivityRecord } from '@/libs/types/activityRecord';
import { cleanActivity } from './cleanActivity';
import { removeDupesByItemKey } from './removeDupesByItemKey';

const record = (fields: Partial<ActivityRecord>): ActivityRecord => ({
  _id: 'a',
  item_type: 'task',
  activity_type: 'update',
  actioned_by: { account_id: 1 },
  actioned_timestamp: 0,
  ...fields,
});

describe('cleanActivity', () => {
  it.each<[string, Partial<ActivityRecord>, feed: boolean, modal: boolean]>([
    ['a task', {}, true, true],
    ['logged time', { item_type: 'logged_time' }, false, true],
    ['a cloned set', { activity_type: 'bulk_clone' }, false, false],
    ['an account', { item_type: 'account_co' }, false, false],
    ['a company name', { item_type: 'company', before_data: { name: 'x' } }, false, false],
    ['a week start', { item_type: 'company', before_data: { start_work_week: 0 } }, true, true],
    ['a new company', { item_type: 'company', before_data: null }, false, false],
  ])('decides whether a feed and a modal show %s', (_, fields, feed, modal) => {
    const items = [record(fields)];
    expect(cleanActivity({ items })).toHaveLength(feed ? 1 : 0);
    expect(cleanActivity({ items, isForModal: true })).toHaveLength(modal ? 1 : 0);
  });

  it.each<[string, Partial<ActivityRecord>, string | null]>([
    ['phase', { phase_id: 1, project_id: 1 }, '#111'],
    [
      'own stored colour, not the project',
      { phase_id: 2, project_id: 1, after_data: { color: '999' } },
      '#999',
    ],
    ['own phase', { item_type: 'phase', after_data: { phase_id: 1 } }, '#111'],
    ['project', { project_id: '1' }, '#222'],
    ['time-off type', { item_type: 'timeoff', before_data: { timeoff_type_id: 1 } }, '#333'],
    ['status type', { item_type: 'status', after_data: { status_type_id: 1 } }, '#444'],
    ['absence of any', { project_id: 9 }, null],
  ])('takes the colour from the %s', (_, fields, color) => {
    const [item] = cleanActivity({
      items: [record(fields)],
      phasesMap: { 1: { color: '111' }, 2: { color: null } },
      projectsMap: { 1: { color: '222' } },
      timeOffTypesMap: { 1: { color: '333' } },
      statusTypesMap: { 1: { color: '444' } },
    });
    expect(item?.color).toBe(color);
  });

  it('gives copies with a key and an actor', () => {
    const sent = record({ actioned_by: 5, actioned_name: 'Ann' });
    const [item] = cleanActivity({ items: [sent] });
    expect(item).toMatchObject({
      activity_id: 'a',
      actioned_by: { account_id: 5, avatar: null, name: 'Ann' },
    });
    expect(sent.actioned_by).toBe(5);
  });
});

it('keeps the last of the records with one key, in the place of the first', () => {
  const list = [{ id: 1, page: 'new' }, { id: 2 }, { id: '1', page: 'stored' }];
  expect(removeDupesByItemKey(list, 'id')).toEqual([{ id: '1', page: 'stored' }, { id: 2 }]);
});
