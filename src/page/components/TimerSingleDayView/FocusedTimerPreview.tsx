import { HoursAndMinutes } from '@/common/components/elements/HoursAndMinutes';
import { getTotalMsFromTimers } from '@/common/dunavo/util/timers';
import { getClientsMap } from '@/common/selectors/clients';
import type { getDunavoReduxData } from '@/common/selectors/dunavo';
import { getTimersWithExternalMeta } from '@/common/selectors/timer';
import { useAppSelectorStrict } from '@/common/store';
import { TIME_FORMAT } from '@/libs/constants/time';
import { getTodaysDate } from '@/libs/dates/getTodaysDate';
import { normalizeTime } from '@/libs/hours/durations';
import type { DateText } from '@/libs/types/dateText';
import { useActiveTimer } from '../../hooks/useActiveTimer';
import { showCutLine } from '../../lib/showCutLine';
import {
  getCurrentHours,
  getSuggestedHours,
  useSuggestedHours,
} from '../TimerSchedule/Cell/MainCell/Item/entityHours';
import { isLockedItem } from '../TimerSchedule/Cell/MainCell/Item/isLockedItem';
import { TimerStateButton } from '../TimerStateButton';
import {
  clock,
  detail,
  figure,
  heading,
  preview,
  source,
  sums,
  title,
  words,
} from './focusedTimerPreview.css';
import { getDayTitle } from './getDayTitle';
import type { TimerItem } from './SingleDayItem';
import { useEverySecond } from './useEverySecond';

export { getCurrentHours, getSuggestedHours };

type PreviewProps = {
  timer: TimerItem;
  isExtended: boolean;
  /** Behind the details. Time that is added there counts on the item's own day. */
  shownDay?: DateText | undefined;
  /** Of the item, which a timer takes along to another day. */
  unstored?: { notes: string } | undefined;
  toToday: () => void;
  reduxData: Pick<ReturnType<typeof getDunavoReduxData>, 'projects' | 'phases'>;
};

/** The head of the drawer: what is in focus, and its clock. */
export const FocusedTimerPreview = ({
  timer,
  isExtended,
  shownDay = timer.entity.date,
  unstored,
  toToday,
  reduxData,
}: PreviewProps) => {
  const { entity } = timer;
  const { startTimer, stopTimer, activeMs, settledCommands, getActiveTimerForLoggedTime } =
    useActiveTimer();
  const isActive = Boolean(getActiveTimerForLoggedTime(entity));
  useEverySecond(isActive && isExtended);
  const timers = useAppSelectorStrict(getTimersWithExternalMeta);
  const clients = useAppSelectorStrict(getClientsMap);

  const project = reduxData.projects[entity.project_id];
  const phase = entity.phase_id ? reduxData.phases[entity.phase_id] : undefined;
  const client = project?.client_id ? clients[project.client_id] : undefined;
  const name = entity.task_name || project?.project_name;
  const origin = `${entity.task_name && project ? `${project.project_name} /` : ''} ${client?.client_name ?? ''}`;

  const suggestedHours = useSuggestedHours(entity);

  return (
    <div className={preview({ isExtended })}>
      <TimerStateButton
        isActive={isActive}
        // In a locked period, too, a timer can be stopped.
        isLocked={!isActive && isLockedItem(timer)}
        isExtended={isExtended}
        settledCommands={settledCommands}
        onStart={() => startTimer({ ...entity, ...unstored }, toToday)}
        onStop={() => stopTimer(entity)}
      />
      {isExtended ? (
        <>
          <h2 key={name} onPointerOver={showCutLine} className={heading}>
            {name}
          </h2>
          {phase && (
            <p key={phase.phase_name} onPointerOver={showCutLine} className={detail}>
              {phase.phase_name}
            </p>
          )}
          <p key={origin} onPointerOver={showCutLine} className={detail}>
            {origin}
          </p>
          <p className={sums}>
            {entity.date !== shownDay && (
              <b className={figure}>{getDayTitle(entity.date, getTodaysDate())} </b>
            )}
            <span>
              <b className={figure}>
                {getCurrentHours(entity, getTotalMsFromTimers(entity, timers))}
              </b>
              {' logged'}
            </span>
            {suggestedHours ? (
              <>
                {' '}
                <span>
                  <b className={figure}>{normalizeTime(suggestedHours, TIME_FORMAT.time)}</b>{' '}
                  scheduled
                </span>
              </>
            ) : null}
          </p>
        </>
      ) : (
        <button type="button" className={words} aria-expanded={false}>
          <span key={name} onPointerOver={showCutLine} className={title}>
            {name}
          </span>{' '}
          <span key={origin} onPointerOver={showCutLine} className={source}>
            {origin}
          </span>
        </button>
      )}
      <time className={clock({ isExtended })}>
        <HoursAndMinutes milliseconds={isActive ? activeMs : 0} isBlinking={isActive} />
      </time>
    </div>
  );
};
