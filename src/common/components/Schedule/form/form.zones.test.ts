/*
 * Checks the helpers behind the schedule's form: hours between clock times, numbers as texts, the
 * requests that an edited series turns into, and the extra work days that go once tasks leave
 * them. For the series, `makeSeries` builds linked occurrences, `edit` answers the question in the
 * user's place and records each request, and a table holds the expected requests in order. The
 * tests of extra work days share one engine and one Saturday entry; the first loads records into
 * the engine's cells, while the last takes only its dates from there.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { createTestEngine } from '@/common/dunavo/testing/createTestEngine';
import { makeTask, PERSON_ID, SATURDAY } from '@/common/dunavo/testing/records';
import type { ScheduleEntity } from '@/common/dunavo/types/entities';
import { RepeatState } from '@/libs/types/repeatState';
import { getValidHoursFromTimeRange } from './clockRanges';
import { getEmptiedOneOffs, getOneOffsToRemove } from './getOneOffsToRemove';
import { mutateRepeatingEntity } from './mutateRepeatingEntity';
import { beyondTwoDecimalPlaces, getStringFromNumber } from './numberTexts';
import { askRepeatUpdateTypeWith } from './questions';
import { RepeatUpdateType, UpdateEntityType, UpdateType } from './updateTypes';

const { This, ThisAndFuture, Cancel } = RepeatUpdateType;
const { Update, Remove } = UpdateType;

// Quarters are rounded down: 09:00 to 10:29 is 1.48 hours or 5.93 steps, so 5 count, giving 1.25.
// Other steps are rounded to the nearest: 50 minutes are 1.67 half hours, so 2 count, giving 1. An
// end before the start gives -8 hours, which is raised to a single step.
test.each([
  ['09:00', '17:30', undefined, 8.5],
  ['09:00', '09:10', undefined, 0.25],
  ['09:00', '10:29', undefined, 1.25],
  ['17:00', '09:00', undefined, 0.25],
  ['09:00', '09:50', 0.5, 1],
])('from %s to %s in steps of %s it is %s hours', (start, end, step, hours) => {
  expect(getValidHoursFromTimeRange(start, end, step)).toBe(hours);
});

test('hours don’t depend on when they are asked for', () => {
  // In Berlin the clocks go forward on this morning, so only three hours really pass between 01:00
  // and 05:00. The expected 4 shows that neither the zone nor the current day enters the count.
  vi.stubEnv('TZ', 'Europe/Berlin');
  vi.useFakeTimers({ now: new Date('2024-03-31T10:00:59.999') });
  onTestFinished(() => {
    vi.useRealTimers();
    vi.unstubAllEnvs();
  });
  expect(getValidHoursFromTimeRange('01:00', '05:00')).toBe(4);
});

test('numbers as texts', () => {
  // `0` and the empty text are falsy like null and undefined, so they end up as the empty text
  // too.
  expect([0, null, undefined, '', 12].map(getStringFromNumber)).toEqual(['', '', '', '', '12']);
  // Decimals are split off at a point or a comma: 1.255 leaves three digits and is beyond the
  // limit, 1,25 leaves two and isn't.
  expect([1.25, 1.255, '1,255', '1,25', 3].map(beyondTwoDecimalPlaces)).toEqual([
    false,
    true,
    true,
    false,
    false,
  ]);
});

/** A weekly series from 6 May 2024 on, as the schedule's engine hands out its occurrences. */
const makeSeries = (length: number) => {
  // Works for up to four occurrences, on the 6th, 13th, 20th and 27th; a fifth would give the
  // impossible day 34.
  const days = Array.from(
    { length },
    (_, week) => `2024-05-${String(6 + 7 * week).padStart(2, '0')}`,
  );
  const allInstances: ScheduleEntity[] = days.map((day, instanceCount) => ({
    task_id: 5,
    name: 'Review',
    start_date: day,
    end_date: day,
    repeat_state: RepeatState.Weekly,
    repeat_end_date: days.at(-1),
    instanceCount,
  }));
  // The occurrences share one list that also contains themselves, so they can be linked only after
  // all of them exist.
  for (const instance of allInstances) instance.allInstances = allInstances;
  return allInstances;
};

/**
 * `task_id` is among the allowed fields, so where the table below expects a created record without
 * an id, the piece itself must come without one; the filter wouldn't drop it.
 */
const CORE_KEYS = ['task_id', 'name', 'start_date', 'end_date', 'repeat_state', 'repeat_end_date'];

/** What is sent when the given occurrence gets another name, or is removed. */
const edit = async (
  length: number,
  index: number,
  answer: RepeatUpdateType,
  updateType: UpdateType,
  failing?: string,
) => {
  // The answer is registered at once, and the function given back takes it away when the test
  // ends, so that it doesn't leak into the next one.
  onTestFinished(askRepeatUpdateTypeWith(async () => answer));
  const originalEntity = makeSeries(length)[index] as ScheduleEntity;
  const sent: unknown[][] = [];
  // The request is noted before it may fail, so a refused one is counted as well. Of the start
  // date only the day of the month is kept.
  const send = (kind: string) => async (entity: ScheduleEntity) => {
    const { task_id, name, start_date, repeat_state, repeat_end_date } = entity;
    sent.push([kind, task_id, name, start_date?.slice(-2), repeat_state, repeat_end_date]);
    if (kind === failing) throw new Error('refused');
  };
  const saving = mutateRepeatingEntity({
    entity: { ...originalEntity, name: 'Edited' },
    originalEntity,
    coreKeys: CORE_KEYS,
    deleteAction: send('delete'),
    updateAction: send('update'),
    createAction: send('create'),
    updateEntityType: UpdateEntityType.Task,
    updateType,
  });
  // The promise is handed out inside an object: returned or awaited directly, a refusal would
  // already reject `edit`, and the caller couldn't look at `sent`.
  return { saving, sent };
};

