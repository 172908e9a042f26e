import { expect, vi } from 'vitest';
import type { Timer } from '@/libs/types/timer';
import { makeCompany } from '../../../../../dev/service/company/makeCompany';
import { hoursOf, minutesOfTimer } from '../../../../../dev/service/timers/hours';
import { createPostedService, type Mishap } from '../../../store/testing/createPostedService';
import { createRandom } from '../../../store/testing/createRandom';
import { SAM, TODAY } from '../../../store/testing/testInAnyOrder';
import type { Device } from './device';

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const ANTON = 102;
const DAY = { people_id: SAM.people_id, date: TODAY, timezone: 'Europe/London', notes: '' };
const CHECKOUT = { project_id: 2, phase_id: 21, task_id: 1003, task_name: 'Checkout' };
const TEMPLATES = { project_id: 1, phase_id: 12, task_id: 1001, task_name: 'Page templates' };

/** A press that ends one timer, or whichever runs until the press is answered. */
type EndingPress = { at: number; until: number; timerId?: string | undefined };

const toMinute = (time: number) => Math.floor(time / MINUTE);

/** When the next timer began, for each that a device has shown running beside a later one. */
type Overlaps = Map<string, number>;

const byStart = (a: Timer, b: Timer) =>
  a.start_timestamp - b.start_timestamp || a._id.localeCompare(b._id);

/** Each timer runs until the person ends it or until the next one begins, and no minute longer. */
const expectEveryMinuteOnce = (
  timers: readonly Timer[],
  presses: readonly EndingPress[],
  overlaps: Overlaps,
) => {
  const inOrder = timers.toSorted(byStart);
  for (const [index, { _id, start_timestamp, end_timestamp }] of inOrder.entries()) {
    const end = toMinute(end_timestamp ?? Number.POSITIVE_INFINITY);
    const next = inOrder[index + 1]?.start_timestamp ?? Number.POSITIVE_INFINITY;
    const ending = presses.filter(({ timerId, until }) =>
      timerId ? timerId === _id : until >= start_timestamp,
    );
    const firstEnd = Math.min(next, ...ending.map(({ at }) => at));
    expect(end, `${_id} has lost minutes`).toBeGreaterThanOrEqual(toMinute(firstEnd));
    const latestEnd = toMinute(overlaps.get(_id) ?? Number.POSITIVE_INFINITY);
    expect(end, `${_id} counts minutes of the next timer`).toBeLessThanOrEqual(latestEnd);
  }
};

const settle = () => new Promise((resolve) => setImmediate(resolve));

