/*
 * Checks the formatting of single records by entity: which texts are added to the old and the new
 * side, and which fields are left alone. Many cases have an old side with the changed fields only
 * and a new side with more, so they also show what must not be told as a change.
 */
import { describe, expect, it } from 'vitest';
import { change, expectSides, type FormattedCase, format } from '../testing/expectSides';

describe('task', () => {
  // An old side without hours borrows the new ones: 09:00 and 8 hours end at 5pm. An old side
  // without a start borrows the new start: 10:00 and 8 hours end at 6pm. An old start of null
  // means there was none, so its end is null too, in spite of the hour it has. An end never passes
  // midnight: 20:00 and 8 hours stop at 11:59pm. The time '5:25pm' isn't in the stored form and
  // still gets its end, an hour later.
  it.each<FormattedCase>([
    [
      'another start',
      change('task', { start_time: '09:00' }, { start_time: '10:00', hours: '8' }),
      { start_time: '9am', end_time: '5pm' },
      { start_time: '10am', end_time: '6pm', hours: 8 },
    ],
    [
      'another start and other hours',
      change('task', { start_time: '09:00', hours: 8 }, { start_time: '10:00', hours: 4 }),
      { start_time: '9am', end_time: '5pm', hours: 8 },
      { start_time: '10am', end_time: '2pm', hours: 4 },
    ],
    [
      'other hours',
      change('task', { hours: 8 }, { start_time: '10:00', hours: 4 }),
      { end_time: '6pm', hours: 8 },
      { start_time: '10am', end_time: '2pm', hours: 4 },
    ],
    [
      'a first start, with an end after midnight',
      change('task', { start_time: null, hours: 1 }, { start_time: '20:00', hours: 8 }),
      { start_time: null, end_time: null, hours: 1 },
      { start_time: '8pm', end_time: '11:59pm', hours: 8 },
    ],
    [
      'the start of an old record',
      change('task', null, { start_time: '5:25pm', hours: 1, project_id: 1 }),
      null,
      { start_time: '5:25pm', end_time: '6:25pm', hours: 1, project_id: 1, project_name: 'Site' },
    ],
  ])('tells of %s', expectSides);
});

describe('time off', () => {
  // The old side takes the 4 hours of the new one, so 09:00 ends at 1pm, and hours_pd is dropped.
  // Person 99 isn't in the dictionary, so the text counts '1 other' and the array of names has an
  // empty string in that place. When one person replaces another, people_id is filled from
  // people_ids on both sides.
  it.each<FormattedCase>([
    [
      'another start',
      change('timeoff', { start_time: '09:00' }, { start_time: '10:00', hours: 4, hours_pd: 4 }),
      { start_time: '9am', end_time: '1pm' },
      { start_time: '10am', end_time: '2pm', hours: 4 },
    ],
    [
      'somebody who joins',
      change('timeoff', { people_ids: [1, 2] }, { people_ids: [1, 2, 99], timeoff_type_id: 1 }),
      { assignee_added: null },
      {
        assignee_added: '1 other',
        assignee_added_ids: [99],
        assignee_added_array: [''],
        timeoff_type_id: 1,
        timeoff_type_name: 'Leave',
      },
    ],
    [
      'another person',
      change('timeoff', { people_ids: [1] }, { people_ids: [2] }),
      { people_ids: [1], people_id: [1] },
      { people_ids: [2], people_id: [2] },
    ],
  ])('tells of %s', expectSides);
});

