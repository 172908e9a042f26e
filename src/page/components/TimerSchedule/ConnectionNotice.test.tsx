import { act, cleanup, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { tellOfAnswer, tellOfOutage } from '@/common/lib/request/outages';
import { markMissing } from '../../lib/missingLoads';
import { ConnectionNotice, LateStartContext } from './ConnectionNotice';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  cleanup();
  tellOfAnswer();
  vi.useRealTimers();
});

const pass = (milliseconds: number) => act(() => vi.advanceTimersByTime(milliseconds));

test('a lost connection is told of, but not calls that fail while others are answered', () => {
  render(<ConnectionNotice hasDay />);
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

test('a day that a lost connection leaves incomplete is told of as that connection', () => {
  render(<ConnectionNotice hasDay />);
  act(() => {
    tellOfOutage();
    onTestFinished(markMissing());
  });
  pass(900);
  expect(screen.queryByRole('status')).toBeNull();
  pass(200);
  screen.getByText('No connection. Trying again…');
});

test('a slow start is told of as a lost connection only once that is certain', () => {
  tellOfOutage();
  render(
    <LateStartContext value>
      <ConnectionNotice hasDay={false} />
    </LateStartContext>,
  );
  screen.getByText('Still connecting…');
  pass(1100);
  screen.getByText('No connection');
  act(tellOfAnswer);
  screen.getByText('Still connecting…');
});
