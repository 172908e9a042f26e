import { i18n } from '@lingui/core';
import { cleanup, configure, getConfig, render } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import type { ReactElement } from 'react';
import { unstable_IdlePriority, unstable_scheduleCallback } from 'scheduler';
import { afterEach, beforeEach, vi } from 'vitest';
import { PATIENCE } from '@/libs/testing/waitPatiently';
import { KitProviders } from './KitProviders';

/** The time in every test file that imports this one: a Wednesday morning. */
export const NOW = new Date('2024-05-15T09:00:00Z');

const advanceTimersByTime = (duration: number) => {
  if (vi.isFakeTimers()) vi.advanceTimersByTime(duration);
};

const { asyncWrapper, getElementError } = getConfig();

/** Characters; a search in vain would list every role and element of the page. */
const LONGEST_MESSAGE = 1500;

const tellBriefly: typeof getElementError = (message, container) => {
  const error = getElementError(message, container);
  error.message = error.message.slice(0, LONGEST_MESSAGE);
  // Else it points here, not to the test.
  Error.captureStackTrace(error, tellBriefly);
  return error;
};

const waitForReact = () =>
  new Promise<void>((resolve) => {
    unstable_scheduleCallback(unstable_IdlePriority, () => resolve());
  });

// React draws what follows a promise in tasks of its own. Who looks right after a press would
// otherwise see it or not, depending on Node and on how busy the machine is.
configure({
  asyncUtilTimeout: PATIENCE,
  getElementError: tellBriefly,
  asyncWrapper: (work) =>
    asyncWrapper(async () => {
      const result = await work();
      await waitForReact();
      return result;
    }),
});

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
