/*
 * Checks in which cells a record stands, kind by kind. getKeys writes the cell keys as short text
 * of row and week, such as person-7:2, and the tests compare the whole string, so a wrong order or
 * a duplicate fails too.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { createTestEngine, type TestEngine } from '../../../testing/createTestEngine';
import {
  FRIDAY,
  MONDAY,
  makeHoliday,
  makeLoggedTime,
  makeMilestone,
  makeOneOff,
  makePhase,
  makeStatus,
  makeTask,
  makeTimeoff,
} from '../../../testing/records';
import type { ScheduleEntity } from '../../../types/entities';
import { getCellKeyColIdx, getCellKeyRowId } from './cellKeys';

const NEXT_MONDAY = '2024-05-13';
/**
 * Friday to Monday is four days but touches two weeks, which makes it the shortest way to test a
 * record in two columns.
 */
const TWO_WEEKS = { start_date: FRIDAY, end_date: NEXT_MONDAY };

let engine: TestEngine;
beforeEach(() => {
  engine = createTestEngine();
});

/** With the week of the tests as 1, the next as 2 and so on. */
const getKeys = (entity: ScheduleEntity, { helpers, dates } = engine) => {
  // If MONDAY is in column 700, this is 699, and a key in column 701 reads as week 2.
  const weekBefore = dates.toDescriptor(MONDAY)[0] - 1;
  return helpers
    .getApplicableCellKeys(entity)
    .map((key) => `${getCellKeyRowId(key)}:${getCellKeyColIdx(key) - weekBefore}`)
    .join(' ');
};

// An empty string means that the record stands in no cell. The repeating task shows where weeks
// begin: its last repetition ends on a Sunday, which already counts as week 3.
test.each<[what: string, entity: ScheduleEntity, keys: string]>([
  [
    'a task of two people, person by person',
    makeTask('1', { people_ids: [3, 4], phase_id: 9, ...TWO_WEEKS }),
    'person-3:1 logged_time-3:1 person-3:2 logged_time-3:2 person-4:1 logged_time-4:1 person-4:2 logged_time-4:2',
  ],
  [
    'a public holiday, also in the header',
    makeTimeoff(1, { region_holiday_id: 5 }),
    'person-7:1 logged_time-7:1 top:1',
  ],
  ['a status', makeStatus(1), 'person-7:1 logged_time-7:1'],
  ['an extra work day', makeOneOff(1, NEXT_MONDAY), 'person-7:2 logged_time-7:2'],
  [
    'a team holiday, for everybody',
    makeHoliday(1, FRIDAY, NEXT_MONDAY),
    'top:1 person-7:1 logged_time-7:1 top:2 person-7:2 logged_time-7:2',
  ],
  ['a milestone of one day', makeMilestone(1, { end_date: null }), 'project-1:1 top:1'],
  ['a phase, whoever works in it', makePhase(1, { people_ids: [3] }), 'project-1:1'],
  ['a time range', { time_range_id: 1, ...TWO_WEEKS }, 'top:1 top:2'],
  [
    'logged time for a day of another week, in both',
    makeLoggedTime('a', { date: NEXT_MONDAY, reference_date: FRIDAY }),
    'person-7:1 logged_time-7:1 person-7:2 logged_time-7:2',
  ],
  [
    'a repeating task up to the end of its last repetition',
    {
      ...makeTask('1', { start_date: FRIDAY, end_date: '2024-05-12', hours: 1 }),
      repeat_state: 1,
      repeat_end_date: '2024-05-17',
      repeatInstances: [{ start_date: '2024-05-17', end_date: '2024-05-19' }],
    },
    'person-7:1 logged_time-7:1 person-7:2 logged_time-7:2 person-7:3 logged_time-7:3',
  ],
  ['a record that ends before it starts', makeTask('1', { end_date: '2024-05-01' }), ''],
  ['a record from before the first week', makeTask('1', { start_date: '2009-12-01' }), ''],
  ['a record that is switched off', { ...makeTask('1'), disabled: true }, ''],
])('%s', (_what, entity, keys) => {
  expect(getKeys(entity)).toBe(keys);
});

test('without time tracking only logged time stands in log-time rows', () => {
  // Takes the place of the engine from beforeEach; getKeys looks the variable up at each call and
  // so uses this one.
  engine = createTestEngine({ hasTimeTracking: false });
  expect(getKeys(makeTask('1'))).toBe('person-7:1');
  expect(getKeys(makeLoggedTime('a'))).toBe('person-7:1 logged_time-7:1');
});

test('an unreadable date is told with its record', () => {
  // Silenced, as the report is expected here and is checked below.
  const report = vi.spyOn(console, 'error').mockReturnValue();
  const task = makeTask('1', { end_date: '0000-00-00' });
  // The task now contains itself, which plain JSON.stringify would refuse; the report has to write
  // [Circular] there and still name the task.
  task.allInstances = [task];
  expect(() => getKeys(task)).toThrow('Not a calendar day');
  expect(report).toHaveBeenCalledExactlyOnceWith(
    expect.stringMatching(/^dates.toDescriptor failed on {"task_id":"1",.*\["\[Circular\]"\]/),
  );
});
