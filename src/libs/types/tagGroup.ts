/**
 * A group that tags point to by `group_id`; its name may be absent.
 */
export type TagGroup = {
  id: number;
  name?: string;
};
