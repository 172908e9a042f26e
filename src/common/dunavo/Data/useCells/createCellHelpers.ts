import type { BuilderFunctions, CellHelpers, EngineProps } from '../../types/engine';
import { RowMetas } from '../rowMetas/RowMetas';
import { buildCell } from './buildCell';
import { createDayFacts } from './calendar/createDayFacts';
import { createInstances } from './calendar/createInstances';
import { createOverlapTests } from './calendar/createOverlapTests';
import { createPlacement } from './calendar/createPlacement';
import { createPriorities } from './calendar/createPriorities';
import { createRecordLengths } from './calendar/createRecordLengths';
import { createWorkDayCalendar } from './calendar/createWorkDayCalendar';
import { createWorkDayWalks } from './calendar/createWorkDayWalks';
import { createWorkHoursInRange } from './calendar/createWorkHoursInRange';
import { overlaps } from './calendar/spans';
import { createBuildCells } from './cellStore/createBuildCells';
import { type BuilderOperations, createCellBuilder } from './cellStore/createCellBuilder';
import { createAssociatedChanges } from './edit/createAssociatedChanges';
import { isPersonRow } from './keys/cellKeys';
import { createGetApplicableCellsKeys } from './keys/createGetApplicableCellsKeys';
import { createLoaders } from './load/createLoaders';

export { NON_WORK_DAY, WORK_DAY } from './calendar/workDayMarkers';
export { ID_PROPS } from './keys/idProps';

/** All that one engine can work out; it reads the maps and row metas as they stand at each call. */
const createCellHelpers = (props: EngineProps): CellHelpers => {
  const instances = createInstances(props);
  const dayFacts = createDayFacts({ ...props, ...instances });
  const calendar = createWorkDayCalendar(props, dayFacts);
  const walks = createWorkDayWalks({ ...props, ...calendar });
  const lengths = createRecordLengths({ ...props, ...walks });
  const workHours = createWorkHoursInRange({ ...props, ...calendar, ...walks, ...instances });
  const placement = createPlacement(props);
  const priorities = createPriorities(props);
  const getApplicableCellKeys = createGetApplicableCellsKeys(props);

  const fns: BuilderFunctions = {
    ...instances,
    ...calendar,
    ...dayFacts,
    ...placement,
    ...priorities,
    calcEntityLength: lengths.calcOwnLength,
    // Any person cell measures a task: the last of its cells may never be looked at.
    shouldComputeTaskLength: isPersonRow,
    getApplicableCellKeys,
    overlaps,
  };
  const building: BuilderOperations = {
    buildCell: (cells, cellKey, options) => buildCell(props, cells, cellKey, options, fns),
    calcHeight: placement.calcHeight,
    calcWorkDays: calendar.calcWorkDays,
  };
  const cellBuilder = createCellBuilder(props, building);
  const buildCells = lengths.measureAfter(createBuildCells(props, building, cellBuilder));

  const helpers = {
    ...createLoaders({
      ...props,
      ...instances,
      getApplicableCellKeys,
      getHeaderCellKeys: createGetApplicableCellsKeys({ ...props, rowMetas: new RowMetas() }),
      buildCells,
    }),
    isWorkDay: calendar.isWorkDay,
    isOneOffDay: dayFacts.isOneOffDay,
    isFullDayTimeoff: calendar.isFullDayTimeoff,
    ...workHours,
    ...walks,
    ...instances,
    ...priorities,
    ...createOverlapTests({ ...props, getApplicableCellKeys }),
    getApplicableCellKeys,
    calcHeight: placement.calcHeight,
    getOverlappingItems: placement.getOverlappingItems,
    buildCells,
    buildCell: building.buildCell,
    shouldComputeTaskLength: lengths.shouldComputeTaskLength,
    cellBuilder,
  };
  return { ...helpers, ...createAssociatedChanges(props, helpers) };
};

export default createCellHelpers;
