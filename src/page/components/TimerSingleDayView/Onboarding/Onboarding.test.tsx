import { screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { initializeTestConfig } from '@/common/lib/request/testing/initializeTestConfig';
import { logger } from '@/libs/logger/logger';
import { renderInKit } from '@/ui/testing/renderInKit';
import { createTimerAppStore } from '../../../store';
import { ONBOARDING_SET_INITAL_STATE } from '../../../store/actions/onboarding';
import Onboarding, { useOnboarding } from '.';

beforeAll(initializeTestConfig);
beforeEach(() => {
  localStorage.clear();
  vi.spyOn(logger, 'error').mockReturnValue();
});

const Day = () => (useOnboarding() ? 'The day, in the introduction' : 'The day alone');

const open = (accountId: number) => {
  const store = createTimerAppStore();
  store.dispatch({ type: ONBOARDING_SET_INITAL_STATE, account: { id: accountId } });
  const { user, container } = renderInKit(
    <Provider store={store}>
      <Onboarding>
        <Day />
      </Onboarding>
    </Provider>,
  );
  const press = (name: string) => user.click(screen.getByText(name));
  const getStrip = () => container.querySelector('[inert]')?.parentElement;
  /** The one slide within reach. */
  const readSlide = () =>
    [...(getStrip()?.children ?? [])]
      .filter((slide) => !slide.matches('[inert]'))
      .map((slide) => slide.textContent)
      .join();
  return { user, press, getStrip, readSlide, container };
};

const readStored = () => localStorage.getItem('onboardingState');

test('three slides lead to the screen, once for each account', async () => {
  localStorage.setItem('onboardingState', '{"3":{"completed":true}}');
  const { press, getStrip, readSlide, container } = open(7);

  expect(readSlide()).toContain('Task list');
  expect(getStrip()?.textContent).toContain('The day, in the introduction');
  await press('Prev');
  expect(readSlide()).toContain('Task list');
  await press('Next');
  expect(readSlide()).toContain('Time entries');
  await press('Next');
  expect(readSlide()).toContain('Editing your time');
  expect(getStrip()?.style.transform).toBe(`translateX(-${2 * window.innerWidth}px)`);
  expect(readStored()).toBe('{"3":{"completed":true}}');

  await press('Get started');
  expect(container.textContent).toBe('The day alone');
  expect(readStored()).toBe('{"3":{"completed":true},"7":{"completed":true}}');
  expect(open(7).container.textContent).toBe('The day alone');
  expect(open(8).container.textContent).toContain('Task list');
});

test('the keyboard alone leads through it', async () => {
  const { user, container } = open(7);
  await user.tab();
  await user.keyboard('{Enter}{Enter}{Enter}');
  expect(container.textContent).toBe('The day alone');
});

test('where its end can’t be kept, the screen shows all the same', async () => {
  localStorage.setItem('onboardingState', '{');
  const { press, readSlide } = open(7);
  for (const name of ['Next', 'Next', 'Get started']) await press(name);
  expect(readSlide()).toBe('The day, in the introduction');
  expect(screen.queryByRole('button')).toBeNull();
});