/** A day by chance: somebody with several devices, a colleague, and a bad network. */
export const workOneDay = async (
  seed: number,
  createDevices: readonly (() => Device)[],
): Promise<void> => {
  vi.setSystemTime(new Date(`${TODAY}T08:00:20`));
  const { below, pick, take } = createRandom(seed);
  const company = makeCompany(TODAY);
  company.timers.splice(0);
  company.loggedTimes.splice(0);
  const service = createPostedService(company, SAM.account_id);
  const { requests, answers, liveUpdates } = service;
  vi.stubGlobal('fetch', service.send);

  const pickTask = () => ({ ...DAY, ...(below(2) ? CHECKOUT : TEMPLATES) });
  await service.carryOut(ANTON, 'POST', '/svc/timer-api/timer/start', {
    ...pickTask(),
    people_id: 2,
  });
  const [ofAnton] = company.timers;
  const devices = createDevices.map((create) => create());

  const overlaps: Overlaps = new Map();
  const nextStep = async () => {
    await settle();
    for (const update of liveUpdates.splice(0)) {
      for (const device of devices) device.sendLiveUpdate(update);
    }
    for (const device of devices) {
      const running = device.getRunningTimers().toSorted(byStart);
      for (const [index, next] of running.slice(1).entries()) {
        const id = running[index]?._id ?? '';
        overlaps.set(id, Math.min(next.start_timestamp, overlaps.get(id) ?? next.start_timestamp));
      }
    }
  };
  /** Without mishaps, until nothing is under way. */
  const calmDown = async () => {
    let isQuiet = false;
    while (!isQuiet) {
      await nextStep();
      const isShown = devices.map((device) => device.showLiveUpdate()).includes(true);
      const isBusy = isShown || requests.length + answers.length > 0;
      isQuiet = !isBusy && vi.getTimerCount() === 0;
      await take(requests)?.();
      take(answers)?.();
      vi.advanceTimersByTime(isBusy ? 50 : SECOND);
    }
  };
  for (const device of devices) device.load();
  await calmDown();

  const presses: EndingPress[] = [];
  const press = async (work: Promise<boolean>, timerId?: string) => {
    const made = { at: Date.now(), until: Number.POSITIVE_INFINITY, timerId };
    presses.push(made);
    const isTaken = await work;
    made.until = Date.now();
    return isTaken;
  };
  const start = async (device: Device) => {
    const task = pickTask();
    const pressedAt = Date.now();
    if (!(await press(device.start(task)))) return;
    const entry = company.loggedTimes.find(
      ({ task_id, people_id }) => task_id === task.task_id && people_id === SAM.people_id,
    );
    const runs = company.timers.some(
      ({ end_timestamp, external_meta }) =>
        external_meta?.id === entry?.logged_time_id && (end_timestamp ?? pressedAt) >= pressedAt,
    );
    expect(runs, 'whether a timer that was told as started has run').toBe(true);
  };
  const stop = (device: Device) => {
    const id = device.getRunningTimers()[0]?._id;
    return id && press(device.stop(id), id);
  };
  const sleep = (device: Device) => {
    device.breakLiveUpdates();
    vi.advanceTimersByTime(below(60) * MINUTE);
  };
  const getMishap = (): Mishap | undefined => pick(['lost', 'page', ...Array(8)]);

  const buttons = [start, start, stop];
  const weather = [
    sleep,
    (device: Device) => device.breakLiveUpdates(),
    (device: Device) => device.openLiveUpdates(),
    (device: Device) => device.reload(),
  ];
  const failures: unknown[] = [];
  const act = (what: ((device: Device) => unknown)[]) => {
    const device = pick(devices);
    const run = async () => device && pick(what)?.(device);
    run().catch((failure) => failures.push(failure));
  };
  for (let step = 0; step < 150; step += 1) {
    const isBusy = requests.length + answers.length > 0;
    vi.advanceTimersByTime(below(isBusy && below(25) ? SECOND : 5 * MINUTE));
    if (below(isBusy ? 8 : 2) === 0) act(buttons);
    if (below(20) === 0) act(weather);
    if (below(3)) await take(requests)?.(getMishap());
    if (below(3)) take(answers)?.(getMishap());
    if (below(3)) pick(devices)?.showLiveUpdate();
    await nextStep();
  }

  await calmDown();
  for (const device of devices) {
    device.breakLiveUpdates();
    device.openLiveUpdates();
  }
  await calmDown();

  expect(failures).toEqual([]);
  expect(company.timers).toContain(ofAnton);
  const own = company.timers.filter((timer) => timer !== ofAnton);
  expect(own.filter(({ active }) => active).length).toBeLessThanOrEqual(1);
  expectEveryMinuteOnce(own, presses, overlaps);
  for (const { logged_time_id, hours } of company.loggedTimes) {
    const minutes = company.timers
      .filter(({ external_meta }) => external_meta?.id === logged_time_id)
      .reduce((sum, timer) => sum + minutesOfTimer(timer), 0);
    expect(hours).toBeCloseTo(hoursOf(minutes));
  }
  const rows = devices.map((device) => device.getRows());
  const [fresh] = createDevices.map((create) => create());
  fresh?.load();
  await calmDown();
  for (const shown of rows) expect(shown).toEqual(fresh?.getRows());
};
