import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { makeCompany } from '../../../../dev/service/company/makeCompany';
import { createPostedService } from '../../store/testing/createPostedService';
import { settle } from '../../store/testing/settle';
import { SAM, TODAY } from '../../store/testing/testInAnyOrder';
import { TASKS } from './testing/createPerson';
import type { createDevice, Device } from './testing/device';
import { fakeTimeLimits } from './testing/fakeTimeLimits';

const [CHECKOUT, TEMPLATES] = TASKS;
const SECOND = 1000;
const MINUTE = 60 * SECOND;

/** The program on two machines. */
const programs: (typeof createDevice)[] = [];

beforeAll(async () => {
  for (let count = 0; count < 2; count += 1) {
    vi.resetModules();
    programs.push((await import('./testing/device')).createDevice);
  }
  vi.useFakeTimers({ toFake: ['Date', 'setTimeout', 'clearTimeout'] });
});
afterAll(() => {
  vi.useRealTimers();
});

let service: ReturnType<typeof createPostedService>;
let company: ReturnType<typeof makeCompany>;
let devices: Device[];

const pass = async (milliseconds: number) => {
  const end = Date.now() + milliseconds;
  while (Date.now() < end) {
    await settle();
    for (const arrive of service.requests.splice(0)) await arrive();
    for (const arrive of service.answers.splice(0)) arrive();
    for (const update of service.liveUpdates.splice(0)) {
      for (const device of devices) {
        device.sendLiveUpdate(update);
        device.showLiveUpdate();
      }
    }
    vi.advanceTimersByTime(100);
  }
};

beforeEach(async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  fakeTimeLimits();
  vi.setSystemTime(new Date(`${TODAY}T09:00:20`));
  company = makeCompany(TODAY);
  company.timers.splice(0);
  company.loggedTimes.splice(0);
  service = createPostedService(company, SAM.account_id);
  vi.stubGlobal('fetch', service.send);
  devices = programs.map((create) => create());
  for (const device of devices) device.openLiveUpdates();
  await pass(SECOND);
});

type Task = (typeof TASKS)[number];
type Press = Task | 'stop';

test.each<[what: string, isCut: boolean, presses: Press[], running: Task | undefined]>([
  ['gives way to the one after it', true, [TEMPLATES], TEMPLATES],
  ['gives way to the one after it, unheard of', false, [TEMPLATES], TEMPLATES],
  ['gives way to its repetition', true, [CHECKOUT], CHECKOUT],
  ['gives way to a later stop', false, [TEMPLATES, 'stop'], undefined],
  ['goes on when nothing else was pressed', true, [], CHECKOUT],
])('a start that arrives late %s', async (_what, isCut, presses, running) => {
  const [device] = devices;
  if (!device) return expect.unreachable('no device');
  const isStarted = device.start(CHECKOUT);
  await settle();
  const [arrive] = service.requests.splice(0);
  if (isCut) await arrive?.('lost');
  await pass(20 * SECOND);
  expect(await isStarted).toBe(false);

  for (const press of presses) {
    if (press === 'stop') device.stop(device.getRunningTimers()[0]?._id ?? '');
    else device.start(press);
    await pass(5 * SECOND);
  }
  const wanted = company.timers.at(-1);
  // Past the end of the minute, so that it would hold one.
  vi.setSystemTime(new Date(`${TODAY}T09:00:59.950`));
  await arrive?.();
  await pass(5 * MINUTE);

  const active = company.timers.filter((timer) => timer.active);
  expect(active).toHaveLength(running ? 1 : 0);
  if (running && wanted) expect(active).toEqual([wanted]);
  const entries = company.loggedTimes.filter(({ hours }) => hours > 0);
  expect(entries).toEqual([]);
  for (const each of devices) expect(each.getRunningTimers()).toMatchObject(active);
});
