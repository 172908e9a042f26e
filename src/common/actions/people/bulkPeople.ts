import type { Placeholder } from '@/libs/types/placeholder';
import { api3 } from '../../api3/api3';
import { awaitAnswer } from '../../lib/answers/awaitAnswer';
import { groupBy } from '../../lib/records/groupBy';
import { getPeopleMap } from '../../selectors/people/people';
import type { AppThunk } from '../../state/appThunk';
import type { PeopleAction, PeopleBulkFields } from './actionRecords';
import { PEOPLE_BULK_DELETED, PEOPLE_BULK_UPDATED } from './actionTypes';
import { deletePerson } from './people';

type PlaceholderOfPerson = { people_id: number; new_role_placeholder: Placeholder | string };

type BulkReply = {
  people_ids: number[];
  fields: Omit<PeopleBulkFields, 'new_role_placeholder'> & {
    /** A list when the people turned into different kinds of placeholder. */
    new_role_placeholder?: Placeholder | PlaceholderOfPerson[];
  };
};

const findAll = <Found>(ids: readonly number[], map: Record<number, Found>): Found[] =>
  ids.flatMap((id) => map[id] ?? []);

/** Stores the kinds of placeholder that the service gave people in a bulk change. */
export const updateNewRolePlaceholder =
  ({ people_ids, fields }: BulkReply): AppThunk =>
  (dispatch, getState) => {
    const { new_role_placeholder, ...otherFields } = fields;
    if (new_role_placeholder === undefined) return;
    const { people } = getState().people;
    const update = (ids: number[], changed: PeopleBulkFields) =>
      dispatch<PeopleAction>({
        type: PEOPLE_BULK_UPDATED,
        people: findAll(ids, people),
        fields: changed,
      });

    if (!Array.isArray(new_role_placeholder)) {
      update(people_ids, { ...otherFields, new_role_placeholder });
      return;
    }
    const byKind = groupBy(new_role_placeholder, (entry) => Number(entry.new_role_placeholder));
    for (const [kind, entries] of Object.entries(byKind)) {
      update(
        entries.map(({ people_id }) => people_id),
        { new_role_placeholder: Number(kind) },
      );
    }
  };

export const bulkUpdatePeople =
  (ids: number[], fields: PeopleBulkFields): AppThunk<Promise<BulkReply>> =>
  async (dispatch, getState) => {
    if (Object.keys(fields).length === 0) throw new Error('No changes made.');
    const receive = awaitAnswer(dispatch);
    const reply = await api3.bulkUpdate<BulkReply>({ type: 'people', ids, fields });
    const people = findAll(ids, getPeopleMap(getState()));
    receive<PeopleAction>({ type: PEOPLE_BULK_UPDATED, people, fields });
    receive(updateNewRolePlaceholder(reply));
    return reply;
  };

export const bulkDeletePeople =
  (ids: number[]): AppThunk<Promise<unknown>> =>
  async (dispatch) => {
    const [onlyId] = ids;
    if (onlyId !== undefined && ids.length === 1) return dispatch(deletePerson(onlyId));
    const reply = await api3.bulkUpdate({ type: 'people', action: 'bulk-delete', ids });
    dispatch<PeopleAction>({ type: PEOPLE_BULK_DELETED, ids });
    return reply;
  };
