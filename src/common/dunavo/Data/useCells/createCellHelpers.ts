import type { BuilderFunctions, CellHelpers, EngineProps } from '../../types/engine';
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
import { createAssociatedChanges } from './edit/createAssociatedChanges';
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
  const workHours = createWorkHoursInRange({ ...props, ...calendar, ...walks });
  const placement = createPlacement(props);
  const priorities = createPriorities(props);
  const getApplicableCellKeys = createGetApplicableCellsKeys(props);

  const fns: BuilderFunctions = {
    ...instances,
    ...calendar,
    ...dayFacts,
    ...lengths,
    ...placement,
    ...priorities,
    ...walks,
    getApplicableCellKeys,
    overlaps,
  };
  const building = createBuildCells(props, {
    buildCell: (cells, cellKey, options) => buildCell(props, cells, cellKey, options, fns),
    calcHeight: placement.calcHeight,
    calcWorkDays: calendar.calcWorkDays,
    updateLengths: lengths.updateLengths,
  });
  const loaders = createLoaders({ ...props, ...instances, getApplicableCellKeys, ...building });

  const helpers = {
    ...loaders,
    ...instances,
    ...priorities,
    ...walks,
    ...workHours,
    ...createOverlapTests({ ...props, getApplicableCellKeys }),
    isWorkDay: calendar.isWorkDay,
    isOneOffDay: dayFacts.isOneOffDay,
    isFullDayTimeoff: calendar.isFullDayTimeoff,
    calcHeight: placement.calcHeight,
    getOverlappingItems: placement.getOverlappingItems,
    getApplicableCellKeys,
    ...building,
  };
  return { ...helpers, ...createAssociatedChanges(props, helpers) };
};

export default createCellHelpers;
