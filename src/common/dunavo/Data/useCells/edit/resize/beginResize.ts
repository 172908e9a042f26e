import type { CellItem } from '../../../../types/cell';
import type { EntityMap, ScheduleEntity } from '../../../../types/entities';
import type { ReducerProps, Side } from '../../../../types/reducer';
import { deepCopy } from '../../../../util/deepCopy';
import { setEntityMeta } from '../../cellStore/entityMeta';
import { takeBackStep } from '../takeBackStep';
import { setMaxStartDate, setMinEndDate } from './phaseBounds';

/** What is told of the edit, and the record that is drawn for it. */
type Resized = {
  /** The record, or the one occurrence of a series that is pulled. */
  entity: ScheduleEntity;
  originalEntity: ScheduleEntity;
  drawn: ScheduleEntity;
  /** Somebody else has changed it since it was pressed. */
  isRenewed: boolean;
};

/** By the pressed record: the host may copy its item. */
const resizes = new WeakMap<ScheduleEntity, Resized>();

export const isBegun = ({ entity }: CellItem): boolean => resizes.has(entity);

export const endResize = ({ entity }: CellItem): void => {
  resizes.delete(entity);
};

/**
 * A repetition is drawn by a record of its own, so that the series stays as it is until the edit is
 * saved.
 */
const drawAlone = (
  props: ReducerProps,
  item: CellItem,
  stored: ScheduleEntity,
  entity: ScheduleEntity,
  edge: Side,
): ScheduleEntity => {
  const drawn = entity === stored ? stored : { ...stored };
  const map: EntityMap = props.maps[item.type];
  map[item.entityId ?? ''] = drawn;
  drawn.start_date = entity.start_date;
  drawn.end_date = entity.end_date || entity.start_date;
  if (drawn !== stored || drawn.repeatInstances) {
    setEntityMeta(drawn, 'repeatInstances', undefined);
    drawn.allInstances = undefined;
  }
  const setBound = edge === 'R' ? setMinEndDate : setMaxStartDate;
  if (item.type === 'phase') setBound(props.maps, item, props.bimaps);
  return drawn;
};

/**
 * At the first step of a resize, and whenever a load has brought a newer record: takes up the record.
 * Gives nothing once somebody has deleted it.
 */
export const beginResize = (
  props: ReducerProps,
  item: CellItem,
  edge?: Side,
): Resized | undefined => {
  const map: EntityMap = props.maps[item.type];
  const stored = map[item.entityId ?? ''];
  const pressed: ScheduleEntity = item.entity;
  const known = resizes.get(pressed);
  if (!stored || known?.drawn === stored) return stored && known;

  // A repetition has left the stored record as it was.
  if (known && known.entity === known.drawn) {
    takeBackStep(props, stored, known.drawn, known.originalEntity);
  }
  const entity = props.cellHelpers.getAllInstances(stored)[pressed.instanceCount ?? 0];
  if (!entity) return undefined;
  const originalEntity = deepCopy(entity);
  const drawn = edge ? drawAlone(props, item, stored, entity, edge) : stored;
  const isRenewed = entity !== pressed;
  const resized = { entity, originalEntity, drawn, isRenewed };
  resizes.set(pressed, resized);
  return resized;
};
