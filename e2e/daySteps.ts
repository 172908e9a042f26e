import type { Frame, Page } from 'playwright-core';
import { onTestFinished, vi } from 'vitest';
import { promiseWithResolvers } from '@/libs/utils/promiseWithResolvers';
import type { Service } from '../dev/service/startService';
import { press } from './hands';

/** How the timer service treats whoever calls it. */
export type TimerServiceMood = 'well' | 'failing' | 'unreachable';

const TIMERS = { path: '/svc/timer-api/timer' };
const EVERY_CALL = { ...TIMERS, times: Number.POSITIVE_INFINITY };

/** From now on. */
export const setTimerService = (service: Service, mood: TimerServiceMood) => {
  service.recover();
  service.releasePushes();
  if (mood === 'failing') service.fail({ ...EVERY_CALL, status: 500 });
  if (mood === 'unreachable') service.fail({ ...EVERY_CALL, lost: 'before' });
};

/** The timer service does what it is asked to, but answers only once what this returns is called. */
export const holdTimerAnswers = (service: Service) => {
  const { promise: until, resolve: release } = promiseWithResolvers();
  // Else live updates would tell what the answers hold back.
  service.holdPushes();
  service.delay({ ...TIMERS, until });
  return release;
};

const MINUTE = 60_000;

/**
 * Lets the running timers have run for so many minutes. Logged time counts the turns of the clock's
 * minute: the service's clock stands until the test ends, so that none comes before the stop.
 */
export const setTimersBack = ({ companies }: Service, minutes: number) => {
  const now = Date.now();
  vi.setSystemTime(now);
  onTestFinished(() => {
    vi.useRealTimers();
  });
  for (const timer of companies[0]?.timers ?? []) {
    if (timer.active) timer.start_timestamp = now - minutes * MINUTE;
  }
};

/** Until the network is found again, or the test ends. */
export const loseNetwork = async (desk: Page) => {
  onTestFinished(() => findNetwork(desk));
  await desk.context().setOffline(true);
};

export const findNetwork = (desk: Page) => desk.context().setOffline(false);

/** The card of a task on the shown day; the days beside it have theirs, out of sight and inert. */
export const getCard = (page: Frame, task: string) =>
  page.getByRole('group', { name: task }).and(page.locator(':not([inert] *)'));

/** Presses a button that a card shows under the pointer. */
export const pressOnCard = (page: Frame, task: string, button: string) => {
  const card = getCard(page, task);
  return press(card.getByRole('button', { name: button }), card);
};

export const chooseInMenu = async (page: Frame, entry: string) => {
  await page.getByRole('button', { name: 'Menu', exact: true }).click();
  await page.getByRole('menuitem', { name: entry }).click();
};
