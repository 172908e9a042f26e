import { type MouseEvent, useEffect, useMemo, useRef, useState } from 'react';
import Loader from '@/common/components/elements/Loader';
import type { ScheduleActions } from '@/common/components/Schedule/types/ScheduleActions';
import type { ScheduleRow } from '@/common/dunavo/Data/useScheduleRows';
import { useScheduleContext } from '@/common/dunavo/ScheduleContext';
import type { CellStore } from '@/common/dunavo/types/engine';
import type { RowMeta } from '@/common/dunavo/types/rowMeta';
import { selectHiddenDays } from '@/common/selectors/currentUser/datesManager';
import type { getDunavoReduxData } from '@/common/selectors/dunavo';
import { parseTavroDate } from '@/libs/dates/dateText';
import { getTodaysDate } from '@/libs/dates/getTodaysDate';
import { useCallbackRef } from '@/libs/hooks/useCallbackRef';
import type { DateText } from '@/libs/types/dateText';
import { TRAY_TIME } from '@/messenger/messages';
import { useMainMessenger } from '@/messenger/useMainMessenger';
import { useIsDayKnown } from '../../lib/missingLoads';
import PreferencesModal from '../../modals/PreferencesModal';
import { SwitchCompanyModal } from '../../modals/SwitchCompanyModal';
import { useTimerAppSelectorStrict } from '../../store';
import { useLiveUpdates } from '../../store/liveUpdates';
import { useUnsavedQuestions } from '../../unsaved/useUnsavedQuestions';
import { ErrorBoundary } from '../ErrorBoundary';
import DateSlider from '../TimerDateSlider/TimerDateSlider';
import { DayPager } from './DayPager';
import { FocusedTimerDrawer } from './FocusedTimerDrawer';
import { getContent } from './getContent';
import Onboarding from './Onboarding';
import type { PendingEntry } from './PendingEntry';
import type { TimerItem } from './SingleDayItem';
import { column, top, weekStrip } from './singleDayView.css';
import { TaskModal } from './TaskModal';
import TopDatePreview from './TopDatePreview';
import { TopHoursPreview } from './TopHoursPreview';
import { useFocusedTimer } from './useFocusedTimer';
import { useFocusOnCards } from './useFocusOnCards';
import { useTimerWarning } from './useTimerWarning';
import { useWindowInnerSize } from './useWindowInnerSize';

type SingleDayActions = ScheduleActions & {
  /** Whether the user may log or schedule work in the row. */
  isRowEditable: (row: ScheduleRow) => boolean;
  showLogTimeModal: (item: {
    entity: { date: DateText; project_id?: number | string; people_id: number | null };
  }) => void;
  showAddTaskModal: (person: undefined, days: { start_date: Date; end_date: Date }) => void;
};

type TimerSingleDayViewProps = {
  cells: CellStore;
  /** There is all that can be shown for now; else known from the cells. */
  isReady?: boolean;
  reduxData: ReturnType<typeof getDunavoReduxData>;
  actions: SingleDayActions;
  row: ScheduleRow;
  rowMeta: RowMeta | undefined;
};

const PADDING_HOURS = 0.5;
/** Room for the drawer's bar, in px. */
const BOTTOM_SPACE = 80;

const useEmptyTrayOnLeave = () => {
  const sendToShell = useMainMessenger();
  useEffect(() => () => sendToShell(TRAY_TIME, ''), [sendToShell]);
};

