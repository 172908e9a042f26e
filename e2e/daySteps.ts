import type { Frame, Page } from 'playwright-core';
import { onTestFinished, vi } from 'vitest';
import type { Service } from '../dev/service/startService';

/** How the timer service treats whoever calls it. */
export type TimerServiceMood = 'well' | 'late' | 'failing' | 'silent' | 'unreachable';

const TIMERS = { path: '/svc/timer-api/timer' };
const EVERY_CALL = { ...TIMERS, times: Number.POSITIVE_INFINITY };
/** Shorter than the page's patience. */
const LATE_BY = 3000;
/** Longer than anybody waits. */
const NEVER = 10 * 60_000;

/** From now on; what a late or silent service is asked to do is done all the same. */
export const setTimerService = (service: Service, mood: TimerServiceMood) => {
  service.recover();
  service.releasePushes();
  // Else live updates would tell what the answers hold back.
  if (mood === 'late' || mood === 'silent') service.holdPushes();
  if (mood === 'late') service.delay({ ...TIMERS, milliseconds: LATE_BY });
  if (mood === 'silent') service.delay({ ...TIMERS, milliseconds: NEVER });
  if (mood === 'failing') service.fail({ ...EVERY_CALL, status: 500 });
  if (mood === 'unreachable') service.fail({ ...EVERY_CALL, lost: 'before' });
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
export const pressOnCard = async (page: Frame, task: string, button: string) => {
  const card = getCard(page, task);
  await card.hover();
  await card.getByRole('button', { name: button }).click();
};

export const chooseInMenu = async (page: Frame, entry: string) => {
  await page.getByRole('button', { name: 'Menu', exact: true }).click();
  await page.getByRole('menuitem', { name: entry }).click();
};
