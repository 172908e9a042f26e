import { expect } from 'vitest';
import type { RawLoggedTime } from '@/libs/types/loggedTime';
import { getOrCreate } from '@/libs/utils/getOrCreate';
import type { SentUpdate } from '../../../store/testing/createPostedService';
import type { LiveUpdate } from './applyLiveUpdate';

type Save = { at: number; hours?: number | undefined };
type State = Pick<RawLoggedTime, 'hours' | 'notes'> & { at: number; device: string | undefined };

/** For so long a change of an entry waits for the one before it. */
const LONGEST_WAIT = 15_000;

const isRecent = (at: number) => Date.now() - at <= LONGEST_WAIT;

/**
 * Checks at the service what saves do to hours: they become what the person wrote, and notes leave
 * them as they are. Each save has notes of its own, by which it is found.
 */
export const followSavedHours = () => {
  const saves: Save[] = [];
  const statesByEntry = new Map<string, State[]>();

  /** What a device may have found when it sent notes: another one may change the hours by then. */
  const getFound = (states: readonly State[], device: string | undefined) => {
    const known = states.findLastIndex((state) => state.device === device || !isRecent(state.at));
    return states.slice(Math.max(known, 0)).map(({ hours }) => hours);
  };

  return {
    /** Notes for a save, which is to change hours only when it is given some. */
    getNotes: (hours?: number) => `${saves.push({ at: Date.now(), hours }) - 1}`,

    follow: ({ event, notification, sender }: LiveUpdate & SentUpdate) => {
      const entry = event?.payload ?? notification?.af_item.after_data;
      if (!entry?.logged_time_id) return;
      const { logged_time_id: id, hours, notes } = entry;
      const states = getOrCreate(statesByEntry, id, () => []);
      const before = states.at(-1);
      if (hours === before?.hours && notes === before.notes) return;
      const device = sender?.split('/')[0];
      const save = notes === before?.notes ? undefined : saves[Number(notes || -1)];
      if (save?.hours !== undefined) expect(hours, `hours of ${id} by hand`).toBe(save.hours);
      else if (save && isRecent(save.at)) {
        expect(getFound(states, device), `hours of ${id} before notes ${notes}`).toContain(hours);
      }
      states.push({ hours, notes, device, at: Date.now() });
    },
  };
};
