import { expect, test } from 'vitest';
import { createTestEngine } from '@/common/dunavo/testing/createTestEngine';
import {
  MONDAY,
  makeStatus,
  makeTask,
  makeTimeoff,
  PERSON_ID,
  TUESDAY,
  WEDNESDAY,
} from '@/common/dunavo/testing/records';
import type { DataType, ScheduleEntity } from '@/common/dunavo/types/entities';
import { validateChanges } from './validateChanges';

const member = { account_type_id: 4, people_id: PERSON_ID, timeoff_approvals: true } as const;
const days = (start_date: string, length: number) => ({
  start_date,
  end_date: createTestEngine().dates.addDays(start_date, length),
});
const part = (hours: number, fields = {}) => makeTimeoff(3, { full_day: 0, hours, ...fields });
const weekly = { repeat_state: 1, repeat_end_date: '2024-07-01' } as const;

test.each<[string, DataType, ScheduleEntity, string | undefined]>([
  ['two years', 'task', makeTask('5', days(MONDAY, 730)), undefined],
  ['longer than two years', 'task', makeTask('5', days(MONDAY, 731)), 'TASK_TOO_LONG'],
  ['a week each week', 'task', makeTask('5', { ...days(MONDAY, 6), ...weekly }), undefined],
  ['8 days each week', 'task', makeTask('5', { ...days(MONDAY, 7), ...weekly }), 'REPEAT_OVERLAP'],
  ['25 hours', 'task', makeTask('5', { hours: 25 }), 'TOO_MANY_HOURS'],
  ['9 hours off', 'timeoff', part(9), 'TOO_MANY_TIMEOFF_HOURS'],
  ['9 hours off, requested', 'timeoff', part(9, { status: 1 }), undefined],
  [
    'a part of a day off',
    'timeoff',
    part(2, { start_date: TUESDAY, end_date: TUESDAY }),
    'FULL_DAY_TIMEOFF_OVERLAP',
  ],
  [
    'a yearly status for 6 years',
    'status',
    makeStatus(1, { repeat_state: 9, repeat_end_date: '2030-05-06' }),
    'STATUS_YEARLY_REPEAT_TOO_LONG',
  ],
])('%s: %s', (_, type, entity, code) => {
  const engine = createTestEngine();
  engine.load('timeoff', [makeTimeoff(8, { start_date: TUESDAY, end_date: TUESDAY })]);
  const validate = () => validateChanges(engine.dates, engine.cells, [{ type, entity }]);
  if (code) expect(validate).toThrow(code);
  else expect(validate).not.toThrow();
});

test('time off becomes a whole day, or a request again', () => {
  const { cells, dates } = createTestEngine();
  const whole = part(8);
  validateChanges(dates, cells, [{ type: 'timeoff', entity: whole }]);
  expect(whole).toMatchObject({ full_day: 1 });

  const own = makeTimeoff(3);
  const weekend = makeTimeoff(4, { start_date: '2024-05-11', end_date: '2024-05-11' });
  const changes = [own, weekend].map((entity) => ({ type: 'timeoff' as const, entity }));
  validateChanges(dates, cells, changes, member);
  expect(own).toMatchObject({ status: 1, hours: 8, full_day: null, start_date: WEDNESDAY });
  expect(weekend).toMatchObject({ status: 1, hours: null, full_day: 1 });
});
