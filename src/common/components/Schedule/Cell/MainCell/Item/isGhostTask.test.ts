import { expect, test } from 'vitest';
import type { PersonRow } from '@/common/dunavo/Data/useScheduleRows/ScheduleRow';
import { makeLoggedTime, makeTask, makeTimeoff } from '@/common/dunavo/testing/records';
import type { CellItemOf } from '@/common/dunavo/types/cell';
import type { EntityId, LoggedTimeEntity, TaskEntity } from '@/common/dunavo/types/entities';
import { isGhostTask, isLoggedItemGhostTask } from './isGhostTask';

const place = { cellKey: 'person-7:1', key: 'an-item', x: 0, w: 1 } as const;

const task = (entityId: string, fields: Partial<TaskEntity> = {}): CellItemOf<'task'> => ({
  ...place,
  type: 'task',
  entityId,
  entity: makeTask(entityId, fields),
});

const timeoff = (entityId: number): CellItemOf<'timeoff'> => ({
  ...place,
  type: 'timeoff',
  entityId,
  entity: makeTimeoff(entityId),
});

const logged = (
  entityId: EntityId,
  fields: Partial<LoggedTimeEntity> = {},
  isTaskReference = false,
): CellItemOf<'loggedTime'> => ({
  ...place,
  type: 'loggedTime',
  entityId,
  isTaskReference,
  entity: makeLoggedTime(String(entityId), { project_id: 1, ...fields }),
});

const row = (projectId?: number) => ({ type: 'person', projectId }) as PersonRow;
const [PLAIN, OWN, OTHER] = [row(), row(1), row(2)];

/** Lets the records with the id 42 through. */
const filteredEntities = {
  task: new Set(['42']),
  timeoff: new Set(['42']),
  loggedTime: new Set(['42']),
};
const unfiltered = { filters: [], filteredEntities };
const filtered = { filters: ['one'], filteredEntities };

test.each([
  ['of another project than the row', OTHER, task('42'), unfiltered, true],
  ['of the row’s project', OWN, task('1'), unfiltered, false],
  ['time off under any project', OTHER, timeoff(42), filtered, false],
  ['filtered out', PLAIN, task('1'), filtered, true],
  ['time off filtered out', PLAIN, timeoff(1), filtered, true],
  ['found, by an id that is a number', PLAIN, timeoff(42), filtered, false],
  ['just being made', PLAIN, task('1', { temporaryId: 'new' }), filtered, false],
  ['just being made elsewhere', OTHER, task('1', { temporaryId: 'new' }), unfiltered, true],
])('an item %s', (_, itemRow, item, data, expected) => {
  expect(isGhostTask(itemRow, item, data)).toBe(expected);
});

test.each([
  ['of another project than the row', logged('42'), OTHER, unfiltered, true],
  ['filtered out', logged('1', { temporaryId: 'new' }), PLAIN, filtered, true],
  ['found', logged('42'), OWN, filtered, false],
  ['offered for a found task', logged('ref-42', { task_id: '42' }, true), PLAIN, filtered, false],
  ['offered for no task', logged('42', { task_id: null }, true), PLAIN, filtered, true],
])('logged time %s', (_, item, itemRow, data, expected) => {
  expect(isLoggedItemGhostTask(item, itemRow, data)).toBe(expected);
});
