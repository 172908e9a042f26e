import { api3 } from '../../api3/api3';
import { keyBy } from '../../lib/keyBy';
import type { AppThunk } from '../../store/types';
import type { PeopleAction } from './actionRecords';
import { PEOPLE_LOAD_FAILED, PEOPLE_LOAD_FINISH, PEOPLE_LOAD_START } from './actionTypes';
import { sanitizeFetchedPerson } from './sanitizeFetchedPerson';

/** Never rejects; a failure shows in the slice's load state. */
export const ensurePeopleLoaded =
  (forceLoad = false): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { loadState } = getState().people;
    if (loadState === 'LOADING' || (loadState === 'LOADED' && !forceLoad)) return;

    dispatch<PeopleAction>({ type: PEOPLE_LOAD_START });
    try {
      const reply = await api3.getAllPeople();
      // A company without people may answer with nothing or with an empty record.
      const rows = Object.keys(reply ?? {}).length > 0 ? reply : [];
      const people = keyBy(rows.map(sanitizeFetchedPerson), 'people_id');
      dispatch<PeopleAction>({ type: PEOPLE_LOAD_FINISH, people });
    } catch (error) {
      console.error(error);
      dispatch<PeopleAction>({ type: PEOPLE_LOAD_FAILED, keepPeople: true });
    }
  };
