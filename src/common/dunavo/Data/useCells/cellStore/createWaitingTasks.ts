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
  const idsByPerson = new Map<number, EntityId[]>();

  const linkKey = (id: EntityId) => {
    const link = links.get(id);
    if (!link) return;
    links.delete(id);
    link(id);
  };
  const linkAll = () => {
    idsByPerson.clear();
    for (const id of [...links.keys()]) linkKey(id);
  };

  return {
    add(id, peopleIds, link) {
      links.set(id, link);
      for (const personId of peopleIds) {
        const ids = idsByPerson.get(personId);
        if (ids) ids.push(id);
        else idsByPerson.set(personId, [id]);
      }
    },
    linkKey,
    linkAll,
    linkValue(key) {
      // Tasks never stand in the header.
      if (links.size === 0 || isTopRow(key)) return;
      const personId = getPersonId(getCellKeyRowId(key));
      if (personId === undefined) return linkAll();
      const ids = idsByPerson.get(personId) ?? [];
      idsByPerson.delete(personId);
      for (const id of ids) linkKey(id);
    },
  };
};
