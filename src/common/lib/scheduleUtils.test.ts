/*
 * Pins down the edges of the schedule helpers: repeat overlaps, length limits, the preselected
 * phase, names made by integrations and temporary ids.
 */
import { expect, test } from 'vitest';
import { RepeatState } from '@/libs/types/repeatState';
import {
  getDefaultPhaseForDate,
  getTaskMaxLength,
  getTempId,
  isRepeatOverlap,
  isTaskMetaUserCreated,
} from './scheduleUtils';

// Months count as four weeks, so two months give 8 * 7 = 56 days: 55 still fits and 56 overlaps.
test.each([
  [RepeatState.Weekly, 7],
  [RepeatState.Monthly, 28],
  [RepeatState.EveryTwoMonths, 56],
  [RepeatState.EverySixMonths, 168],
  [RepeatState.Yearly, 336],
])('repeat state %i overlaps from %i days on', (repeatState, days) => {
  expect(isRepeatOverlap(repeatState, days - 1)).toBe(false);
  expect(isRepeatOverlap(repeatState, days)).toBe(true);
});

test('only yearly items may repeat for five years, and single ones never overlap', () => {
  expect(isRepeatOverlap(RepeatState.None, 1000)).toBe(false);
  expect(getTaskMaxLength(RepeatState.Yearly)).toBe(1825);
  expect(getTaskMaxLength()).toBe(730);
});

const january = { phase_id: 1, start_date: '2024-01-01' };
const march = { phase_id: 2, start_date: '2024-03-01' };
const alsoMarch = { phase_id: 3, start_date: '2024-03-01' };
const none = { phase_id: 0 };

// When two phases begin on the same day, the one listed later wins, hence 3. Before any phase has
// begun, the choice is 0 if that option is offered, and otherwise the phase that begins last,
// hence 2.
test.each([
  ['2024-02-15', [march, january], 1],
  ['2024-03-01', [none, march, alsoMarch, january], 3],
  ['2023-12-01', [january, march], 2],
  ['2023-12-01', [none, january, march], 0],
  ['2024-02-15', [], 0],
])('the phase for %s of %j is %i', (day, phases, phaseId) => {
  // A time without a zone is read as local, and noon keeps the date well away from midnight.
  const start = new Date(`${day}T12:00`);
  expect(getDefaultPhaseForDate({ phases, start })).toBe(phaseId);
});

test('a task name is a user’s unless both its integration statuses are set', () => {
  expect(isTaskMetaUserCreated({ min_integration_status: 1, max_integration_status: 1 })).toBe(
    false,
  );
  // A status of 0 counts as not set.
  expect(isTaskMetaUserCreated({ min_integration_status: 1, max_integration_status: 0 })).toBe(
    true,
  );
  expect(isTaskMetaUserCreated()).toBe(true);
});

test('temporary ids differ within a millisecond', () => {
  const ids = new Set(Array.from({ length: 1000 }, getTempId));
  expect(ids.size).toBe(1000);
  // The ids lose the leading `0.` and are cut at 16 characters.
  expect(Math.max(...[...ids].map((id) => id.length))).toBe(16);
});