describe('project', () => {
  // With a new name alone, the old side gets no tags, so 'a' and 'b' aren't told as added. A new
  // project without tags gets an empty list. From 'a,b' to 'b,c,d', the removed tag stands on the
  // old side and the added ones on the new. Two pieces that form a JSON list when joined are read
  // as that list, whereas '[draft]' isn't valid JSON and stays a tag.
  it.each<FormattedCase>([
    [
      'a new name alone',
      change(
        'project',
        { project_name: 'Old' },
        { project_name: 'New', tags: 'a,b', people_ids: [1, 2], client_id: 1 },
      ),
      { project_name: 'Old' },
      { project_name: 'New', tags: ['a', 'b'], client_id: 1, client_name: 'Acme' },
    ],
    [
      'its first team',
      change('project', null, { people_ids: [1, 2], creator_id: 1 }, { activity_type: 'create' }),
      null,
      {
        assignee_added: 'Ann, Bo',
        assignee_added_ids: [1, 2],
        assignee_added_array: ['Ann', 'Bo'],
        creator_id: 1,
        project_manager: 'Ann',
        tags: [],
      },
    ],
    [
      'other tags',
      change('project', { tags: 'a,b' }, { tags: 'b,c,d' }),
      { tags: ['a', 'b'], added_tags: null, removed_tag: 'a' },
      { tags: ['b', 'c', 'd'], added_tags: 'c, d', removed_tag: null },
    ],
    [
      'tags that were stored in pieces',
      change('project', { tags: ['["a"', '"b"]'] }, { tags: ['b'] }),
      { tags: ['a', 'b'], removed_tag: 'a' },
      { tags: ['b'], removed_tag: null },
    ],
    [
      'a tag in brackets',
      change('project', { tags: ['[draft]'] }, { tags: [] }),
      { tags: ['[draft]'], removed_tag: '[draft]' },
      { tags: [], removed_tag: null },
    ],
  ])('tells of %s', expectSides);
});

describe('person', () => {
  const WEEK = [0, 8, 8, 8, 8, 8, 0];
  const HISTORY = { '1970-01-01': WEEK, '2024-03-01': [0, 8, 8, 8, 8, 4, 0] };

  // The first case guards against false news: the skills, department and hours of the whole person
  // must not be told as added when only the name changed. In the second, the old department and
  // hours are present as null, so the new ones do count as a change. The word 'empty' is read as
  // no skills, and modified with null is dropped.
  it.each<FormattedCase>([
    [
      'a new name alone',
      change(
        'people',
        { first_name: 'Ann' },
        {
          first_name: 'Anna',
          skills: '["draw"]',
          tags: ['x'],
          department_id: 1,
          department_name: 'Design',
          work_days_hours_history: HISTORY,
        },
      ),
      { first_name: 'Ann' },
      {
        first_name: 'Anna',
        skills: ['draw'],
        tags: ['x'],
        department_id: 1,
        department_name: 'Design',
        work_days_hours_history: HISTORY,
      },
    ],
    [
      'skills, a first department and first hours',
      change(
        'people',
        { skills: 'empty', department_id: null, work_days_hours: null, modified: null },
        { skills: [{ name: 'draw' }], department_name: 'Design', work_days_hours: WEEK },
      ),
      {
        skills: [],
        added_skill: null,
        department_id: null,
        department_name: null,
        work_days_hours: null,
        work_days: null,
      },
      {
        skills: [{ name: 'draw' }],
        added_skill: 'draw',
        department_name: 'Design',
        work_days_hours: WEEK,
        work_days: 'M8, T8, W8, T8, F8, S0, S0',
      },
    ],
  ])('tells of %s', expectSides);
});

// The record's own dictionary wins over the common one for type 2, and type 1, which it lacks, is
// found in the common one. For the actor it is the other way round: the present name replaces the
// recorded one.
it('names people and types as the record does, and the actor as today', () => {
  const item = format(
    change(
      'status',
      { status_type_id: 1 },
      { people_id: 2, status_type_id: 2 },
      {
        dictionary: { status: { 2: 'At the client' } },
        actioned_by: { account_id: 1, name: 'Ann Before' },
      },
    ),
  );
  expect(item).toMatchObject({
    actioned_by: { account_id: 1, name: 'Ann' },
    people_name: 'Bo',
    before_data: { status_type_name: 'Remote' },
    after_data: { status_type_name: 'At the client', person_name: 'Bo' },
  });
});
