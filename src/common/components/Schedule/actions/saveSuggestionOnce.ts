import { deepEqual } from 'fast-equals';
import { createLoggedTime } from '@/common/actions/loggedTimes/loggedTimes';
import type { AppDispatch } from '@/common/state/appThunk';
import type { LoggedTimeChange } from '../types/LoggedTimeChange';
import { takeFields } from './takeFields';

export type SavedChange = Awaited<ReturnType<ReturnType<typeof createLoggedTime>>>;

type Fields = ReturnType<typeof takeFields>;

/** The latest save of each suggestion that is being logged, by the suggestion's id. */
const savesUnderWay = new Map<string, { fields: Fields; saving: Promise<SavedChange> }>();

const changeNewEntry = async (
  creating: Promise<SavedChange>,
  fields: Fields,
  dispatch: AppDispatch,
): Promise<SavedChange> => {
  const [entry] = [(await creating).loggedTime].flat();
  if (!entry) throw new Error('The suggestion was logged without an entry');
  const { logged_time_id, notes } = entry;
  return dispatch(createLoggedTime({ ...fields, logged_time_id, notes }, entry));
};

/**
 * A second press on a suggestion that is being logged shares the outcome of the first. One that asks
 * for something else, such as a deletion, waits and then changes the new entry.
 */
export const saveSuggestionOnce = (
  entity: LoggedTimeChange['entity'],
  create: () => Promise<SavedChange>,
  dispatch: AppDispatch,
): Promise<SavedChange> => {
  const { logged_time_id: id } = entity;
  if (!id) return create();
  const fields = takeFields(entity);
  const earlier = savesUnderWay.get(id);
  if (earlier && deepEqual(earlier.fields, fields)) return earlier.saving;

  const saving = earlier ? changeNewEntry(earlier.saving, fields, dispatch) : create();
  savesUnderWay.set(id, { fields, saving });
  const forget = () => {
    if (savesUnderWay.get(id)?.saving === saving) savesUnderWay.delete(id);
  };
  saving.then(forget, forget);
  return saving;
};
