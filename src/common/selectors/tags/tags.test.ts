/*
 * Checks how tags are labelled, split by kind and matched to the projects and people that carry
 * them, and which people belong to a client. A helper builds each state: tags go through the
 * reducer by an action, while projects and people are placed straight into the maps. Most cases
 * mix defined tags with names that only a record carries, because the two are merged in a fixed
 * order.
 */
import { expect, test } from 'vitest';
import { TAG_TYPE, type TagType } from '@/libs/constants/tags';
import type { Person } from '@/libs/types/person';
import type { Project } from '@/libs/types/project';
import type { Tag } from '@/libs/types/tag';
import { TAGS_CREATED } from '../../actions/tags/actionTypes';
import type { ReduxState } from '../../state/reduxState';
import { createTestStore } from '../../store/testing/createTestStore';
import { selectPeopleIdsByClientMap } from '../clients/selectPeopleIdsByClientMap';
import {
  getAdminPeopleTags,
  getAdminProjectTags,
  getPeopleTagByLabel,
  getPeopleTagsValues,
  getProjectsTagsSearchTokens,
  getProjectsTagsValues,
  getSortedTagsList,
  getTagLabel,
} from '.';

type Setup = {
  tags?: [name: string, type: TagType][];
  projects?: Partial<Project>[];
  people?: Partial<Person>[];
};

/**
 * Tags get the ids 1, 2 and so on in the order given. Partial records are cast to full ones, so a
 * case must supply each field that its selectors read.
 */
const stateOf = ({ tags = [], projects = [], people = [] }: Setup): ReduxState => {
  const { dispatch, getState } = createTestStore();
  const records = tags.map(([name, type], index) => ({ tags_id: index + 1, name, type }) as Tag);
  dispatch({ type: TAGS_CREATED, tags: records });
  const state = getState();
  const byId = <Stored>(list: Partial<Stored>[], key: keyof Stored) =>
    Object.fromEntries(list.map((record) => [record[key], record])) as Record<number, Stored>;
  return {
    ...state,
    projects: { ...state.projects, projects: byId<Project>(projects, 'project_id') },
    people: { ...state.people, people: byId<Person>(people, 'people_id') },
  };
};

const { PROJECT, PEOPLE } = TAG_TYPE;

// The last row shows that a name wins over a label even when it is empty.
test.each([
  ['ops', 'ops'],
  [{ name: 'ops' }, 'ops'],
  [{ label: 'x' }, 'x'],
  [{ name: '', label: 'x' }, ''],
])('the label of %o', (tag, label) => {
  expect(getTagLabel(tag)).toBe(label);
});

test('the tags of projects are found by name, the defined ones first', () => {
  const state = stateOf({
    tags: [
      ['b', PROJECT],
      ['Ä', PROJECT],
      ['p', PEOPLE],
    ],
    projects: [
      { project_id: 1, tags: ['b', 'c', 'c'] },
      { project_id: 2, tags: ['c'] },
      { project_id: 3 },
    ],
  });
  // 'p' is a people tag and stays out. Project 1 carries 'c' twice, so its id is listed twice: [1,
  // 1, 2]. 'Ä' is carried by no project but keeps its token.
  const tokens = getProjectsTagsSearchTokens(state);
  expect(
    tokens.map(({ val, normalizedVal, projectIds }) => [val, normalizedVal, projectIds]),
  ).toEqual([
    ['b', 'b', [1]],
    ['Ä', 'a', []],
    ['c', 'c', [1, 1, 2]],
  ]);
  expect(getProjectsTagsValues(state)).toEqual(['b', 'Ä', 'c']);
  // Sorting puts 'Ä' before 'b', although 'b' was defined first, and leaves out 'c', which has no
  // definition.
  expect(getSortedTagsList(state).map(({ name }) => name)).toEqual(['Ä', 'b']);
  const entries = getAdminProjectTags(state).map(({ tag, entities }) => [
    tag.name,
    entities.length,
  ]);
  expect(entries).toEqual([
    ['b', 1],
    ['Ä', 0],
    ['c', 3],
  ]);
});

test('the tags of people, with those that the company does not define', () => {
  const ada = { people_id: 4, name: 'Ada', tags: [{ name: 'z', type: PEOPLE }] };
  const state = stateOf({
    tags: [
      ['y', PEOPLE],
      ['x', PROJECT],
    ],
    people: [ada],
  });
  expect(getPeopleTagsValues(state)).toEqual(['y', 'z']);
  expect(Object.keys(getPeopleTagByLabel(state))).toEqual(['y']);
  // Tag 'x' is absent because it belongs to projects. The made-up entry for 'z' holds its colour
  // without the leading sign.
  expect(getAdminPeopleTags(state)).toEqual([
    { tag: expect.objectContaining({ tags_id: 1, name: 'y' }), entities: [] },
    { tag: { name: 'z', color: 'E7E5EB' }, entities: [ada] },
  ]);

  // A new name means a new person record and a new people map, so the selector has to compute
  // again.
  const people = { ...state.people, people: { 4: { ...state.people.people[4], name: 'Ida' } } };
  const renamed = { ...state, people } as ReduxState;
  // Checks identity, not just equality: the names in use are still 'y' and 'z', so the earlier
  // array must come back.
  expect(getPeopleTagsValues(renamed)).toBe(getPeopleTagsValues(state));
});

test('the people of a client are those of all its projects', () => {
  const state = stateOf({
    projects: [
      { project_id: 1, client_id: 4, people_ids: [1, 2] },
      { project_id: 2, client_id: 4, people_ids: [2, 3] },
      { project_id: 3, client_id: 0, people_ids: [9] },
      { project_id: 5, people_ids: [9] },
    ],
  });
  // Person 2 is on both projects of client 4 but is counted once. Person 9 is missing because
  // client 0 and an absent client get no entry.
  expect(selectPeopleIdsByClientMap(state)).toEqual(new Map([[4, new Set([1, 2, 3])]]));
});
