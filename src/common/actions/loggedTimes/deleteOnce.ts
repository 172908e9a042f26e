import { noteDeletion } from '../../lib/answers/areTooMany';
import { sendInTurn } from '../../lib/answers/changeLedger';
import { getLoggedTime } from '../../selectors/loggedTimes';
import type { ReduxState } from '../../state/reduxState';
import { requestDaysOf } from './findSavedEntries';

type Deletion = {
  ids: readonly string[];
  /** Asked once nothing else is under way for the entry: then it stays. */
  areInUse?: () => boolean;
  send: () => Promise<unknown>;
  getState: () => ReduxState;
};

/** Holds nothing else of the state: a deletion is remembered for long. */
export const isEntryIn =
  ({ loggedTimes }: ReduxState) =>
  (id: string) =>
    getLoggedTime({ loggedTimes }, id) !== undefined;

/** Deletes entries; when the answer gets lost, it counts whether the service still has them. */
export const deleteOnce = async ({ ids, areInUse, send, getState }: Deletion): Promise<void> => {
  const noteFailure = noteDeletion(ids, isEntryIn(getState()));
  const entries = ids.flatMap((id) => getLoggedTime(getState(), id) ?? []);
  const { answer } = sendInTurn({
    kind: 'save',
    place: ids.length === 1 ? ids[0] : undefined,
    wish: `delete ${ids}`,
    send: async () => {
      if (areInUse?.()) throw new Error('Somebody works on the entry by now');
      await send();
      return true;
    },
    find: async () => {
      if (entries.length < ids.length) return undefined;
      const left = await requestDaysOf(entries);
      return !left.some(({ logged_time_id }) => ids.includes(logged_time_id)) || undefined;
    },
  });
  answer.catch(noteFailure);
  await answer;
};
