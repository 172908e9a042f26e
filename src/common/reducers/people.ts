/*
 * Keeps the people by id together with the state of their load, and applies to them what happens
 * to their departments, roles, tags and mail settings. Changes to single records run through
 * changePeople or storePeople, which leave out what comes out equal, so a person without a real
 * change keeps the same object and the state does too. Loads replace the people as a whole.
 * Incoming people are merged by a plain spread, so a key that is present with undefined clears the
 * stored value.
 */
import { UPDATE_ROLE_SUCCESS } from '@/libs/constants/roles';
import { TAG_TYPE } from '@/libs/constants/tags';
import type { Person } from '@/libs/types/person';
import type { DepartmentDeletedAction } from '../actions/departments/actionRecords';
import { DELETE_DEPARTMENT_SUCCESS } from '../actions/departments/actionTypes';
import type { PeopleAction, PeopleBulkFields } from '../actions/people/actionRecords';
import {
  PEOPLE_BULK_DELETED,
  PEOPLE_BULK_UPDATED,
  PEOPLE_DELETED,
  PEOPLE_IMPORTED,
  PEOPLE_LOAD_FAILED,
  PEOPLE_LOAD_FINISH,
  PEOPLE_LOAD_START,
  PEOPLE_UPDATED,
  PERSON_UPDATE_AUTO_EMAIL,
} from '../actions/people/actionTypes';
import type { RoleUpdatedAction } from '../actions/roles/actionRecords';
import {
  SETTINGS_UPDATE_AUTO_EMAIL,
  UNMOUNT_SETTINGS_v2,
} from '../actions/settings-legacy/actionTypes';
import type { TagsDeletedAction, TagsUpdatedAction } from '../actions/tags/actionRecords';
import { TAGS_DELETED, TAGS_UPDATED } from '../actions/tags/actionTypes';
import { keyBy } from '../lib/keyBy';
import { sanitizeFetchedPerson } from '../lib/people/sanitizeFetchedPerson';
import { omit, omitOne } from '../lib/records/omit';
import { replaceRecords, storeRecords } from '../lib/records/storeRecords';
import type { PeopleState } from '../state/people';
import { handleRemoveTag, handleUpdateTag } from './tags/carryTagChanges';

type HandledAction =
  | PeopleAction
  | DepartmentDeletedAction
  | TagsUpdatedAction
  | TagsDeletedAction
  | RoleUpdatedAction
  | { type: typeof UNMOUNT_SETTINGS_v2 }
  | { type: typeof SETTINGS_UPDATE_AUTO_EMAIL; auto_email: number };

export const DEFAULT_STATE: PeopleState = { people: {}, loadState: 'UNLOADED' };

/**
 * The limit for the change of the mail setting: people at this value, or without any, don't follow
 * it.
 */
const UNSUBSCRIBED = -2;
const TAGS_OF_PEOPLE = { key: 'people', id: 'people_id', type: TAG_TYPE.PEOPLE } as const;

/**
 * Stores only the people in changed; the others keep their records. If all of them equal what is
 * held, the map comes back as it was, and so does the state.
 */
const storePeople = (state: PeopleState, changed: PeopleState['people']): PeopleState => {
  const people = storeRecords(state.people, changed);
  return people === state.people ? state : { ...state, people };
};

/** Stores what `change` makes of the people; a record that comes out equal stays the same one. */
const changePeople = (
  state: PeopleState,
  people: readonly (Person | undefined)[],
  change: (person: Person) => Person,
): PeopleState => {
  const changed: PeopleState['people'] = {};
  // The list may hold undefined for ids that aren't stored, and these are skipped. A change that
  // returns the same person is skipped as well, so callers can return it for whoever isn't
  // concerned.
  for (const person of people) {
    const next = person && change(person);
    if (next !== person && next) changed[next.people_id] = next;
  }
  return storePeople(state, changed);
};

const changeAll = (state: PeopleState, change: (person: Person) => Person) =>
  changePeople(state, Object.values(state.people), change);

const removePeople = (state: PeopleState, ids: readonly number[]): PeopleState => {
  // Unknown ids are taken out first. If none is left the state stays the same object, where omit
  // on its own might copy the map for nothing.
  const known = ids.filter((id) => state.people[id]);
  return known.length > 0 ? { ...state, people: omit(state.people, known) } : state;
};

const toPeopleTag = (name: string) => ({ name, label: name, type: TAG_TYPE.PEOPLE });

