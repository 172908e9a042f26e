import type { TagType } from '@/libs/constants/tags';
import type { TagsDeletedAction, TagsUpdatedAction } from '../../actions/tags/actionRecords';
import { type CarriedTag, getTagLabel, isObjectTag } from '../../lib/tagForm';

type Carrier = { tags?: readonly CarriedTag[] };
type Carriers<Id extends string> = Record<number, Carrier & Record<Id, number>>;

/** Where a slice keeps the records that carry tags, their id's field, and the kind of the tags. */
type Binding<Key, Id> = { key: Key; id: Id; type: TagType };

/** Gives new tags to the records that carry one of the names; all others stay the same. */
export const applyTagNameUpdate = <
  Key extends string,
  Id extends string,
  State extends Record<Key, Carriers<Id>>,
>(
  state: State,
  key: Key,
  id: Id,
  names: ReadonlySet<string>,
  getNewTags: (carrier: Carrier) => CarriedTag[],
): State => {
  if (names.size === 0) return state;
  const changed: Record<number, Carrier> = {};
  for (const carrier of Object.values<Carriers<Id>[number]>(state[key])) {
    if (!carrier.tags?.some((tag) => names.has(getTagLabel(tag)))) continue;
    changed[carrier[id]] = { ...carrier, tags: getNewTags(carrier) };
  }
  if (Object.keys(changed).length === 0) return state;
  return { ...state, [key]: { ...state[key], ...changed } };
};

/** Carries the new names of tags to the records of a slice. */
export const handleUpdateTag = <
  Key extends string,
  Id extends string,
  State extends Record<Key, Carriers<Id>>,
>(
  state: State,
  { tags, allTags }: TagsUpdatedAction,
  { key, id, type }: Binding<Key, Id>,
): State => {
  const newNames = new Map<string, string>();
  for (const tag of tags) {
    const earlier = allTags[tag.tags_id];
    if (tag.type === type && earlier && earlier.name !== tag.name) {
      newNames.set(earlier.name, tag.name);
    }
  }
  const rename = (tag: CarriedTag): CarriedTag => {
    const label = getTagLabel(tag);
    const name = newNames.get(label) ?? label;
    return isObjectTag(tag) ? { ...tag, name } : name;
  };
  return applyTagNameUpdate(state, key, id, new Set(newNames.keys()), (carrier) =>
    (carrier.tags ?? []).map(rename),
  );
};

/** Takes deleted tags off the records of a slice. */
export const handleRemoveTag = <
  Key extends string,
  Id extends string,
  State extends Record<Key, Carriers<Id>>,
>(
  state: State,
  { tags }: TagsDeletedAction,
  { key, id, type }: Binding<Key, Id>,
): State => {
  if (tags.some((tag) => !tag)) {
    throw new Error('Tags cannot contain null or undefined values');
  }
  const removed = new Set(tags.filter((tag) => tag.type === type).map(({ name }) => name));
  return applyTagNameUpdate(state, key, id, removed, (carrier) =>
    (carrier.tags ?? []).filter((tag) => !removed.has(getTagLabel(tag))),
  );
};
