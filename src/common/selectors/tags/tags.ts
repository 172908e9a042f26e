/*
 * Derives lists and lookups from the stored map of tags. The list of all values is split into
 * project and people tags, and the sorted list and the lookups by name build on those halves, so
 * they are computed again only after the map itself is replaced.
 */
import { createSelector } from 'reselect';
import type { Tag } from '@/libs/types/tag';
import { keyBy } from '../../lib/keyBy';
import { collate } from '../../lib/sort';
import { isPeopleTag, isProjectTag } from '../../lib/tagForm';
import type { ReduxState } from '../../state/reduxState';

type TagsPart = Pick<ReduxState, 'tags'>;

export const getTags = (state: TagsPart) => state.tags.tags;

export const getTagsLoaded = (state: TagsPart): boolean => state.tags.loadState === 'LOADED';

export const getTagsList = createSelector([getTags], (tags) => Object.values(tags));

export const getProjectTags = createSelector([getTagsList], (tags) => tags.filter(isProjectTag));

export const getPeopleTags = createSelector([getTagsList], (tags) => tags.filter(isPeopleTag));

/**
 * Lower case on both sides keeps capitals from deciding the order.
 */
const compareNames = (a: Tag, b: Tag) => collate(a.name.toLowerCase(), b.name.toLowerCase());

/** The project tags by name. */
export const getSortedTagsList = createSelector([getProjectTags], (tags) =>
  tags.toSorted(compareNames),
);

/**
 * Each kind has its own lookup, so a project tag and a people tag may share a name.
 */
export const getProjectTagByLabel = createSelector([getProjectTags], (tags) => keyBy(tags, 'name'));

export const getPeopleTagByLabel = createSelector([getPeopleTags], (tags) => keyBy(tags, 'name'));
