/*
 * Runs bulk records through the formatting and checks the two sides that come out, then the id
 * that groups such records. The records come without an old side, so what is expected of it is
 * made up from the new fields.
 */
import { expect, it } from 'vitest';
import { change, expectSides, type FormattedCase, format } from '../testing/expectSides';
import { generateHash } from './generateHash';

const people = { people: { 1: 'Ann', 2: 'Bo' } };

// In the project case, id 9 has no name in the dictionary but keeps its place, which gives 'Site,
// '. The cleared client_id gets a blank as its old value, while active 0 gets null and is told as
// 'Archived'.
it.each<FormattedCase>([
  [
    'a deletion',
    change('people', null, null, {
      activity_type: 'bulk_delete',
      item_ids: [2, 1],
      dictionary: people,
    }),
    { people_names: null, people_ids: null, skills: [] },
    {
      fields: { people_ids: [2, 1] },
      people_ids: [2, 1],
      people_names: 'Bo, Ann',
      people_names_array: ['Bo', 'Ann'],
      skills: [],
    },
  ],
  [
    'changed fields',
    change(
      'project',
      null,
      {
        fields: { client_id: null, active: 0, tags: { add: ['x', 'y'], del: ['z'] } },
        project_ids: [1, 9],
      },
      { activity_type: 'bulk_update', item_ids: [1, 9], dictionary: { project: { 1: 'Site' } } },
    ),
    {
      project_names: null,
      client_id: ' ',
      client_name: null,
      active: null,
      status: null,
      tags: [],
      added_tags: null,
      removed_tag: 'z',
    },
    {
      fields: { client_id: null, active: 0, tags: { add: ['x', 'y'], del: ['z'] } },
      project_ids: [1, 9],
      project_names: 'Site, ',
      project_names_array: ['Site', ''],
      client_id: null,
      client_name: null,
      active: 0,
      status: 'Archived',
      tags: { add: ['x', 'y'], del: ['z'] },
      added_tags: 'x, y',
      removed_tag: null,
    },
  ],
])('tells of %s', expectSides);

// The ids are sorted before hashing, so the order in which they were picked doesn't split a group.
it('shares its id with those of its kind on the same entities', () => {
  const getId = (activity_type: string, item_ids: number[]) =>
    format(change('phase', null, { fields: {} }, { activity_type, item_ids })).item_id;
  expect(getId('bulk_update', [10, 9])).toBe(generateHash('bulk_update|9|10'));
  expect(getId('bulk_update', [9, 10])).toBe(getId('bulk_update', [10, 9]));
  expect(getId('bulk_delete', [9, 10])).not.toBe(getId('bulk_update', [9, 10]));
  // The character codes 97, 98 and 99 with the factor 31 give 97 * 961 + 98 * 31 + 99 = 96354.
  expect(generateHash('abc')).toBe(96354);
});
