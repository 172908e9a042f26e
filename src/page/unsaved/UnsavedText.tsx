import { getLoggedTime } from '@/common/selectors/loggedTimes';
import type { ReduxState } from '@/common/state/reduxState';
import { formatDate } from '@/libs/dates/formatDate';
import { formatClock } from '../components/TimerRow/entryTimes';
import { getTimesText } from '../components/TimerRow/getTimesText';
import { useEverySecond } from '../components/TimerSingleDayView/useEverySecond';
import { useTimerAppSelectorStrict } from '../store';
import { getDay, getName, getObstacle } from './findUnsaved';
import { findTimerOf, getFormer, getTimersSince, getWantedTimes } from './isSettled';
import * as styles from './unsavedText.css';
import { isNotes, isStart, isTime, type UnsavedTime, type UnsavedWork } from './unsavedWork';

const STILL_RUNS = 'The timer still runs. If you save, it ends, and the time since then goes.';

const getTimes = (state: ReduxState, unsaved: UnsavedWork) => {
  if (isNotes(unsaved)) return '';
  const times = isTime(unsaved) ? getWantedTimes(state, unsaved) : unsaved.deleted;
  return `, ${getTimesText(times)}`;
};

/** The end that saving a start gives to what ran on: by now it may have another. */
const getFormerEnd = (state: ReduxState, start: UnsavedTime) =>
  getFormer(state, start).map((timer) => {
    const name =
      getName(state, { ...start, entry: undefined, request: timer }) ?? 'the other timer';
    const end = formatClock(start.request.start_timestamp);
    const otherEnd = timer.end_timestamp && `, else at ${formatClock(timer.end_timestamp)}`;
    return ` If you save, ${name} ends at ${end}${otherEnd || ''}.`;
  });

/** By now one may run: a later press has started it. */
const getStartText = (state: ReduxState, start: UnsavedTime) => {
  const isRunning = getTimersSince(state, start).some(({ active }) => active);
  const reason = `The timer didn’t start${isRunning ? ' then' : ', and saving doesn’t start it'}.`;
  return [reason, ...getFormerEnd(state, start)].join('');
};

/** What is there without it: others may change that while the question stands. */
const getRest = (state: ReduxState, unsaved: UnsavedWork) => {
  if (isNotes(unsaved)) return getLoggedTime(state, unsaved.work)?.notes && 'Else these stay:';
  if (!isTime(unsaved)) return 'Please try again.';
  if (isStart(unsaved)) return getStartText(state, unsaved);
  const timer = findTimerOf(state, unsaved);
  if (timer?.active) return STILL_RUNS;
  return timer && `Else it stays ${getTimesText(timer)}.`;
};

type UnsavedTextProps = {
  unsaved: UnsavedWork;
  /** What the service says to somebody who may not do it. */
  prohibition: string | undefined;
};

/** Names what couldn't be saved. */
export const UnsavedText = ({ unsaved, prohibition }: UnsavedTextProps) => {
  useEverySecond(isTime(unsaved) && isStart(unsaved));
  const name = useTimerAppSelectorStrict((state) => getName(state, unsaved));
  const day = useTimerAppSelectorStrict((state) => getDay(state, unsaved));
  const times = useTimerAppSelectorStrict((state) => getTimes(state, unsaved));
  const rest = useTimerAppSelectorStrict(
    (state) => getObstacle(state, unsaved) ?? (prohibition || getRest(state, unsaved)),
  );
  const stored = useTimerAppSelectorStrict((state) => getLoggedTime(state, unsaved.work)?.notes);
  return (
    <>
      <div className={styles.name}>{name}</div>
      <div>
        {formatDate(day, 'eee dd LLL')}
        {times}
      </div>
      {isNotes(unsaved) && <div className={styles.notes}>{unsaved.notes}</div>}
      {rest}
      {isNotes(unsaved) && stored && !prohibition && <div className={styles.notes}>{stored}</div>}
    </>
  );
};
