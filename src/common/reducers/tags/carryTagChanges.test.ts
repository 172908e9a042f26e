/*
 * Runs the helpers that carry tag renames and deletions into other slices against two fixtures,
 * one with tags as plain strings and one with tags as objects. The cases check that names match
 * exactly, that only tags of the slice's own type count, and that untouched records keep their
 * identity.
 */
import { expect, test } from 'vitest';
import { TAG_TYPE, type TagType } from '@/libs/constants/tags';
import type { TagsDeletedAction, TagsUpdatedAction } from '../../actions/tags/actionRecords';
import { TAGS_DELETED, TAGS_UPDATED } from '../../actions/tags/actionTypes';
import { makeTag } from '../../store/testing/makeTag';
import { handleRemoveTag, handleUpdateTag } from './carryTagChanges';

const tag = (tags_id: number, name: string, type: TagType) => makeTag({ tags_id, name, type });

const PROJECTS = { key: 'projects', id: 'project_id', type: TAG_TYPE.PROJECT } as const;
const PEOPLE = { key: 'people', id: 'people_id', type: TAG_TYPE.PEOPLE } as const;

/**
 * Project 2 differs only in letter case and project 3 has no tags field, so a rename of 'ops' must
 * leave both alone.
 */
const projects = {
  projects: {
    1: { project_id: 1, tags: ['ops', 'web'] },
    2: { project_id: 2, tags: ['Ops'] },
    3: { project_id: 3 },
  },
};
/**
 * The tags come in two object forms, one with a label and one with a name.
 */
const people = {
  people: {
    4: {
      people_id: 4,
      tags: [
        { label: 'ops', type: TAG_TYPE.PEOPLE },
        { name: 'web', type: TAG_TYPE.PEOPLE },
      ],
    },
    5: { people_id: 5, tags: [] },
  },
};

/**
 * Tag 7 is 'ops' in allTags and has the new name in tags; the handler finds a rename by comparing
 * the two.
 */
const renameTo = (name: string, type: TagType): TagsUpdatedAction => ({
  type: TAGS_UPDATED,
  tags: [tag(7, name, type)],
  allTags: { 7: tag(7, 'ops', type) },
});

test('a renamed tag is renamed on the records that carry exactly that name', () => {
  const renamed = handleUpdateTag(projects, renameTo('devops', TAG_TYPE.PROJECT), PROJECTS);
  expect(renamed.projects[1]).toEqual({ project_id: 1, tags: ['devops', 'web'] });
  expect(renamed.projects[2]).toBe(projects.projects[2]);
  expect(renamed.projects[3]).toBe(projects.projects[3]);

  const { 4: person } = handleUpdateTag(people, renameTo('devops', TAG_TYPE.PEOPLE), PEOPLE).people;
  expect(person.tags).toMatchObject([{ name: 'devops', type: 2 }, { name: 'web' }]);
});

test('a deleted tag is dropped from the records that carry it', () => {
  const removal: TagsDeletedAction = { type: TAGS_DELETED, tags: [tag(7, 'ops', TAG_TYPE.PEOPLE)] };
  expect(handleRemoveTag(people, removal, PEOPLE).people[4].tags).toEqual([
    { name: 'web', type: 2 },
  ]);
  // The deleted tag is one of people, so the projects that carry the same text keep it.
  expect(handleRemoveTag(projects, removal, PROJECTS)).toBe(projects);
});

// Each row fails one condition of a rename: a changed name, a matching type, a known earlier tag.
test.each([
  ['a tag that keeps its name', renameTo('ops', TAG_TYPE.PROJECT)],
  ['a tag of people', renameTo('devops', TAG_TYPE.PEOPLE)],
  ['a tag that was not known', { ...renameTo('devops', TAG_TYPE.PROJECT), allTags: {} }],
])('%s changes no project', (_case, action) => {
  expect(handleUpdateTag(projects, action, PROJECTS)).toBe(projects);
});
