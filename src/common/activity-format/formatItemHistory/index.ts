export { dateKeys } from './dateKeys';
export { getIgnoreKeys } from './getIgnoreKeys';
export { parseHistory } from './parseHistory';
export { booleanLabels, noInfoKeys, removedWithValues } from './phraseKeys';
export {
  TIMEOFF_STATUS_APPROVED,
  TIMEOFF_STATUS_DECLINED,
  TIMEOFF_STATUS_TENTATIVE,
  timeoffStatuses,
} from './timeoffStatuses';
