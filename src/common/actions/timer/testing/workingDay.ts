import { expect, vi } from 'vitest';
import { makeCompany } from '../../../../../dev/service/company/makeCompany';
import { createPostedService, type Mishap } from '../../../store/testing/createPostedService';
import { createRandom } from '../../../store/testing/createRandom';
import { settle } from '../../../store/testing/settle';
import { SAM, TODAY } from '../../../store/testing/testInAnyOrder';
import { createPerson, TASKS } from './createPerson';
import type { Device } from './device';
import { byStart, expectEveryMinuteOnce, type Overlaps } from './expectEveryMinuteOnce';
import { followSavedHours } from './followSavedHours';

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const ANTON = 102;

/** A day by chance: somebody with several devices, a colleague, and a bad network. */
export const workOneDay = async (
  seed: number,
  createDevices: readonly (() => Device)[],
): Promise<void> => {
  vi.setSystemTime(new Date(`${TODAY}T08:00:20`));
  const random = createRandom(seed);
  const { below, pick, take } = random;
  const company = makeCompany(TODAY);
  company.timers.splice(0);
  company.loggedTimes.splice(0);
  const service = createPostedService(company, SAM.account_id);
  const { requests, answers, liveUpdates } = service;
  vi.stubGlobal('fetch', service.send);

  await service.carryOut(ANTON, 'POST', '/svc/timer-api/timer/start', {
    ...TASKS[0],
    people_id: 2,
  });
  const [ofAnton] = company.timers;
  const devices = createDevices.map((create) => create());

  const savedHours = followSavedHours();
  const overlaps: Overlaps = new Map();
  const nextStep = async () => {
    await settle();
    for (const update of liveUpdates.splice(0)) {
      savedHours.follow(update);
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

  const { presses, acts } = createPerson(company, random, savedHours);
  const sleep = (device: Device) => {
    device.breakLiveUpdates();
    vi.advanceTimersByTime(below(60) * MINUTE);
  };
  const getMishap = (): Mishap | undefined => pick(['lost', 'page', ...Array(8)]);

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
    if (below(isBusy ? 8 : 2) === 0) act(acts);
    if (below(20) === 0) act(weather);
    if (below(3)) await take(requests)?.(getMishap());
    if (below(3)) take(answers)?.(getMishap());
    if (below(3)) pick(devices)?.showLiveUpdate();
    await nextStep();
  }

  await calmDown();
  // One by one: each may know of a timer that the others have never seen run.
  for (const device of devices) {
    device.breakLiveUpdates();
    device.openLiveUpdates();
    await calmDown();
  }

  expect(failures).toEqual([]);
  expect(company.timers).toContain(ofAnton);
  const own = company.timers.filter((timer) => timer !== ofAnton);
  expect(own.filter(({ active }) => active).length).toBeLessThanOrEqual(1);
  expectEveryMinuteOnce(own, presses, overlaps);
  const rows = devices.map((device) => device.getRows());
  const [fresh] = createDevices.map((create) => create());
  fresh?.load();
  await calmDown();
  for (const shown of rows) expect(shown).toEqual(fresh?.getRows());
};
