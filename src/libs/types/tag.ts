import type { TagType } from '../constants/tags';

export type Tag = {
  /** A UUID while the service doesn't know the tag yet. */
  tags_id: number | string;
  name: string;
  type: TagType;
  /** Six hexadecimal digits. */
  color: string;
  group_id: number | null;
  /** Account ids. */
  created_by: number;
  modified_by: number;
  created: string;
  modified: string;
};
