export { cleanActivity } from './cleanActivity';
export { formatActivityType, formatItem, refineActionName } from './formatItem';
export {
  booleanLabels,
  noInfoKeys,
  parseHistory as formatItemHistory,
  removedWithValues,
  timeoffStatuses,
} from './formatItemHistory';
export { getFromAfterOrBeforeData } from './getFromAfterOrBeforeData';
export { getItemColor } from './getItemColor';
export { getModelFromActivity } from './getModelFromActivity';
export { groupAndFilterActivity } from './groupAndFilterActivity';
export { isBatch, isBulkOp, isImport, isSplitInsertReplace } from './predicates';
export { removeDupesByItemKey } from './removeDupesByItemKey';
export {
  addMinutes,
  endsWith,
  getMoment,
  getStepValue,
  getTimeAgoCompact,
  hoursToMinutes,
  roundToTwoDecimals,
  tickTimeValue,
  toDbTime,
  toFriendlyTime,
  toLongFriendlyTime,
} from './time';
