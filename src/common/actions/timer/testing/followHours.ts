import { expect } from 'vitest';
import type { Timer } from '@/libs/types/timer';
import { getOrCreate } from '@/libs/utils/getOrCreate';
import type { Company } from '../../../../../dev/service/company/company';
import { hoursOf, minutesOf, minutesOfTimer } from '../../../../../dev/service/timers/hours';
import type { AnsweredCall } from '../../../store/testing/createPostedService';

type Save = {
  hours?: number | undefined;
  /** The timers that the machine knew to have ended; none where it never heard of the save. */
  finished: readonly Timer[];
  machine?: string;
};

type Kept = {
  minutes: number;
  notes: string | null | undefined;
  /** All that it has had. */
  allNotes: Set<string | null | undefined>;
  /** `typed` is the latest save of hours after the timer had ended. */
  timers: Map<string, { minutes: number; typed?: Save }>;
  /** What it was worth after each change, and which machine made that. */
  history: { minutes: number; machine: string; at: number }[];
  /** What has taken minutes from it, to be shown when they are missing in the end. */
  losses: string[];
};

const createKept = (): Kept => ({
  minutes: 0,
  notes: '',
  allNotes: new Set(),
  timers: new Map(),
  history: [{ minutes: 0, machine: '', at: 0 }],
  losses: [],
});

/** Milliseconds from when a save begins to read the hours until it arrives. */
const LONGEST_SAVE = 90_000;

/** Whether the machine may have read these minutes just before it sent them. */
const isExcusable = ({ history }: Kept, machine: string, minutes: number) => {
  const known = history.findLastIndex(
    (state) => state.machine === machine || Date.now() - state.at > LONGEST_SAVE,
  );
  return history.slice(Math.max(known, 0)).some((state) => state.minutes === minutes);
};

const getMinutes = (timer: Timer) => (timer.deleted ? 0 : minutesOfTimer(timer));

/**
 * Keeps beside the service what each entry is worth: the hours that somebody typed, and what its
 * timers have run since. Each save has notes of its own, by which it is found.
 *
 * Two losses no program could know of, so they count as meant:
 * - a save of notes sends the hours that it has just read, while another machine changes them;
 * - a machine cuts the overlap of a timer, on whose entry another machine has typed hours since.
 */
export const followHours = (company: Company) => {
  const saves: Save[] = [];
  const entries = new Map<string, Kept>();
  /** Ids of entries that a late save has doubled and that have lost its hours again. */
  const takenBack = new Set<string>();

  return {
    /** Notes for a save, which changes hours when it is given some, with these timers in sight. */
    getNotes: (hours?: number, finished: readonly Timer[] = []) =>
      `${saves.push({ hours, finished }) - 1}`,

    /** To be called when a machine gives a save up, which may arrive all the same. */
    giveUp: (notes: string) => {
      const save = saves[Number(notes)];
      if (save) save.finished = [];
    },

    /** To be called after each request that the service has carried out. */
    follow: ({ method, sender }: AnsweredCall) => {
      const machine = sender?.split('/')[0] ?? '';
      if (method === 'GET') return;
      for (const { logged_time_id: id, notes, hours } of company.loggedTimes) {
        const kept = getOrCreate(entries, id, createKept);
        const before = kept.minutes;
        for (const timer of company.timers) {
          if (timer.external_meta?.id !== id) continue;
          const minutes = getMinutes(timer);
          const known = getOrCreate(kept.timers, timer._id, () => ({ minutes: 0 }));
          const isKnown = known.typed?.finished.some(({ _id }) => _id === timer._id);
          const isOwn = isKnown && known.typed?.machine === machine;
          const isCut = isOwn && !timer.deleted && minutes < known.minutes;
          if (isCut) kept.losses.push(`${timer._id} cut after typing`);
          else kept.minutes = Math.max(0, kept.minutes + minutes - known.minutes);
          known.minutes = minutes;
        }
        if (notes !== kept.notes) {
          kept.notes = notes;
          kept.allNotes.add(notes);
          const save = saves[Number(notes || -1)];
          if (save?.hours !== undefined) {
            save.machine = machine;
            kept.minutes = minutesOf(save.hours);
            for (const known of kept.timers.values()) if (known.minutes > 0) known.typed = save;
          } else if (isExcusable(kept, machine, minutesOf(hours))) kept.minutes = minutesOf(hours);
          else if (minutesOf(hours) !== kept.minutes) kept.losses.push(`notes ${notes}`);
        } else if (minutesOf(hours) !== kept.minutes) {
          const timed = [...kept.timers.values()].reduce((sum, { minutes }) => sum + minutes, 0);
          const isDouble = [...entries.values()].some(
            (each) => each !== kept && each.allNotes.has(notes),
          );
          if (isDouble && minutesOf(hours) === timed) {
            kept.minutes = timed;
            takenBack.add(id);
          }
        }
        if (kept.minutes === before) continue;
        kept.history.push({ minutes: kept.minutes, machine, at: Date.now() });
      }
    },

    /** What came of the save with these notes, and counts. */
    findSaved: (notes: string) =>
      company.loggedTimes.filter(
        (entry) => entry.notes === notes && !takenBack.has(entry.logged_time_id),
      ),

    /** Whether somebody has typed what the timer's entry is worth: then it may overlap. */
    isSettled: ({ _id, external_meta }: Timer) =>
      Boolean(entries.get(external_meta?.id ?? '')?.timers.get(_id)?.typed),

    expectAll: () => {
      for (const { logged_time_id: id, hours } of company.loggedTimes) {
        const { minutes = 0, losses } = entries.get(id) ?? {};
        expect(hours, `hours of ${id}, with ${losses}`).toBe(hoursOf(minutes));
      }
    },
  };
};
