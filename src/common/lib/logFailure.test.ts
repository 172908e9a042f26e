import { beforeEach, expect, test, vi } from 'vitest';
import { logger } from '@/libs/logger/logger';
import { logFailure, logWarning } from './logFailure';

const printed = vi.fn();

beforeEach(() => {
  printed.mockReset();
  for (const level of ['error', 'warn'] as const) {
    vi.spyOn(console, level).mockImplementation((...entry) => printed(level, ...entry));
  }
});

const failure = new Error('Oops');
const logAll = () => {
  logFailure(failure);
  logFailure('Failed to load', failure);
  logFailure('Nothing to change');
  logWarning(failure);
};

test('before the logger has started the console has all that was to be logged', () => {
  logAll();
  expect(printed.mock.calls).toEqual([
    ['error', failure],
    ['error', 'Failed to load', failure],
    ['error', 'Nothing to change'],
    ['warn', failure],
  ]);
});

test('the logger gets a message with each error', () => {
  const error = vi.spyOn(logger, 'error').mockReturnValue();
  const warn = vi.spyOn(logger, 'warn').mockReturnValue();
  logAll();
  expect(error.mock.calls).toEqual([
    ['Oops', failure],
    ['Failed to load', failure],
    ['Nothing to change'],
  ]);
  expect(warn.mock.calls).toEqual([['Oops', { context: { error: failure } }]]);
  expect(printed).not.toHaveBeenCalled();
});
