import { getOrCreate } from '@/libs/utils/getOrCreate';
import type { CellKey } from '../../../types/cell';
import type { EntityId } from '../../../types/entities';
import type { WaitingLinks } from '../../../util/BiMap';
import { getCellKeyRowId, getPersonId, isTopRow } from '../keys/cellKeys';

/**
 * Tasks of people whose rows nobody has looked at. A large company has thousands of them, and the
 * row on show needn't wait until each of them has found its cells.
 */
export const createWaitingTasks = (): WaitingLinks<EntityId, CellKey> => {
  const links = new Map<EntityId, (id: EntityId) => void>();
  let idsByPerson = new Map<number, EntityId[]>();
  /** Gives the link of a task that came with the crowd, once. */
  let takeCrowdLink: (id: EntityId) => ((id: EntityId) => void) | undefined = () => undefined;

  const linkKey = (id: EntityId) => {
    const link = links.get(id) ?? takeCrowdLink(id);
    links.delete(id);
    link?.(id);
  };
  const linkAll = () => {
    const ids = new Set([...idsByPerson.values()].flat());
    idsByPerson.clear();
    for (const id of [...ids, ...links.keys()]) linkKey(id);
  };

  return {
    add(id, peopleIds, link) {
      links.set(id, link);
      for (const personId of peopleIds) getOrCreate(idsByPerson, personId, () => []).push(id);
    },
    addCrowd(keysByOwner, isOfCrowd, link) {
      idsByPerson = keysByOwner;
      const linked = new Set<EntityId>();
      takeCrowdLink = (id) => {
        if (linked.has(id) || !isOfCrowd(id)) return undefined;
        linked.add(id);
        return link;
      };
    },
    linkKey,
    linkAll,
    linkValue(key) {
      // Tasks never stand in the header.
      if (idsByPerson.size === 0 || isTopRow(key)) return;
      const personId = getPersonId(getCellKeyRowId(key));
      if (personId === undefined) return linkAll();
      const ids = idsByPerson.get(personId) ?? [];
      idsByPerson.delete(personId);
      for (const id of ids) linkKey(id);
    },
  };
};
