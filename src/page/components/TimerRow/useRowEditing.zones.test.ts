// @vitest-environment happy-dom
import { act, renderHook } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { useRowEditing } from './useRowEditing';

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllEnvs();
});

test('after a flight a row has the times of the new zone, also while some are typed', () => {
  vi.useFakeTimers();
  vi.stubEnv('TZ', 'Europe/London');
  const timer = {
    _id: 'a',
    active: false,
    start_timestamp: Date.parse('2024-05-15T09:00Z'),
    end_timestamp: Date.parse('2024-05-15T09:30Z'),
  };
  const { result } = renderHook(() => useRowEditing({ timer, saveTimerChanges: async () => {} }));
  const fly = (zone: string) => {
    vi.stubEnv('TZ', zone);
    act(() => vi.advanceTimersByTime(5000));
  };
  const getTexts = () => Object.values(result.current.fields).map(({ value }) => value);

  expect(getTexts()).toEqual(['00:30', '10:00am', '10:30am']);
  fly('America/New_York');
  expect(getTexts()).toEqual(['00:30', '05:00am', '05:30am']);

  act(() => result.current.startEditing());
  act(() => result.current.fields.logged.onChange('01:00'));
  fly('Europe/London');
  expect(getTexts()).toEqual(['01:00', '10:00am', '11:00am']);
  act(() => result.current.fields.end.onChange('11:30am'));
  expect(getTexts()).toEqual(['01:30', '10:00am', '11:30am']);
});
