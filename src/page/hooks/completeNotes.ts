import { fetchWholeNotesOfEntry } from '@/common/components/Schedule/actions/fetchWholeNotes';
import { delay } from '@/common/lib/promise';
import { omit } from '@/common/lib/records/omit';
import type { AppDispatch } from '@/common/state/appThunk';
import type { TimerStartRequest } from '@/libs/types/timerStartRequest';

/** A timer that begins later than that would lose more than its notes. */
const LONGEST_WAIT = 2000;

/** For notes that are an excerpt: it must neither replace nor stand for the whole ones. */
export const completeNotes = async (
  request: TimerStartRequest,
  dispatch: AppDispatch,
): Promise<TimerStartRequest> => {
  // The service has the notes of an entry that goes on.
  if (request.logged_time_id) return omit(request, ['notes']);
  const notes = await Promise.race([
    fetchWholeNotesOfEntry(request, dispatch),
    delay(LONGEST_WAIT).then(() => request.notes),
  ]);
  return { ...request, notes };
};
