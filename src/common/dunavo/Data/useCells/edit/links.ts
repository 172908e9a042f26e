/*
 * Makes one task follow another or frees it again, by changing the stored record in place and
 * reporting the change with a copy of its former state. An item whose record is gone leaves the
 * state as it is.
 */
import type { CellItem } from '../../../types/cell';
import type { ScheduleEntity } from '../../../types/entities';
import type { CellsState, EditHandler, ReducerProps } from '../../../types/reducer';
import { deepCopy } from '../../../util/deepCopy';
import { createChange } from './createChange';
import { findRecord } from './findRecord';

type Links = Pick<ScheduleEntity, 'root_task_id' | 'parent_task_id'>;

/** No cell changes: arrows are drawn from the records. */
const changeLinks = (
  { maps }: ReducerProps,
  state: CellsState,
  { type, entityId: id }: CellItem,
  links: Links,
): CellsState => {
  const entity = id === undefined ? undefined : findRecord(maps, type, id);
  if (id === undefined || !entity) return state;
  // Copied first, since the assignment below writes into the stored record.
  const originalEntity = deepCopy(entity);
  Object.assign(entity, links);
  const change = createChange({ type, id, entity, originalEntity });
  return { ...state, pendingChanges: [], changes: [...state.changes, change] };
};

/** Lets one task follow another, in whose chain it is from now on. */
export const linkConfirm: EditHandler<'LINK_CONFIRM'> = (props, state, { parent, child }) => {
  const parentId = String(parent.entityId);
  const { root_task_id, task_id } = props.maps.task[parentId] ?? {};
  // A parent with root 9 passes on 9; a parent 1 without a root starts the chain, so the root is
  // 1.
  const links = { root_task_id: root_task_id || task_id || parentId, parent_task_id: parentId };
  return changeLinks(props, state, child, links);
};

/** The task stays in its chain. */
export const linkDelete: EditHandler<'LINK_DELETE'> = (props, state, { item }) =>
  changeLinks(props, state, item, { parent_task_id: null });
