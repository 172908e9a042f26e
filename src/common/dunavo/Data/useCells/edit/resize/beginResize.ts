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
};

const resizes = new WeakMap<CellItem, Resized>();

export const isBegun = (item: CellItem): boolean => resizes.has(item);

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
  if (item.type === 'phase') (edge === 'R' ? setMinEndDate : setMaxStartDate)(props, item);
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
  const known = resizes.get(item);
  if (!stored || known?.drawn === stored) return stored && known;

  // A repetition has left the stored record as it was.
  if (known && known.entity === known.drawn) {
    takeBackStep(props, stored, known.drawn, known.originalEntity);
  }
  const { instanceCount = 0 }: ScheduleEntity = item.entity;
  const entity = props.cellHelpers.getAllInstances(stored)[instanceCount];
  if (!entity) return undefined;
  const originalEntity = deepCopy(entity);
  const drawn = edge ? drawAlone(props, item, stored, entity, edge) : stored;
  const resized = { entity, originalEntity, drawn };
  resizes.set(item, resized);
  return resized;
};
