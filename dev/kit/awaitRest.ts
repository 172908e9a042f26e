import type { Frame, Page } from 'playwright-core';

/** Waits until nothing glides or fades any more; what turns all the time goes on. */
export const awaitRest = (page: Page | Frame) =>
  page.waitForFunction(() =>
    document
      .getAnimations()
      .every(
        ({ playState, effect }) =>
          playState !== 'running' || effect?.getTiming().iterations === Number.POSITIVE_INFINITY,
      ),
  );