/**
 * Removes first and adds afterwards, so a name in both lists ends up as a new tag at the end: with
 * design and remote held, del and add of design give remote, design. A name that is still held
 * isn't added twice.
 */
const changeTags = (
  tags: Person['tags'],
  { add = [], del = [] }: NonNullable<PeopleBulkFields['tags']>,
) => {
  const kept = tags.filter(({ name }) => !del.includes(name));
  const added = add.filter((name) => !kept.some((tag) => tag.name === name));
  return [...kept, ...added.map(toPeopleTag)];
};

/**
 * Takes access out of the fields so that it doesn't land on the person. Tags are no plain
 * replacement either: they hold names to add and remove, and without them the person keeps the
 * same list.
 */
const applyBulkFields =
  ({ access, tags, ...fields }: PeopleBulkFields) =>
  (person: Person): Person => ({
    ...person,
    ...fields,
    tags: tags ? changeTags(person.tags, tags) : person.tags,
  });

const people = (state: PeopleState = DEFAULT_STATE, action: HandledAction): PeopleState => {
  switch (action.type) {
    case UNMOUNT_SETTINGS_v2:
      return { ...state, loadState: 'UNLOADED' };
    case PEOPLE_LOAD_START:
      return { ...state, loadState: 'LOADING' };
    case PEOPLE_LOAD_FINISH:
      return { people: replaceRecords(state.people, action.people), loadState: 'LOADED' };
    case PEOPLE_LOAD_FAILED:
      // Without keepPeople a failed load empties the map, so old people can't pass for the result
      // of that load.
      return { people: action.keepPeople ? state.people : {}, loadState: 'LOAD_FAILED' };
    case PEOPLE_UPDATED: {
      const { person } = action;
      // The action may carry only some fields, such as an id and a name; the rest comes from the
      // stored person. For an id that isn't stored the action's person is all there is.
      const updated = { ...state.people[person.people_id], ...person } as Person;
      return storePeople(state, { [person.people_id]: updated });
    }
    case PEOPLE_IMPORTED: {
      if (!action.result?.length) return state;
      // Imported people come in the raw form of the service and are sanitized here, unlike those
      // of an update, which are merged as they are.
      const imported = keyBy(action.result.map(sanitizeFetchedPerson), 'people_id');
      return storePeople(state, imported);
    }
    case PEOPLE_BULK_UPDATED:
      return changePeople(
        state,
        action.people.map(({ people_id }) => state.people[people_id]),
        applyBulkFields(action.fields),
      );
    case PEOPLE_DELETED:
      return removePeople(state, [action.person.people_id]);
    case PEOPLE_BULK_DELETED:
      // Ids may come as text, while removePeople takes numbers: '12' and 13 become 12 and 13.
      return removePeople(state, (action.ids ?? []).map(Number));
    case DELETE_DEPARTMENT_SUCCESS: {
      // The id stands either on the action itself or in its payload.
      const department = action.id ?? action.payload?.department_id;
      // The check for a department comes first because people without one have undefined there: a
      // missing id in the action would otherwise equal theirs.
      return changeAll(state, (person) =>
        department && person.department_id === department
          ? omitOne(person, 'department_id')
          : person,
      );
    }
    case SETTINGS_UPDATE_AUTO_EMAIL:
      // With a limit of -2, values such as 0 or 1 take on the new setting, while -2 and a missing
      // value stay as they are.
      return changeAll(state, (person) =>
        (person.auto_email ?? UNSUBSCRIBED) > UNSUBSCRIBED
          ? { ...person, auto_email: action.auto_email }
          : person,
      );
    case PERSON_UPDATE_AUTO_EMAIL: {
      const { personId, auto_email } = action;
      // Without this return the spread below would overwrite the stored setting with undefined.
      if (auto_email === undefined) return state;
      return changePeople(state, [state.people[personId]], (person) => ({ ...person, auto_email }));
    }
    case TAGS_UPDATED:
      return handleUpdateTag(state, action, TAGS_OF_PEOPLE);
    case TAGS_DELETED:
      return handleRemoveTag(state, action, TAGS_OF_PEOPLE);
    case UPDATE_ROLE_SUCCESS: {
      const { id: role_id, name, default_hourly_rate } = action.payload;
      const role = { role_id, name, default_hourly_rate };
      // The role's name is also written to job_title, replacing what stood there. People who have
      // this role with the same values already come out equal and keep their records.
      return changeAll(state, (person) =>
        person.role_id === role_id ? { ...person, job_title: name, role } : person,
      );
    }
    default:
      return state;
  }
};

export default people;
