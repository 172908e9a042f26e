import { expect, test } from 'vitest';
import type { Timer } from '@/libs/types/timer';
import { getRows } from './getRows';

const timerAt = (_id: string, hour: number): Timer => ({
  _id,
  active: false,
  start_timestamp: hour,
  end_timestamp: hour + 1,
});
const [a, b] = [timerAt('a', 9), timerAt('b', 11)];
const [changed, added] = [timerAt('a', 7), timerAt('new', 7)];
const left = (request: Timer) => ({ unsaved: { request }, isSaving: false });
const undone = { unsaved: { request: a, tried: [changed] }, isSaving: false };
const sent = (request: Timer) => ({ unsaved: { request }, isSaving: true });

test.each<[string, Omit<Parameters<typeof getRows>[0], 'finished'>, string]>([
  ['nothing waits', {}, 'b, a'],
  ['a time is edited', { edited: a }, 'b, a edited'],
  ['a new one is typed', { edited: added }, 'new edited, b, a'],
  ['the edited one is deleted elsewhere', { edited: timerAt('c', 9) }, 'c edited, b, a'],
  ['a change is sent', { waiting: sent(changed), stored: a }, 'b, a saving'],
  ['a change was refused', { waiting: left(changed), stored: a }, 'b, a refused'],
  ['a refused change has arrived', { waiting: left(changed), stored: changed }, 'b, a'],
  [
    'a change back to what the store still has was refused',
    { waiting: undone, stored: a },
    'b, a refused',
  ],
  ['a refused change is taken up', { waiting: left(changed), stored: a, edited: a }, 'b, a edited'],
  ['a new time is sent', { waiting: sent(added) }, 'new saving, b, a'],
  ['a new time was refused', { waiting: left(added) }, 'new refused, b, a'],
  ['a new time has arrived as another', { waiting: left(added), stored: b }, 'new refused, a'],
  ['a new time has arrived', { waiting: left(timerAt('new', 11)), stored: b }, 'b, a'],
  ['the day is locked while a time is edited', { edited: a, isLocked: true }, 'b, a'],
  ['the day is locked after a refusal', { waiting: left(added), isLocked: true }, 'b, a'],
  ['the day is locked while a time is sent', { waiting: sent(a), isLocked: true }, 'b, a saving'],
])('%s', (_what, given, expected) => {
  const { rows, open, state } = getRows({ finished: [b, a], ...given });
  const texts = rows.map(({ _id }) => (_id === open?._id ? `${_id} ${state}` : _id));
  expect(texts.join(', ')).toBe(expected);
});
