/*
 * Plays a working day drawn from a seed against a service in memory, then checks that minutes are
 * neither lost nor counted twice. Each of 150 steps moves the faked clock, may let somebody act,
 * and may carry a request, an answer or a live update further, sometimes with a mishap. Then the
 * network calms down, the devices load again, and a short burst of acts has to show correctly
 * without a load. The caller must have fake timers on and give each machine programs of its own.
 */
import { expect, vi } from 'vitest';
import { getOrCreate } from '@/libs/utils/getOrCreate';
import { makeCompany } from '../../../../../dev/service/company/makeCompany';
import { createPostedService, type Mishap } from '../../../store/testing/createPostedService';
import { createRandom } from '../../../store/testing/createRandom';
import { settle } from '../../../store/testing/settle';
import { SAM, TODAY } from '../../../store/testing/testInAnyOrder';
import { createPerson, TASKS } from './createPerson';
import { byStart, expectEveryMinuteOnce, type Overlaps } from './expectEveryMinuteOnce';
import { followHours } from './followHours';
import { createMachine, type Machine, type Program } from './machine';

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const ANTON = 102;

/** What starts or ends on a whole minute would look as if somebody had written it. */
const pass = (milliseconds: number) => {
  vi.advanceTimersByTime(milliseconds);
  // Landing on 09:15:00.000 moves on to 09:15:00.001. The filter for own timers below relies on
  // this, as it leaves out starts on a whole minute.
  if (Date.now() % MINUTE === 0) vi.advanceTimersByTime(1);
};

