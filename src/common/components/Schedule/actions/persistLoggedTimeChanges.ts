import { createLoggedTime } from '@/common/actions/loggedTimes/loggedTimes';
import type { AppDispatch } from '@/common/state/appThunk';
import type { LoggedTimeChange } from '../types/LoggedTimeChange';
import { fetchWholeNotes, fetchWholeNotesOfEntry } from './fetchWholeNotes';
import { type SavedChange, saveSuggestionOnce } from './saveSuggestionOnce';
import { takeFields } from './takeFields';

const isNewEntry = ({ isTaskReference, logged_time_id }: LoggedTimeChange['entity']) =>
  Boolean(isTaskReference || !logged_time_id || String(logged_time_id).includes('.'));

/** Entries that were never moved have the priority 0; a move can also end there. */
const hasPriority = ({ entity, originalEntity }: LoggedTimeChange) =>
  Boolean(entity.priority || originalEntity?.priority);

const save = async (
  { entity, originalEntity, isCreate }: LoggedTimeChange,
  dispatch: AppDispatch,
): Promise<SavedChange> => {
  const logged_time_id = isCreate ? null : entity.logged_time_id;
  const fields = takeFields(entity);
  const notes = await (isCreate ? fetchWholeNotes : fetchWholeNotesOfEntry)(entity, dispatch);
  return dispatch(createLoggedTime({ logged_time_id, ...fields, notes }, originalEntity));
};

/**
 * Saves the changes one after the other, but for suggestions that were dragged in the grid and dropped
 * on their own day. Gives null when it comes to one among entries that were put into another order:
 * moving them must not log it. Rejects with the first failure, and what was sent before stays saved.
 */
export const persistLoggedTimeChanges = async (
  { reduxDispatch }: { reduxDispatch: AppDispatch },
  changes: readonly LoggedTimeChange[],
): Promise<SavedChange[] | null> => {
  const results: SavedChange[] = [];
  for (const change of changes) {
    const { entity, originalEntity = entity } = change;
    change.isCreate = isNewEntry(entity);
    const isInPlace = entity.date === originalEntity.date && !entity.isSidebarItem;
    const isStillOffered = entity.isTaskReference && isInPlace;
    if (isStillOffered && changes.length > 1 && changes.some(hasPriority)) return null;
    if (isStillOffered && change.trigger) continue;
    const send = () => save(change, reduxDispatch);
    const saving = change.isCreate ? saveSuggestionOnce(entity, send, reduxDispatch) : send();
    results.push(await saving);
  }
  return results;
};
