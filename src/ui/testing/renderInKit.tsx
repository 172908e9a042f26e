import { i18n } from '@lingui/core';
import { cleanup, render } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import type { ReactElement } from 'react';
import { afterEach, beforeEach, vi } from 'vitest';
import { KitProviders } from './KitProviders';

/** The time in every test file that imports this one: a Wednesday morning. */
export const NOW = new Date('2024-05-15T09:00:00Z');

const advanceTimersByTime = (duration: number) => {
  if (vi.isFakeTimers()) vi.advanceTimersByTime(duration);
};

beforeEach(() => {
  vi.setSystemTime(NOW);
  i18n.loadAndActivate({ locale: 'en', messages: {} });
  // The testing library knows fake timers by this name only, and waits forever without it.
  vi.stubGlobal('jest', { advanceTimersByTime });
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
});

afterEach(() => {
  cleanup();
  vi.useRealTimers();
});

/** Draws an element as the window page does; `user` clicks and types, with fake timers too. */
export const renderInKit = (element: ReactElement) => ({
  user: userEvent.setup({ advanceTimers: advanceTimersByTime }),
  ...render(element, { wrapper: KitProviders }),
});
