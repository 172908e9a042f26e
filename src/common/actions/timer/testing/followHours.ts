import { expect } from 'vitest';
import type { Timer } from '@/libs/types/timer';
import { getOrCreate } from '@/libs/utils/getOrCreate';
import type { Company } from '../../../../../dev/service/company/company';
import { hoursOf, minutesOf, minutesOfTimer } from '../../../../../dev/service/timers/hours';
import type { AnsweredCall } from '../../../store/testing/createPostedService';

type Kept = {
  minutes: number;
  notes: string | null | undefined;
  /**
   * `isSettled` once hours were typed after it had ended; `typedBy` is the machine that knew of its
   * end by then.
   */
  timers: Map<string, { minutes: number; isSettled?: boolean; typedBy?: string }>;
  /** The machines that have changed it since each one last read the day. */
  changedBy: Map<string, Set<string>>;
  /** What has taken minutes from it, to be shown when they are missing in the end. */
  losses: string[];
};

const createKept = (): Kept => ({
  minutes: 0,
  notes: '',
  timers: new Map(),
  changedBy: new Map(),
  losses: [],
});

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
  const saves: { hours?: number | undefined; finished: readonly Timer[] }[] = [];
  const entries = new Map<string, Kept>();
  const machines = new Set<string>();

  return {
    /** Notes for a save, which changes hours when it is given some, with these timers in sight. */
    getNotes: (hours?: number, finished: readonly Timer[] = []) =>
      `${saves.push({ hours, finished }) - 1}`,

    /** To be called after each request that the service has carried out. */
    follow: ({ method, path, sender }: AnsweredCall) => {
      const machine = sender?.split('/')[0] ?? '';
      machines.add(machine);
      if (method === 'GET') {
        if (!path.includes('logged-time')) return;
        for (const { changedBy } of entries.values()) changedBy.delete(machine);
        return;
      }
      for (const { logged_time_id: id, notes, hours } of company.loggedTimes) {
        const kept = getOrCreate(entries, id, createKept);
        const before = kept.minutes;
        for (const timer of company.timers) {
          if (timer.external_meta?.id !== id) continue;
          const minutes = getMinutes(timer);
          const known = getOrCreate(kept.timers, timer._id, () => ({ minutes: 0 }));
          const isCut = known.typedBy === machine && !timer.deleted && minutes < known.minutes;
          if (isCut) kept.losses.push(`${timer._id} cut after typing`);
          else kept.minutes = Math.max(0, kept.minutes + minutes - known.minutes);
          known.minutes = minutes;
        }
        if (notes !== kept.notes) {
          kept.notes = notes;
          const { hours: typed, finished = [] } = saves[Number(notes || -1)] ?? {};
          const isKnowable = kept.changedBy.get(machine)?.has(machine);
          if (typed !== undefined) {
            kept.minutes = minutesOf(typed);
            for (const [timerId, known] of kept.timers) {
              known.isSettled = known.minutes > 0;
              if (finished.some(({ _id }) => _id === timerId)) known.typedBy = machine;
            }
          } else if (!isKnowable) kept.minutes = minutesOf(hours);
          else if (minutesOf(hours) !== kept.minutes) kept.losses.push(`notes ${notes}`);
        }
        if (kept.minutes === before) continue;
        for (const each of machines) {
          getOrCreate(kept.changedBy, each, () => new Set()).add(machine);
        }
      }
    },

    /** Whether somebody has typed what the timer's entry is worth: then it may overlap. */
    isSettled: ({ _id, external_meta }: Timer) =>
      Boolean(entries.get(external_meta?.id ?? '')?.timers.get(_id)?.isSettled),

    expectAll: () => {
      for (const { logged_time_id: id, hours } of company.loggedTimes) {
        const { minutes = 0, losses } = entries.get(id) ?? {};
        expect(hours, `hours of ${id}, with ${losses}`).toBe(hoursOf(minutes));
      }
    },
  };
};
