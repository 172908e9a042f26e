import { expect, test } from 'vitest';
import { makeLoggedTime } from '@/common/dunavo/testing/records';
import { createTestStore } from '@/common/store/testing/createTestStore';
import type { DateText } from '@/libs/types/dateText';
import type { Timer } from '@/libs/types/timer';
import { isSettled } from './isSettled';
import { toWorkEntry } from './workEntry';

const DAY = '2024-05-14' as DateText;
const at = (time: string) => Date.parse(`${DAY}T${time}Z`);
const entryOf = (id: string) => makeLoggedTime(id, { people_id: 4, date: DAY });

const stored = (end: string | null, fields: Partial<Timer> = {}): Timer => ({
  _id: 'a',
  active: end === null,
  start_timestamp: at('09:00:20'),
  end_timestamp: end === null ? null : at(end),
  external_meta: { id: 'lt1', account_id: 104 },
  ...fields,
});
const wanted = { start_timestamp: at('09:00:20'), end_timestamp: at('10:00:20') };
const change = { _id: 'a', ...wanted };
const stop = { work: 'a', request: change };
const typeFor = (id: string, request = {}, known: string[] = []) => ({
  work: id,
  entry: toWorkEntry(entryOf(id)),
  request: { ...wanted, ...request },
  known,
});
const correction = typeFor('lt1', change, ['a', 'b']);
const start = {
  work: 'start',
  entry: toWorkEntry(entryOf('lt1')),
  request: { start_timestamp: at('09:00:00') },
  known: ['b'],
};
const notes = { work: 'lt1', entry: toWorkEntry(entryOf('lt1')), notes: 'Proofs read' };
const deletion = { work: 'a', entry: toWorkEntry(entryOf('lt1')), deleted: change };

test.each([
  ['a stop that arrived late', stop, stored('10:00:50'), true],
  ['a stop that never arrived', stop, stored(null), false],
  ['a stop without which midnight came', stop, stored('23:59:59', { long_running: true }), false],
  ['a stop that was made up for', stop, stored('10:00:20', { long_running: true }), true],
  ['a stop before somebody typed another end', stop, stored('12:00:00'), true],
  ['a stop before another timer was started', stop, stored('12:00:20'), false],
  ['a stop of what is deleted', stop, stored('12:00:20', { _id: 'b' }), true],
  ['a correction that arrived', correction, stored('10:00:20'), true],
  ['a correction that never arrived', correction, stored('12:00:00'), false],
  ['a correction before another one', correction, stored('11:00:00'), false],
  ['a correction of what is deleted', correction, stored('12:00:00', { _id: 'b' }), false],
  ['a new time that arrived', typeFor('lt1'), stored('10:00:20'), true],
  ['a new time that never arrived', typeFor('lt1', {}, ['a']), stored('12:00:00'), false],
  ['a new time that arrived and was corrected', typeFor('lt1'), stored('11:00:20'), false],
  ['a new time beside an equal one', typeFor('lt1', {}, ['a']), stored('10:00:20'), false],
  ['a new time of other work', typeFor('lt2'), stored('10:00:20'), false],
  ['a new time of a deleted entry', typeFor('lt3'), stored('12:00:00'), false],
  ['a start that arrived', start, stored(null), true],
  ['a start before another one', start, stored(null, { start_timestamp: at('09:30:20') }), false],
  [
    'a start that arrived and was corrected',
    start,
    stored('10:00:00', { start_timestamp: at('08:30:00') }),
    true,
  ],
  ['a start of what ran unheard', start, stored(null, { start_timestamp: at('08:30:20') }), true],
  [
    'a start while other work ran unheard',
    { ...start, entry: toWorkEntry(entryOf('lt2')) },
    stored(null, { start_timestamp: at('08:30:20') }),
    false,
  ],
  ['a start beside an earlier timer', start, stored('10:00:20', { _id: 'b' }), false],
  ['notes that never arrived', notes, stored(null), false],
  ['a deletion that never arrived', deletion, stored('12:00:00'), false],
  ['a deletion that arrived', deletion, stored('12:00:00', { deleted: true }), true],
])('%s', (_what, work, timer, expected) => {
  const store = createTestStore({
    timer: { timers: [timer], loadState: 'LOADED' },
    loggedTimes: { loggedTimes: { lt1: entryOf('lt1'), lt2: entryOf('lt2') } },
  });
  expect(isSettled(store.getState(), { account_id: 104, ...work })).toBe(expected);
});
