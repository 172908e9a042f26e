import { maxEntityLength, maxYearlyEntityLength } from '@/common/lib/scheduleUtils';
import type { ScheduleRequests } from '../ScheduleRequests';

type Explain = (requests: ScheduleRequests, callback: () => void) => void;

const overScheduled =
  (isTimeoff: boolean): Explain =>
  ({ showOverScheduledModal }, callback) =>
    showOverScheduledModal(isTimeoff, callback);

const tooLong =
  (isTimeoff: boolean, isRepeat: boolean, limit = maxEntityLength): Explain =>
  ({ showDurationLimitModal }, callback) =>
    showDurationLimitModal(isTimeoff, isRepeat, limit, callback);

/** By the code with which the limit fails. */
const EXPLANATIONS = new Map<string, Explain>([
  ['TOO_MANY_TIMEOFF_HOURS', overScheduled(true)],
  ['TOO_MANY_HOURS', overScheduled(false)],
  [
    'FULL_DAY_TIMEOFF_OVERLAP',
    (requests, callback) => requests.showFullDayTimeoffOverlapModal(callback),
  ],
  ['TASK_TOO_LONG', tooLong(false, false)],
  ['TIMEOFF_TOO_LONG', tooLong(true, false)],
  ['TASK_REPEAT_TOO_LONG', tooLong(false, true)],
  ['TASK_YEARLY_REPEAT_TOO_LONG', tooLong(false, true, maxYearlyEntityLength)],
  ['TIMEOFF_REPEAT_TOO_LONG', tooLong(true, true)],
  ['TIMEOFF_YEARLY_REPEAT_TOO_LONG', tooLong(true, true, maxYearlyEntityLength)],
  ['STATUS_REPEAT_TOO_LONG', tooLong(true, true)],
  ['STATUS_YEARLY_REPEAT_TOO_LONG', tooLong(false, true, maxYearlyEntityLength)],
  ['REPEAT_OVERLAP', (requests, callback) => requests.showRepeatOverlapModal(callback)],
]);

/** Undefined for a limit that has no dialog of its own. */
export const getLimitExplanation = (code: string): Explain | undefined => EXPLANATIONS.get(code);
