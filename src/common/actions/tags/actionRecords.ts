import type { Tag } from '@/libs/types/tag';
import type { TagGroup } from '@/libs/types/tagGroup';
import type {
  TAGS_CREATED,
  TAGS_DELETED,
  TAGS_GROUPS_CREATED,
  TAGS_GROUPS_DELETED,
  TAGS_GROUPS_LOAD_FAILED,
  TAGS_GROUPS_LOAD_FINISHED,
  TAGS_GROUPS_LOAD_STARTED,
  TAGS_GROUPS_UPDATED,
  TAGS_LOAD_FAILED,
  TAGS_LOAD_FINISH,
  TAGS_LOAD_START,
  TAGS_UPDATED,
} from './actionTypes';

export type TagsUpdatedAction = {
  type: typeof TAGS_UPDATED;
  tags: Tag[];
  /** The tags as they were before. */
  allTags: Record<string, Tag>;
};

export type TagsDeletedAction = { type: typeof TAGS_DELETED; tags: Tag[] };

export type TagsAction =
  | { type: typeof TAGS_LOAD_START }
  | { type: typeof TAGS_LOAD_FAILED }
  | { type: typeof TAGS_LOAD_FINISH; tags?: Tag[] }
  | { type: typeof TAGS_CREATED; tags: Tag[] }
  | TagsUpdatedAction
  | TagsDeletedAction;

export type TagsGroupsAction =
  | { type: typeof TAGS_GROUPS_LOAD_STARTED }
  | { type: typeof TAGS_GROUPS_LOAD_FAILED }
  | { type: typeof TAGS_GROUPS_LOAD_FINISHED; tagsGroups: TagGroup[] }
  /** The service's answer. */
  | { type: typeof TAGS_GROUPS_CREATED; tagsGroups: TagGroup | TagGroup[] }
  | { type: typeof TAGS_GROUPS_UPDATED | typeof TAGS_GROUPS_DELETED; tagsGroups: [TagGroup] };
