import { expect, test } from 'vitest';
import type { Flag } from '@/libs/types/flag';
import { PersonType } from '@/libs/types/person';
import type { WorkDaysHours } from '@/libs/types/workDaysHours';
import parse from './parse';

const user = { id: 1, name: 'Ada', work_days_hours: [0, 8, 8, 8, 8, 6, 0] as WorkDaysHours };
const person = (employee_type: Flag, people_type_id = PersonType.EMPLOYEE) => ({
  people_id: 7,
  name: 'Bo',
  employee_type,
  people_type_id,
  work_days_hours: [0, 0, 4, 0, 0, 0, 0] as WorkDaysHours,
});

test.each([
  ['the company’s shortest day', person(1), '2024-05-13', '2024-05-17', 6],
  ['no work day', person(1), '2024-05-12', '2024-05-12', 8],
  ['a part-time person’s own days', person(0), '2024-05-13', '2024-05-15', 4],
  ['a placeholder', person(0, PersonType.PLACEHOLDER), '2024-05-13', '2024-05-15', 8],
  ['more than a week', null, '2024-05-13', '2024-08-01', 6],
  ['an end before the start', null, '2024-05-17', '2024-05-13', 8],
])('hours per day: %s', (_, somebody, start_date, end_date, hours) => {
  const model = parse.getTaskModel(somebody, user, { start_date, end_date });
  expect(model).toMatchObject({ hours_pd: hours, total_hours: hours, start_date });
});

test('options go over the defaults', () => {
  const model = parse.getTaskModel(person(1), user, { status: 1, colour: 'red' });
  expect(model).toMatchObject({ status: 1, colour: 'red', people_ids: [7], creator_id: 1 });
});
