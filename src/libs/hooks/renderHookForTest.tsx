/*
 * Draws a component that does nothing but call the hook and note its answer. Rendering and
 * unmounting go through `act`, so effects and the renders they cause are done before the test
 * reads `current`.
 */
import { act, type ComponentType, Fragment, type ReactNode } from 'react';
import { createRoot } from 'react-dom/client';
import { onTestFinished } from 'vitest';

type HostProps<P, R> = { useHook: (props: P) => R; hookProps: P; answers: R[] };

const HookHost = <P, R>({ useHook, hookProps, answers }: HostProps<P, R>) => {
  // One entry per render, so a test can also look at earlier answers, such as the one before any
  // effect ran.
  answers.push(useHook(hookProps));
  return null;
};

/** Runs a hook inside a component until the test ends; `current` holds what it answered last. */
export const renderHookForTest = <P, R>(
  useHook: (props: P) => R,
  initialProps: P,
  Providers: ComponentType<{ children: ReactNode }> = Fragment,
) => {
  // React warns about `act` in environments that do not set this flag.
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });
  const root = createRoot(document.createElement('div'));
  const answers: R[] = [];
  const rerender = (hookProps: P) =>
    act(() =>
      root.render(
        <Providers>
          <HookHost useHook={useHook} hookProps={hookProps} answers={answers} />
        </Providers>,
      ),
    );

  const unmount = () => act(() => root.unmount());
  // A test may have unmounted already; unmounting the same root again does nothing.
  onTestFinished(unmount);

  rerender(initialProps);
  return {
    answers,
    get current() {
      return answers.at(-1) as R;
    },
    rerender,
    unmount,
  };
};
