import { expect } from 'vitest';
import type { Timer } from '@/libs/types/timer';
import type { Company } from '../../../../../dev/service/company/company';
import type { createRandom } from '../../../store/testing/createRandom';
import { SAM, TODAY } from '../../../store/testing/testInAnyOrder';
import type { EndingPress } from './expectEveryMinuteOnce';
import type { followHours } from './followHours';
import type { Machine } from './machine';

const MINUTE = 60_000;

/** Times by hand lie in the night, where no timer runs. */
const FIRST_MINUTE = new Date(`${TODAY}T00:00`).getTime();

const DAY = { people_id: SAM.people_id, date: TODAY, timezone: 'Europe/London', notes: '' };
const SUPPORT = { ...DAY, project_id: 2, phase_id: 0, task_name: 'Support' };
export const TASKS = [
  { ...DAY, project_id: 2, phase_id: 21, task_id: 1003, task_name: 'Checkout' },
  { ...DAY, project_id: 1, phase_id: 12, task_id: 1001, task_name: 'Page templates' },
] as const;

/** Somebody who starts and stops timers and writes hours and notes, by chance. */
export const createPerson = (
  company: Company,
  { below, pick }: ReturnType<typeof createRandom>,
  { findSaved, getNotes, giveUp }: ReturnType<typeof followHours>,
) => {
  const presses: EndingPress[] = [];
  let minutesAdded = 0;
  const press = async (work: Promise<boolean>, timerId?: string) => {
    const made: EndingPress = { at: Date.now(), until: Number.POSITIVE_INFINITY, timerId };
    presses.push(made);
    const isTaken = await work;
    made.until = Date.now();
    return isTaken && made;
  };

  const start = async (machine: Machine) => {
    const task = pick(TASKS) ?? TASKS[0];
    const pressedAt = Date.now();
    const known = new Set(machine.device.getRunningTimers().map(({ _id }) => _id));
    // Another machine may have started the same, unseen by this one.
    const unseen = company.timers.filter(({ active, _id }) => active && !known.has(_id));
    const made = await press(machine.change(({ start }) => start(task)));
    if (!made) return;
    const entry = company.loggedTimes.find(
      ({ task_id, people_id }) => task_id === task.task_id && people_id === SAM.people_id,
    );
    const started = company.timers.filter(({ start_timestamp }) => start_timestamp >= pressedAt);
    const timer = [...unseen, ...started].findLast(
      ({ external_meta }) => external_meta?.id === entry?.logged_time_id,
    );
    expect(timer, 'the timer that was told as started').toBeDefined();
    made.startedId = timer?._id;
  };
  const stop = async (machine: Machine) => {
    const id = machine.device.getRunningTimers()[0]?._id;
    if (id)
      await press(
        machine.change(({ stop }) => stop(id)),
        id,
      );
  };

  const pickHours = () => (1 + below(8)) / 4;
  /** By notes or start, entries and timers of which nobody knows yet whether they are saved. */
  const inDoubt = new Set<string | null | undefined>();

  /** By its start, each time that somebody wanted to remove. */
  const removed = new Set<number>();
  /** Of what was added; a lost request that arrives late is taken back in the end. */
  const additions: { find: () => readonly object[]; isKept?: () => boolean }[] = [];
  const expectAllOnce = () => {
    for (const { find, isKept } of additions) {
      expect(find().length).toBeLessThanOrEqual(1);
      if (isKept?.()) expect(find()).toHaveLength(1);
    }
  };

  /** Tries until the hours are told as saved, or show. */
  const logHours = async (machine: Machine) => {
    const hours = pickHours();
    const notes = getNotes(hours);
    const areShown = () => machine.device.getEntries().some((entry) => entry.notes === notes);
    const save = () => machine.change(({ save }) => save({ ...SUPPORT, hours, notes }));
    inDoubt.add(notes);
    while (!(await save()) && !areShown());
    inDoubt.delete(notes);
    const find = () => findSaved(notes);
    expect(find()).not.toHaveLength(0);
    additions.push({ find });
  };
  const pickEntry = ({ device }: Machine) =>
    pick(device.getEntries().filter(({ notes }) => !inDoubt.has(notes)));
  /** Looks at an entry and writes for a while, as the screen shows the hours of before. */
  const openEntry = async (machine: Machine) => {
    const { device } = machine;
    const entry = pickEntry(machine);
    await new Promise((resolve) => setTimeout(resolve, below(3) * MINUTE));
    return device === machine.device ? entry : undefined;
  };
  const writeNotes = async (machine: Machine) => {
    const entry = await openEntry(machine);
    if (entry) await machine.change(({ save }) => save({ ...entry, notes: getNotes() }));
  };
  const changeHours = async (machine: Machine) => {
    const entry = await openEntry(machine);
    const hours = pickHours();
    if (!entry || entry.hours === hours) return;
    const finished = machine.device.getTimers().filter(({ active }) => !active);
    const notes = getNotes(hours, finished);
    const isTold = await machine.change(({ save }) => save({ ...entry, hours, notes }, entry));
    if (!isTold) giveUp(notes);
  };
  /** Tries until the time is told as added, or shows. */
  const addTime = async (machine: Machine) => {
    const entry = pickEntry(machine);
    if (!entry) return;
    // No two are the same, so that each can be found.
    minutesAdded += 1;
    const start_timestamp = FIRST_MINUTE + minutesAdded * MINUTE;
    const end_timestamp = start_timestamp + below(60) * MINUTE;
    const { logged_time_id, project_id } = entry;
    const request = { ...DAY, logged_time_id, project_id, start_timestamp, end_timestamp };
    inDoubt.add(`${start_timestamp}`);
    const isIt = (timer: Timer) => !timer.deleted && timer.start_timestamp === start_timestamp;
    const exists = () => company.loggedTimes.some((each) => each.logged_time_id === logged_time_id);
    const isEntryShown = () =>
      machine.device.getEntries().some((each) => each.logged_time_id === logged_time_id);
    const isLeftToAdd = async () => {
      // After a restart over a bad network, it takes some loads until there is something to add to.
      while (exists() && !isEntryShown()) await machine.device.load();
      return exists() && !machine.device.getTimers().some(isIt);
    };
    const add = () => machine.change(({ addTime }) => addTime(request));
    while (!(await add()) && (await isLeftToAdd()));
    inDoubt.delete(`${start_timestamp}`);
    const find = () => company.timers.filter(isIt);
    if (exists()) expect(find()).not.toHaveLength(0);
    additions.push({ find, isKept: () => exists() && !removed.has(start_timestamp) });
  };
  const removeTime = async (machine: Machine) => {
    const isKnown = ({ active, start_timestamp }: Timer) =>
      !active && !inDoubt.has(`${start_timestamp}`);
    const timer = pick(machine.device.getTimers().filter(isKnown));
    if (!timer) return;
    removed.add(timer.start_timestamp);
    await machine.change(({ removeTime }) => removeTime(timer._id));
  };
  const removeEntry = async (machine: Machine) => {
    const entry = pickEntry(machine);
    // What timers book to stays, so that their minutes can be counted.
    if (entry && !entry.task_id) await machine.change(({ remove }) => remove(entry));
  };

  const timing = [start, start, start, stop, stop];
  const writing = [writeNotes, changeHours, logHours, addTime];
  const acts = [...timing, ...timing, ...writing, ...writing, removeTime, removeEntry];
  return { presses, acts, expectAllOnce };
};