const { None, Weekly } = RepeatState;

// The first request keeps id 5 and changes or deletes the stored record; further ones create
// records for what is split off. Editing the 13th in a series from the 6th to the 27th shortens
// the old record to the 6th, creates the edited 13th, and creates a weekly rest from the 20th to
// the 27th. A piece with one occurrence left may stop repeating, as the rest on the 27th does when
// the 20th is removed.
test.each([
  ['the only one', 1, 0, This, Update, [['update', 5, 'Edited', '06', Weekly, '2024-05-06']]],
  ['all', 3, 0, ThisAndFuture, Remove, [['delete', 5, 'Edited', '06', Weekly, '2024-05-20']]],
  [
    'the first of two',
    2,
    0,
    This,
    Update,
    [
      ['update', 5, 'Edited', '06', None, null],
      ['create', undefined, 'Review', '13', None, null],
    ],
  ],
  [
    'the first of three, to remove it',
    3,
    0,
    This,
    Remove,
    [
      ['delete', 5, 'Edited', '06', None, null],
      ['create', undefined, 'Review', '13', Weekly, '2024-05-20'],
    ],
  ],
  [
    'the last',
    3,
    2,
    This,
    Update,
    [
      ['update', 5, 'Review', '06', Weekly, '2024-05-13'],
      ['create', undefined, 'Edited', '20', None, null],
    ],
  ],
  [
    'the last, to remove it',
    2,
    1,
    This,
    Remove,
    [['update', 5, 'Review', '06', Weekly, '2024-05-06']],
  ],
  [
    'one in the middle',
    4,
    1,
    This,
    Update,
    [
      ['update', 5, 'Review', '06', None, '2024-05-06'],
      ['create', undefined, 'Edited', '13', None, null],
      ['create', undefined, 'Review', '20', Weekly, '2024-05-27'],
    ],
  ],
  [
    'one in the middle, to remove it',
    4,
    2,
    This,
    Remove,
    [
      ['update', 5, 'Review', '06', Weekly, '2024-05-13'],
      ['create', undefined, 'Review', '27', None, ''],
    ],
  ],
  [
    'one in the middle and all later ones',
    4,
    2,
    ThisAndFuture,
    Update,
    [
      ['update', 5, 'Review', '06', Weekly, '2024-05-13'],
      ['create', undefined, 'Edited', '20', Weekly, '2024-05-27'],
    ],
  ],
  ['none after all', 3, 1, Cancel, Remove, []],
])(
  'an edit of a series meant for %s',
  async (_name, length, index, answer, updateType, expected) => {
    const { saving, sent } = await edit(length, index, answer, updateType);
    await saving;
    expect(sent).toEqual(expected);
  },
);

// Creating the later pieces after a failed cut would leave them next to the uncut series, so the
// days would be taken twice.
test('nothing is created behind a series that couldn’t be cut', async () => {
  const { saving, sent } = await edit(4, 2, This, Update, 'update');
  await expect(saving).rejects.toThrow('refused');
  expect(sent).toHaveLength(1);
});

const { dates, cells, load } = createTestEngine();
const saturday = { oneoff_id: 7, people_id: PERSON_ID, date: SATURDAY };
const onSaturday = makeTask('1', { start_date: SATURDAY, end_date: SATURDAY });

test('an extra work day goes with the last task that its cell shows', () => {
  const tasks = [onSaturday, { ...onSaturday, task_id: '2' }];
  load('oneOff', [saturday]);
  load('task', tasks);
  // Both removals stem from tasks on the same Saturday. With only the second one, task 1 still
  // holds the day; with both, the day is listed twice, once for each change.
  const removals = tasks.map(
    (task) => ({ type: 'task', id: task.task_id, originalEntity: task, isRemove: true }) as const,
  );
  const find = (changes: typeof removals) =>
    getOneOffsToRemove(changes, { cells, dates, oneOffs: { 7: saturday } });
  expect(find(removals.slice(1))).toEqual([]);
  expect(find(removals)).toEqual([saturday, saturday]);
});

/**
 * Start of a weekly series whose second occurrence falls on the Saturday in question, so it holds
 * the day although its own dates lie a week before.
 */
const aWeekEarlier = dates.addDays(SATURDAY, -7);

test.each([
  ['nothing', [], [saturday]],
  ['a task of somebody else', [{ ...onSaturday, people_ids: [PERSON_ID + 1] }], [saturday]],
  ['another task', [makeTask('2', { end_date: SATURDAY })], []],
  [
    'a task of each Saturday',
    [
      makeTask('2', {
        ...{ start_date: aWeekEarlier, end_date: aWeekEarlier },
        ...{ repeat_state: Weekly, repeat_end_date: SATURDAY },
      }),
    ],
    [],
  ],
])('an extra work day on which a task leaves %s', (_, tasks, expected) => {
  // The same change is passed twice, yet the day is expected once: here the extra work days are
  // filtered, not collected change by change.
  const change = { type: 'task', originalEntity: onSaturday } as const;
  const grounds = { dates, oneOffs: { 7: saturday }, tasks };
  expect(getEmptiedOneOffs([change, change], grounds)).toEqual(expected);
});
