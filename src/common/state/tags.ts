import type { LoadState } from '@/libs/types/loadState';
import type { Tag } from '@/libs/types/tag';

export type TagsState = {
  /** Project tags and people tags. */
  tags: Record<string, Tag>;
  loadState: LoadState;
};