/** A day by chance: somebody with several machines, a colleague, and a bad network. */
export const workOneDay = async (
  seed: number,
  programs: readonly (readonly Program[])[],
): Promise<void> => {
  vi.setSystemTime(new Date(`${TODAY}T08:00:20`));
  const random = createRandom(seed);
  const { below, pick, take } = random;
  const company = makeCompany(TODAY);
  company.timers.splice(0);
  company.loggedTimes.splice(0);
  const hours = followHours(company);
  const service = createPostedService(company, SAM.account_id, hours.follow);
  const { requests, answers, liveUpdates } = service;
  vi.stubGlobal('fetch', service.send);

  // A colleague's timer already runs before any device loads. At the end the company must still
  // hold this very object.
  await service.carryOut(ANTON, 'POST', '/svc/timer-api/timer/start', {
    ...TASKS[0],
    people_id: 2,
  });
  const [ofAnton] = company.timers;
  const machines = programs.map(createMachine);
  // Read anew at each call, since a restart replaces a machine's device.
  const getDevices = () => machines.map(({ device }) => device);

  const overlaps: Overlaps = new Map();
  /** Requests that hang on their way. */
  const hanging: { until: number; arrive: () => unknown }[] = [];
  const nextStep = async () => {
    await settle();
    // The filter makes a copy, so taking items out of the list within the loop skips none.
    for (const late of hanging.filter(({ until }) => until <= Date.now())) {
      hanging.splice(hanging.indexOf(late), 1);
      await late.arrive();
    }
    const devices = getDevices();
    // Emptying the list hands each update to the devices once; one whose connection is closed
    // drops it.
    for (const update of liveUpdates.splice(0)) {
      for (const device of devices) device.sendLiveUpdate(update);
    }
    for (const device of devices) {
      const running = device.getRunningTimers().toSorted(byStart);
      // Pairs neighbours by start: with A, B and C running together, A is noted with B, and B with
      // C. In the final check, A may then not run past the minute in which B starts.
      for (const [index, next] of running.slice(1).entries()) {
        getOrCreate(overlaps, running[index]?._id ?? '', () => new Set()).add(next._id);
      }
    }
  };
  const countUnderWay = () => requests.length + answers.length + hanging.length;
  /** Without mishaps, until nothing is under way. */
  const calmDown = async () => {
    let isQuiet = false;
    while (!isQuiet) {
      await nextStep();
      const isShown = getDevices()
        .map((device) => device.showLiveUpdate())
        .includes(true);
      const isBusy = isShown || countUnderWay() > 0;
      // Pending fake timers count as well, so a retry or a time limit that is still to come keeps
      // the loop going.
      isQuiet = !isBusy && vi.getTimerCount() === 0;
      await take(requests)?.();
      take(answers)?.();
      // Short steps while something is under way; whole seconds when only timers are left to wait
      // for.
      pass(isBusy ? 50 : SECOND);
    }
  };
  // Not awaited, because the loads can finish only while calmDown carries their requests.
  for (const device of getDevices()) device.load();
  await calmDown();

  const { presses, acts, expectAllOnce } = createPerson(company, random, hours);
  const sleep = ({ device }: Machine) => {
    device.breakLiveUpdates();
    // The clock is one for all, so the other machines and the requests under way live through this
    // pause too.
    pass(below(60) * MINUTE);
  };
  // Two of the ten places are mishaps; the eight empty ones let the call go through.
  const getMishap = (): Mishap | undefined => pick(['lost', 'page', ...Array(8)]);

  const weather = [
    sleep,
    ({ device }: Machine) => device.breakLiveUpdates(),
    ({ device }: Machine) => device.openLiveUpdates(),
    ({ device }: Machine) => device.reload(),
    (machine: Machine) => {
      if (below(4) || !machine.canRestart()) return undefined;
      // Must come before the restart, which swaps the device for one with another uuid.
      service.closed.add(machine.device.uuid);
      return machine.restart();
    },
  ];
  const failures: unknown[] = [];
  // Nobody waits for an act, since it needs the loop to go on carrying its requests. The async
  // wrapper turns a plain throw into a rejection as well, and both are kept for the check at the
  // end.
  const act = (what: ((machine: Machine) => unknown)[], machine = pick(machines)) => {
    const run = async () => machine && pick(what)?.(machine);
    run().catch((failure) => failures.push(failure));
  };
  for (let step = 0; step < 150; step += 1) {
    const isBusy = countUnderWay() > 0;
    // While calls are under way, mostly less than a second passes, so that acts and answers get in
    // each other's way.
    pass(below(isBusy && below(25) ? SECOND : 5 * MINUTE));
    if (below(isBusy ? 8 : 2) === 0) {
      const machine = pick(machines);
      act(acts, machine);
      // Several presses at once, and then the lid is closed.
      for (; below(5) === 0; act(acts, machine)) {
        await nextStep();
        pass(below(200));
      }
      if (below(15) === 0) act([sleep], machine);
    }
    if (below(20) === 0) act(weather);
    if (below(40) === 0) {
      const arrive = take(requests);
      // The request has left the queue and arrives only in a later step, so others may overtake
      // it.
      if (arrive) hanging.push({ until: Date.now() + below(50) * SECOND, arrive });
    }
    // Requests, answers and live updates move on by separate chances, so an update may show before
    // the answer to the press that caused it.
    if (below(3)) await take(requests)?.(getMishap());
    if (below(3)) take(answers)?.(getMishap());
    if (below(3)) pick(getDevices())?.showLiveUpdate();
    await nextStep();
  }

  await calmDown();
  /** One by one: each may know of a timer that the others have never seen run. */
  const loadAgain = async () => {
    for (const device of getDevices()) {
      // Closing first matters: openLiveUpdates does nothing on an open connection, and so wouldn't
      // load.
      device.breakLiveUpdates();
      device.openLiveUpdates();
      await calmDown();
    }
  };
  await loadAgain();

  // What is done at once over a good network shows without another load: on all machines by live
  // updates, and on one that works alone without them, too.
  const working = below(2) ? machines : machines.slice(0, 1);
  // The lone machine then has to get its cards right from the answers to its own requests.
  if (working.length === 1) for (const device of getDevices()) device.breakLiveUpdates();
  for (let count = 0; count < 10; count += 1) {
    act(acts, pick(working));
    pass(below(100));
    await nextStep();
    await take(requests)?.();
    if (below(3) === 0) take(answers)?.();
    if (below(2)) pick(getDevices())?.showLiveUpdate();
  }
  await calmDown();
  const getCards = () => working.map(({ device }) => device.getCards());
  const cards = getCards();
  await loadAgain();
  // The cards were read before the load, so a store that only the load puts right fails here.
  expect(cards, 'what showed before the last load').toEqual(getCards());

  // This also brings up expectations that failed inside an act, such as those of logHours.
  expect(failures).toEqual([]);
  expect(company.timers).toContain(ofAnton);
  // Times by hand start at a multiple of 60,000 ms after midnight, so their remainder is 0 and
  // they are left out.
  const own = company.timers.filter(
    (timer) => timer !== ofAnton && timer.start_timestamp % MINUTE > 0,
  );
  expect(own.filter(({ active }) => active).length).toBeLessThanOrEqual(1);
  // Without its overlaps a timer has no upper limit, but it is still checked for lost minutes.
  for (const timer of own) if (hours.isSettled(timer)) overlaps.delete(timer._id);
  expectEveryMinuteOnce(own, presses, overlaps);
  hours.expectAll();
  expectAllOnce();
  const rows = getDevices().map((device) => device.getRows());
  // A device that has only just loaded serves as the measure, so anything stale in a store used
  // all day shows as a difference.
  const fresh = programs[0]?.[0]?.createDevice();
  fresh?.load();
  await calmDown();
  for (const shown of rows) expect(shown).toEqual(fresh?.getRows());
};
