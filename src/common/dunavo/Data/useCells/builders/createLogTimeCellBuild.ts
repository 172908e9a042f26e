import type { CellKey } from '../../../types/cell';
import type { BuilderFunctions, BuildOptions, CellStore, EngineProps } from '../../../types/engine';
import type { LoggedTimeEntity, TaskReference } from '../../../types/entities';
import { getIdsInCell } from '../keys/getIdsInCell';
import { createCellBuild } from './createCellBuild';
import { getMinHeightHours } from './getMinHeightHours';

const isEntry = (
  entity: LoggedTimeEntity | TaskReference | undefined,
): entity is LoggedTimeEntity => Boolean(entity) && !entity?.isTaskReference;

export const createLogTimeCellBuild = (
  props: EngineProps,
  cells: CellStore,
  cellKey: CellKey,
  opts: BuildOptions,
  fns: BuilderFunctions,
) => ({
  ...createCellBuild(props, cells, cellKey, fns),
  opts,
  /** The cell's entries, also those that were logged in another week for a day of this one. */
  loggedTime: getIdsInCell(props.bimaps.loggedTime, cellKey)
    .map((id) => props.maps.loggedTime[id])
    .filter(isEntry),
  /** The days on which an entry stands in place of a task's offer, as "task:day". */
  replacedOffers: new Set<string>(),
  minItemHeightHours: getMinHeightHours(props),
  timersList: cells._helperData.timersList,
});

type Build = ReturnType<typeof createLogTimeCellBuild>;

/** A single step can do without what the steps tell each other. */
export type LogTimeCellBuild = Omit<Build, 'replacedOffers'> & Partial<Build>;
