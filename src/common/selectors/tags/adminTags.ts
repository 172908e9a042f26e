/*
 * Lists tags together with the projects or people that carry them. Both selectors share one
 * function, which collects entries in a Map by name and relies on its insertion order for the
 * order of the result.
 */
import { createSelector } from 'reselect';
import { DEFAULT_TAG_COLOR } from '@/libs/constants/tags';
import type { Tag } from '@/libs/types/tag';
import { type CarriedTag, getTagLabel } from '../../lib/tagForm';
import { getPeopleListRaw } from '../people/peopleSlice';
import { getProjectsRawList } from '../projects/projectsSlice';
import { getPeopleTags, getProjectTags } from './tags';

type AdminTag<Entity> = {
  /** Only a name and a colour for a tag that the company doesn't define. */
  tag: Tag | Pick<Tag, 'name' | 'color'>;
  /** Who or what carries it. */
  entities: Entity[];
};

/** Defined tags first, each name once. */
const getAdminTagList = <Entity extends { tags?: readonly CarriedTag[] }>(
  entities: readonly Entity[],
  definedTags: readonly Tag[],
): AdminTag<Entity>[] => {
  const byName = new Map<string, AdminTag<Entity>>();
  // Entering these first keeps tags that nobody carries in the list, with no entities.
  for (const tag of definedTags) byName.set(tag.name, { tag, entities: [] });
  for (const entity of entities) {
    for (const carried of entity.tags ?? []) {
      const name = getTagLabel(carried);
      // A name without a definition gets its entry when first met. An entity that carries a name
      // twice is pushed twice, so the length of entities counts uses, not distinct carriers.
      const entry = byName.get(name) ?? {
        tag: { name, color: DEFAULT_TAG_COLOR.slice(1) },
        entities: [],
      };
      entry.entities.push(entity);
      byName.set(name, entry);
    }
  }
  return [...byName.values()];
};

export const getAdminProjectTags = createSelector(
  [getProjectsRawList, getProjectTags],
  getAdminTagList,
);

export const getAdminPeopleTags = createSelector(
  [getPeopleListRaw, getPeopleTags],
  getAdminTagList,
);
