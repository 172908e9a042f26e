import { screen } from '@testing-library/react';
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { renderInKit } from './renderInKit';

const LateClock = () => {
  const [text, setText] = useState('Show');
  const showLater = () => setTimeout(() => setText(new Date().toLocaleTimeString('en-GB')), 400);
  return (
    <button type="button" onClick={showLater}>
      {text}
    </button>
  );
};

test.each(['real', 'fake'])('clicks and waits with %s timers, at a fixed time', async (timers) => {
  if (timers === 'fake') vi.useFakeTimers({ now: new Date() });
  const { user } = renderInKit(<LateClock />);
  await user.click(screen.getByRole('button', { name: 'Show' }));
  expect(await screen.findByRole('button', { name: /^09:00:00/ })).toBeTruthy();
});
