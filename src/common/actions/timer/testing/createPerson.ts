import { expect } from 'vitest';
import type { Company } from '../../../../../dev/service/company/company';
import type { createRandom } from '../../../store/testing/createRandom';
import { SAM, TODAY } from '../../../store/testing/testInAnyOrder';
import type { Device } from './device';
import type { EndingPress } from './expectEveryMinuteOnce';
import type { followSavedHours } from './followSavedHours';

const MINUTE = 60_000;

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
  { getNotes }: ReturnType<typeof followSavedHours>,
) => {
  const presses: EndingPress[] = [];
  const press = async (work: Promise<boolean>, timerId?: string) => {
    const made = { at: Date.now(), until: Number.POSITIVE_INFINITY, timerId };
    presses.push(made);
    const isTaken = await work;
    made.until = Date.now();
    return isTaken;
  };

  const start = async (device: Device) => {
    const task = pick(TASKS) ?? TASKS[0];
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
  const stop = async (device: Device) => {
    const id = device.getRunningTimers()[0]?._id;
    if (id) await press(device.stop(id), id);
  };

  const pickHours = () => (1 + below(8)) / 4;
  /** By their notes, the entries of which nobody knows yet whether they are saved. */
  const inDoubt = new Set<string | null | undefined>();

  /** Tries until the hours are told as saved, or show. */
  const logHours = async (device: Device) => {
    const hours = pickHours();
    const notes = getNotes(hours);
    const areShown = () => device.getEntries().some((entry) => entry.notes === notes);
    inDoubt.add(notes);
    while (!(await device.save({ ...SUPPORT, hours, notes })) && !areShown());
    inDoubt.delete(notes);
    expect(company.loggedTimes.filter((entry) => entry.notes === notes)).toHaveLength(1);
  };
  /** Looks at an entry and writes for a while, as the screen shows the hours of before. */
  const openEntry = async (device: Device) => {
    const entry = pick(device.getEntries().filter(({ notes }) => !inDoubt.has(notes)));
    await new Promise((resolve) => setTimeout(resolve, below(3) * MINUTE));
    return entry;
  };
  const writeNotes = async (device: Device) => {
    const entry = await openEntry(device);
    if (entry) await device.save({ ...entry, notes: getNotes() });
  };
  const changeHours = async (device: Device) => {
    const entry = await openEntry(device);
    const hours = pickHours();
    if (!entry || entry.hours === hours) return;
    await device.save({ ...entry, hours, notes: getNotes(hours) }, entry);
  };

  return { presses, acts: [start, start, start, stop, stop, writeNotes, changeHours, logHours] };
};
