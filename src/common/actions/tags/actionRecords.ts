import type { Tag } from '@/libs/types/tag';
import type { TagGroup } from '@/libs/types/tagGroup';
import type * as types from './actionTypes';

export type TagsUpdatedAction = {
  type: typeof types.TAGS_UPDATED;
  tags: Tag[];
  /** The tags as they were before. */
  allTags: Record<string, Tag>;
};

export type TagsDeletedAction = { type: typeof types.TAGS_DELETED; tags: Tag[] };

export type TagsAction =
  | { type: typeof types.TAGS_LOAD_START }
  | { type: typeof types.TAGS_LOAD_FAILED }
  | { type: typeof types.TAGS_LOAD_FINISH; tags?: Tag[] }
  | { type: typeof types.TAGS_CREATED; tags: Tag[] }
  | TagsUpdatedAction
  | TagsDeletedAction;

export type TagsGroupsAction =
  | { type: typeof types.TAGS_GROUPS_LOAD_STARTED }
  | { type: typeof types.TAGS_GROUPS_LOAD_FAILED }
  | { type: typeof types.TAGS_GROUPS_LOAD_FINISHED; tagsGroups: TagGroup[] }
  /** The service's answer. */
  | { type: typeof types.TAGS_GROUPS_CREATED; tagsGroups: TagGroup | TagGroup[] }
  | {
      type: typeof types.TAGS_GROUPS_UPDATED | typeof types.TAGS_GROUPS_DELETED;
      tagsGroups: [TagGroup];
    };
