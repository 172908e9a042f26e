import { beforeEach, expect, test, vi } from 'vitest';
import { logger } from '@/libs/logger/logger';
import { readList } from './readAnswer';

beforeEach(() => void vi.spyOn(logger, 'warn').mockReturnValue());

const GOOD = { task_id: 1, name: 'Draw', hours: '2', end_date: null, people_ids: [4] };

test.each([
  [null, undefined],
  [5, undefined],
  ['secret', undefined],
  [
    { ...GOOD, name: { secret: 1 } },
    { ...GOOD, name: null },
  ],
  [
    { ...GOOD, people_ids: 'secret' },
    { ...GOOD, people_ids: null },
  ],
  [
    { ...GOOD, start_date: 20_240_313 },
    { ...GOOD, start_date: null },
  ],
])('of %j a list keeps %j, and the records beside it', (bad, kept) => {
  const rows = readList<unknown>([GOOD, bad, GOOD], 'tasks');
  expect(rows).toEqual(kept ? [GOOD, kept, GOOD] : [GOOD, GOOD]);
  expect(rows[0]).toBe(GOOD);
  const [message] = vi.mocked(logger.warn).mock.lastCall ?? [];
  expect(message).toContain('"tasks"');
  expect(message).not.toContain('secret');
});

test.each<[string, unknown]>([
  ['task_name', []],
  ['project_name', {}],
  ['notes', {}],
  ['hours', []],
  ['color', 1],
  ['date', {}],
  ['end_date', 1],
  ['start_time', 9],
  ['timeoff_notes', {}],
  ['tags', 'new'],
])('a "%s" of another form is emptied', (field, value) => {
  expect(readList([{ [field]: value }], 'rows')).toEqual([{ [field]: null }]);
});
