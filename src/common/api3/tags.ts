import type { Tag } from '@/libs/types/tag';
import type { TagGroup } from '@/libs/types/tagGroup';
import { operationsOf } from './operationsOf';

type ExistingTag = Partial<Tag> & Pick<Tag, 'tags_id'>;

type TagOperations = {
  getTags: () => Promise<Tag[]>;
  createTag: (tag: Partial<Tag>) => Promise<Tag>;
  updateTag: (tag: ExistingTag) => Promise<Tag>;
  deleteTag: (tag: ExistingTag) => Promise<unknown>;
  getTagsGroups: () => Promise<TagGroup[]>;
  createTagGroup: (group: Partial<TagGroup>) => Promise<TagGroup>;
  updateTagGroup: (group: TagGroup) => Promise<TagGroup>;
  deleteTagGroup: (group: TagGroup) => Promise<unknown>;
};

export const tags = operationsOf<TagOperations>({
  getTags: { verb: 'get', at: 'v3', path: 'tags' },
  createTag: { verb: 'post', at: 'v3', path: 'tags', payload: (tag) => tag },
  updateTag: {
    verb: 'put',
    at: 'v3',
    path: ({ tags_id }) => `tags/${tags_id}`,
    payload: (tag) => tag,
  },
  deleteTag: { verb: 'del', at: 'v3', path: ({ tags_id }) => `tags/${tags_id}` },

  getTagsGroups: { verb: 'get', at: 'v3', path: 'tags-groups', answer: 'list' },
  createTagGroup: { verb: 'post', at: 'v3', path: 'tags-groups', payload: (group) => group },
  updateTagGroup: {
    verb: 'put',
    at: 'v3',
    path: ({ id }) => `tags-groups/${id}`,
    payload: (group) => group,
  },
  deleteTagGroup: { verb: 'del', at: 'v3', path: ({ id }) => `tags-groups/${id}` },
});
