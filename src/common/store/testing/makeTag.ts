import { TAG_TYPE } from '@/libs/constants/tags';
import type { Tag } from '@/libs/types/tag';

/** A project tag, unless the fields say otherwise. */
export const makeTag = (fields: Pick<Tag, 'tags_id' | 'name'> & Partial<Tag>): Tag => ({
  type: TAG_TYPE.PROJECT,
  color: 'E7E5EB',
  group_id: null,
  created_by: 1,
  modified_by: 1,
  created: '',
  modified: '',
  ...fields,
});
