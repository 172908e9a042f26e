/*
 * Makes an independent copy of an item under a new temporary id, without its links to a series or
 * to other tasks.
 */
import { ID_PROPS } from '@/common/dunavo/Data/useCells/keys/idProps';
import type { CellItem } from '@/common/dunavo/types/cell';
import type { ScheduleEntity } from '@/common/dunavo/types/entities';
import { deepCopy } from '@/common/dunavo/util/deepCopy';
import { generateId } from '@/common/lib/utils/generateId';

const SERIES_FIELDS = ['allInstances', 'repeatInstances', 'instanceCount'];
const CHAIN_FIELDS = ['root_task_id', 'parent_task_id'];
const KINDS_WITH_IDS = ['task', 'timeoff', 'loggedTime', 'milestone'] as const;

const removeFields = (record: object, fields: readonly string[]) => {
  for (const field of fields) Reflect.deleteProperty(record, field);
};

/** A copy of the item and its record that isn't stored yet, and belongs to no chain of tasks. */
export const duplicateItem = <Item extends Pick<CellItem, 'type' | 'entityId' | 'entity'>>(
  item: Item,
): Item => {
  // The copy is deep, so that the deletions and new ids below don't reach the original item or its
  // record.
  const copy = deepCopy(item);
  const temporaryId = generateId();
  const entity: ScheduleEntity = copy.entity;
  removeFields(copy, SERIES_FIELDS);
  removeFields(entity, [...SERIES_FIELDS, ...CHAIN_FIELDS]);

  copy.entityId = temporaryId;
  entity.temporaryId = temporaryId;
  const kind = KINDS_WITH_IDS.find((type) => type === item.type);
  if (kind) {
    const idProp = ID_PROPS[kind];
    // Has to be read before the next line overwrites it: a task with id 12 keeps 12 as
    // `originalId` and gets the temporary id in its place. Kinds not listed in `KINDS_WITH_IDS`
    // get no `originalId`.
    entity.originalId = entity[idProp] ?? undefined;
    entity[idProp] = temporaryId;
  }
  return copy;
};
