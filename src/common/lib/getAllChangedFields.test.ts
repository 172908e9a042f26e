import { expect, test } from 'vitest';
import { fastObjectSpread } from './fast-object-spread';
import { getAllChangedFields } from './getAllChangedFields';

test.each([
  [{ hours: '8', name: 'A' }, { hours: 8, name: 'A' }, []],
  [{ full_day: true }, { full_day: 1 }, []],
  [{ people_ids: [1, 2] }, { people_ids: [1, 2] }, []],
  [{ people_ids: [1, 2] }, { people_ids: [2, 1] }, ['people_ids']],
  [{ taskIdsToUnlink: [] }, {}, []],
  [{ taskIdsToUnlink: [1] }, {}, ['taskIdsToUnlink']],
  [{ project_name: 'A' }, { project_name: 'B' }, []],
  [{ notes: '' }, { notes: null }, []],
  [{ status: 0 }, { status: '0' }, ['status']],
  [{}, { name: 'gone' }, []],
  [{ priority_info: { 7: 1 } }, { priority_info: fastObjectSpread({ 7: 1 }) }, []],
  [{ hours: undefined, notes_meta: [] }, { notes_meta: [] }, ['hours', 'notes_meta']],
])('%j against %j', (next, prev, fields) => {
  expect(getAllChangedFields(next, prev)).toEqual(fields);
});
