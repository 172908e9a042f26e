import { act, render, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { tellOfAnswer, tellOfOutage } from '@/common/lib/request/outages';
import { ConnectionNotice } from './ConnectionNotice';

afterEach(() => {
  vi.useRealTimers();
});

test('a lost connection is told of, but not calls that fail while others are answered', () => {
  vi.useFakeTimers();
  render(<ConnectionNotice hasDay />);
  const pass = (milliseconds: number) => act(() => vi.advanceTimersByTime(milliseconds));
  for (const _ of [1, 2, 3]) {
    act(tellOfOutage);
    pass(900);
    expect(screen.queryByRole('status')).toBeNull();
    act(tellOfAnswer);
  }
  act(tellOfOutage);
  pass(1100);
  screen.getByText('No connection. Trying again…');
  act(tellOfAnswer);
  expect(screen.queryByRole('status')).toBeNull();
});