/** The program's main screen: one day of the user, and all that can be done with it. */
export const TimerSingleDayView = ({
  cells,
  isReady = cells._allLoaded,
  reduxData,
  actions,
  row,
  rowMeta,
}: TimerSingleDayViewProps) => {
  const schedule = useScheduleContext();
  const { dates, suvPersonId, setSuvSingleDay, dayWidth, hourHeight } = schedule;
  const { logTimeView, logMyTimeView, isTimer } = schedule;
  const hiddenDays = useTimerAppSelectorStrict(selectHiddenDays);
  const { today } = schedule;
  const shownDay = schedule.suvSingleDay ?? today;
  const dayNum = dates.toNum(shownDay);

  const isOnboardingCompleted = useTimerAppSelectorStrict(({ onboarding }) => onboarding.completed);
  const { innerWidth, innerHeight } = useWindowInnerSize();
  const [isDatesVisible, setIsDatesVisible] = useState(false);
  const {
    focusedTimer,
    setFocusedTimer: focus,
    isHeld,
    hold,
    setIsOpen,
  } = useFocusedTimer(cells, suvPersonId);
  const [focusedLoggedTime, setFocusedLoggedTime] = useState<PendingEntry | null>(null);
  const [shouldShowPreferences, setShouldShowPreferences] = useState(false);
  const [shouldShowCompanySelect, setShouldShowCompanySelect] = useState(false);
  const columnRef = useRef<HTMLDivElement>(null);
  const contents = useRef<ReturnType<typeof getContent>[]>([]);
  const isKnown = useIsDayKnown();
  const areTimersKnown = useTimerAppSelectorStrict(({ timer }) => timer.loadState === 'LOADED');
  const hasTasks = useRef(false);
  const focusHandlers = useFocusOnCards(columnRef, focusedTimer);

  useLiveUpdates();
  useTimerWarning();
  useUnsavedQuestions();
  useEmptyTrayOnLeave();

  const toToday = useCallbackRef(() => {
    setSuvSingleDay(getTodaysDate());
    setIsDatesVisible(false);
  });

  const setFocusedTimer = useCallbackRef((item: TimerItem, shouldBeExtended?: boolean) => {
    // Nobody can press a card beside the shown day: a running one asks whenever it is drawn, also late.
    if (item.entity.date !== shownDay) return;
    if (shouldBeExtended) item._shouldBeExtended = true;
    focus(item);
  });

  const timerActions = useMemo(
    () => ({
      ...actions,
      setFocusedTimer,
      toToday,
      hideResize: () => true,
      // Nothing could be done here with what a shift-click selects.
      isItemSelected: () => false,
    }),
    [actions, setFocusedTimer, toToday],
  );

  const handleAddNewLoggedTime = () => {
    setFocusedLoggedTime({ date: getTodaysDate(), people_id: suvPersonId, hours: 0 });
    toToday();
  };

  const handleContainerClick = ({ target }: MouseEvent) => {
    if (!actions.isRowEditable(row)) return;
    if (!logTimeView) {
      const day = parseTavroDate(shownDay);
      actions.showAddTaskModal(undefined, { start_date: day, end_date: day });
      return;
    }
    if (target instanceof HTMLButtonElement || target instanceof HTMLInputElement) return;
    const project_id = reduxData.defaultDropdownProject?.project_id;
    actions.showLogTimeModal({ entity: { date: shownDay, project_id, people_id: suvPersonId } });
  };

  const contentProps = {
    cells,
    dates,
    suvPersonId,
    dayWidth,
    hourHeight,
    reduxData,
    row,
    rowMeta,
    logTimeView,
    logMyTimeView,
    isTimer,
    actions: timerActions,
  };
  // A change of the calendar fills the cells anew: what is shown or typed meanwhile stays.
  if (isReady) {
    contents.current = [dayNum - 1, dayNum, dayNum + 1].map((num) => getContent(contentProps, num));
  }
  const [previous, current, next] = contents.current;
  if (!previous || !current || !next) return <Loader />;
  // That somebody works on a free day only colours the ground.
  const { length: tasksLength } = current.tasks.filter(({ type }) => type !== 'oneOff');
  // On time off and holidays no timer can be started.
  const hasTimers = current.tasks.some(({ type }) => type === 'loggedTime');
  // The bar stays as it was until that is known, and whether something runs.
  if (areTimersKnown && (isKnown || hasTimers)) hasTasks.current = hasTimers;

  return (
    <>
      <ErrorBoundary>
        <Onboarding>
          <div
            ref={columnRef}
            className={column}
            style={{ height: innerHeight }}
            {...focusHandlers}
          >
            <div className={top({ isDatesVisible })}>
              <TopDatePreview
                date={shownDay}
                today={today}
                isDatesVisible={isDatesVisible}
                loggedTimeLockPeriodDates={reduxData.loggedTimeLockPeriodDates}
                toToday={toToday}
                toggleDates={() => setIsDatesVisible(!isDatesVisible)}
                addNewTask={handleAddNewLoggedTime}
                togglePreferences={setShouldShowPreferences}
                toggleCompanySelect={setShouldShowCompanySelect}
              />
              {isDatesVisible && (
                <div className={weekStrip}>
                  <DateSlider
                    dates={dates}
                    today={today}
                    isCompanyWorkDay={(day) => cells._helpers.isWorkDay(cells, '_company', day)}
                    {...hiddenDays}
                    day={shownDay}
                    setDay={setSuvSingleDay}
                    width={innerWidth}
                  />
                </div>
              )}
            </div>
            <div className={top({ isDatesVisible })}>
              <TopHoursPreview loggedHours={current.loggedHours} tasksLength={tasksLength} />
            </div>
            <DayPager
              dayNum={dayNum}
              dayWidth={dayWidth}
              height={(current.scheduledHours + PADDING_HOURS) * hourHeight + BOTTOM_SPACE}
              contents={[previous.items, current.items, next.items]}
              showDay={(num) => setSuvSingleDay(dates.fromNum(num))}
              onClick={handleContainerClick}
            />
          </div>
        </Onboarding>
      </ErrorBoundary>
      <FocusedTimerDrawer
        focusedTimer={focusedTimer}
        activeDayHasTasks={hasTasks.current}
        isOnboardingCompleted={isOnboardingCompleted}
        reduxData={reduxData}
        shownDay={shownDay}
        unFocus={() => focus(null)}
        isTyping={isHeld}
        hold={hold}
        setIsOpen={setIsOpen}
        toToday={toToday}
        coveredRef={columnRef}
      />
      <PreferencesModal open={shouldShowPreferences} onToggle={setShouldShowPreferences} />
      <SwitchCompanyModal open={shouldShowCompanySelect} onToggle={setShouldShowCompanySelect} />
      <TaskModal
        loggedTime={focusedLoggedTime}
        reduxData={reduxData}
        hide={() => setFocusedLoggedTime(null)}
        toToday={toToday}
      />
    </>
  );
};
