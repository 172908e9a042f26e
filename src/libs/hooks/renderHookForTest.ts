import { configure, renderHook } from '@testing-library/react';
import type { ComponentType, ReactNode } from 'react';
import { onTestFinished } from 'vitest';
import { PATIENCE } from '../testing/waitPatiently';

configure({ asyncUtilTimeout: PATIENCE });

/** Runs a hook inside a component until the test ends; `current` holds what it answered last. */
export const renderHookForTest = <P, R>(
  useHook: (props: P) => R,
  initialProps: P,
  wrapper?: ComponentType<{ children: ReactNode }>,
) => {
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });
  const answers: R[] = [];
  const { rerender, unmount } = renderHook((props: P) => answers.push(useHook(props)), {
    initialProps,
    wrapper,
  });
  onTestFinished(unmount);
  return {
    answers,
    get current() {
      return answers.at(-1) as R;
    },
    rerender,
    unmount,
  };
};
