import { createSelector } from 'reselect';
import { normalize } from '../../lib/normalize';
import { getTagLabel } from '../../lib/tagForm';
import { SAME_WHILE_EQUAL } from '../lib/sameWhileEqual';
import { getPeopleListRaw } from '../people/peopleSlice';
import { getProjectsRawList } from '../projects/projectsSlice';
import { getPeopleTags, getProjectTags } from './tags';

export type ProjectTagSearchToken = {
  val: string;
  /** The name as searches compare it. */
  normalizedVal: string;
  type: '';
  key: '';
  /** Of the projects that carry the tag. */
  projectIds: number[];
};

const toToken = (name: string): ProjectTagSearchToken => ({
  val: name,
  normalizedVal: normalize(name),
  type: '',
  key: '',
  projectIds: [],
});

/** By name: the company's project tags first, then the names that only projects carry. */
export const selectProjectsTagsSearchTokensMap = createSelector(
  [getProjectsRawList, getProjectTags],
  (projects, projectTags) => {
    const tokens = new Map(projectTags.map(({ name }) => [name, toToken(name)]));
    for (const { project_id, tags } of projects) {
      for (const name of tags ?? []) {
        const token = tokens.get(name) ?? toToken(name);
        token.projectIds.push(project_id);
        tokens.set(name, token);
      }
    }
    return tokens;
  },
);

export const getProjectsTagsSearchTokens = createSelector(
  [selectProjectsTagsSearchTokensMap],
  (tokens) => [...tokens.values()],
);

// Most changes of a project or a person leave the names in use as they are.

/** Each name once, the company's project tags first. */
export const getProjectsTagsValues = createSelector(
  [selectProjectsTagsSearchTokensMap],
  (tokens) => [...tokens.keys()],
  SAME_WHILE_EQUAL,
);

/** Each name once, the company's people tags first. */
export const getPeopleTagsValues = createSelector(
  [getPeopleListRaw, getPeopleTags],
  (people, peopleTags) => {
    const names = new Set(peopleTags.map(({ name }) => name));
    for (const { tags } of people) for (const tag of tags) names.add(getTagLabel(tag));
    return [...names];
  },
  SAME_WHILE_EQUAL,
);
