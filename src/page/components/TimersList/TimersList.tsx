import { config, useReducedMotion, useTransition } from '@react-spring/web';
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { flushSync } from 'react-dom';
import type { LoggedTimeEntity, TaskReference } from '@/common/dunavo/types/entities';
import { offerFocus } from '@/common/lib/dom/offerFocus';
import { resetSecondsAndMilliseconds } from '@/common/lib/timer/timestamps';
import { useAppStoreStrict } from '@/common/store';
import { useCallbackRef } from '@/libs/hooks/useCallbackRef';
import type { Timer } from '@/libs/types/timer';
import { logEvent } from '@/libs/web/analytics/analytics';
import Plus from '@/ui/deprecated/Icons/icon-plus';
import { useFocusHeir } from '../../hooks/useFocusHeir';
import { useIsDayKnown } from '../../lib/missingLoads';
import { findTimer, findTimerOf } from '../../unsaved/isSettled';
import { saveDeletion, saveTime } from '../../unsaved/saveWork';
import { toTimerUpdateRequest } from '../../unsaved/toTimerRequests';
import {
  forgetUnsaved,
  isDeletion,
  isFor,
  isTime,
  tellElsewhere,
  useUnsavedWork,
} from '../../unsaved/unsavedWork';
import { toWorkEntry } from '../../unsaved/workEntry';
import { useConfirmModal } from '../ConfirmModalProvider';
import { getTimesText } from '../TimerRow/getTimesText';
import { NEW_TIMER_ID } from '../TimerRow/newTimerId';
import { TimerRow } from '../TimerRow/TimerRow';
import { getRows } from './getRows';
import { TimerCountLabel } from './TimerCountLabel';
import * as styles from './timersList.css';
import { useAppearances } from './useAppearances';

const HOUR = 3_600_000;
const ROW_HEIGHT = 44;

interface TimersListProps {
  /** The entry's timers of its day, the running one included. */
  timers: readonly Timer[];
  loggedTime: LoggedTimeEntity | TaskReference;
  isLocked?: boolean;
  /** Called before the last finished timer is deleted. */
  onRemoveLatest?: () => void;
  /** Told when somebody begins to type times, and when they have ended. */
  onTyping?: (isTyping: boolean) => void;
  /** Of the rows. */
  backgroundColor: string;
  color: string;
}

type Work = TimersListProps['loggedTime'];

/** A planned task and the entry that takes its place are the same work; several people may have it. */
const getWorkKey = ({ people_id, task_id, reference_date, logged_time_id }: Work) =>
  task_id && reference_date ? `${people_id} ${task_id} ${reference_date}` : logged_time_id;

const EntryTimers = ({
  timers,
  loggedTime,
  isLocked = false,
  onRemoveLatest,
  onTyping,
  backgroundColor,
  color,
}: TimersListProps) => {
  const work = getWorkKey(loggedTime);
  const { dispatch, getState } = useAppStoreStrict();
  const { show } = useConfirmModal();
  const isDayKnown = useIsDayKnown();
  const isStill = useReducedMotion() ?? false;
  const list = useRef<HTMLDivElement>(null);
  const addButton = useRef<HTMLButtonElement>(null);
  const [edited, setEdited] = useState<Timer>();

  const finished = timers
    .filter(({ active }) => !active)
    .sort((a, b) => b.start_timestamp - a.start_timestamp);
  const { account_id } = getState().currentUser;
  const unsaved = useUnsavedWork(account_id);
  const isDeleting = ({ _id }: Timer) => unsaved.find(isFor(isDeletion, _id))?.isSaving === true;
  const waiting = unsaved.find(isFor(isTime, work));
  const time = waiting?.unsaved;
  const stored = time && findTimerOf(getState(), time);
  const { rows, open, state, isStored } = getRows({ finished, isLocked, edited, waiting, stored });
  const isInHand = state === 'edited' || state === 'refused';
  const isEditingLastTimer = isInHand && open?._id === rows.at(-1)?._id;

  const added = useRef<Timer>(undefined);
  /** There, one more press on Enter logs nothing. */
  const findEditButton = (timer?: Timer) => {
    const ofTimer = timer ? `[aria-description="${getTimesText(timer)}"]` : '';
    return list.current?.querySelector<HTMLElement>(`[aria-label="Edit"]${ofTimer}:enabled`);
  };
  const focusHandlers = useFocusHeir(
    () => findEditButton(added.current) ?? findEditButton() ?? addButton.current,
  );
  const isInList = (element: Element) => Boolean(list.current?.contains(element));
  useLayoutEffect(() => {
    const editButton = added.current && findEditButton(added.current);
    if (!editButton) return;
    added.current = undefined;
    offerFocus(editButton, (focused) => focused.matches('input') && isInList(focused));
  });
  const keys = useAppearances(rows.map(({ _id }) => _id));

  const scrollToBottom = () => {
    const panel = list.current?.parentElement?.parentElement;
    panel?.scrollTo({ top: panel.scrollHeight, behavior: isStill ? 'auto' : 'smooth' });
  };

  const drawRows = useTransition(rows, {
    keys: ({ _id }) => keys[_id] ?? _id,
    initial: { height: ROW_HEIGHT },
    from: { height: 0 },
    enter: { height: ROW_HEIGHT },
    leave: { height: 0 },
    config: { ...config.stiff, clamp: true },
    immediate: isStill,
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: only when the last row is taken up
  useEffect(() => {
    if (isEditingLastTimer) scrollToBottom();
  }, [isEditingLastTimer]);

  const isTyping = state === 'edited';
  useEffect(() => {
    if (!isTyping) return;
    onTyping?.(true);
    return () => onTyping?.(false);
  }, [isTyping, onTyping]);
  useEffect(() => {
    if (time && isInHand) return tellElsewhere(time);
    if (time && isStored) forgetUnsaved(time);
  }, [time, isInHand, isStored]);

  const addNewTimer = () => {
    // A new row would take the place of the one that was refused, or may yet be.
    if (time) return;
    const start = resetSecondsAndMilliseconds(Date.now());
    setEdited({
      _id: NEW_TIMER_ID,
      active: false,
      start_timestamp: start,
      end_timestamp: start + HOUR,
    });
  };

  const handleStopEditing = ({ _id }: Timer) => {
    if (edited?._id !== _id) return;
    if (time) forgetUnsaved(time);
    setEdited(undefined);
    if (_id !== NEW_TIMER_ID) return;
    if (stored) added.current = stored;
    else addButton.current?.focus();
  };

  /** Ends with false when the service refused; the row then stays in editing. */
  const handleTimerUpdate = async (typed: Timer): Promise<boolean> => {
    const areKnown = isDayKnown && getState().timer.loadState === 'LOADED';
    const isTaken = await dispatch(
      saveTime({
        account_id,
        work,
        entry: toWorkEntry(loggedTime),
        request: toTimerUpdateRequest(typed),
        known: areKnown ? finished.map(({ _id }) => _id) : undefined,
      }),
    );
    // The row of a timer that is stored, if on another day by now, leaves by itself.
    if (isTaken && !findTimer(getState(), typed._id)) {
      added.current = typed;
      // Before the next frame, which would show the time twice.
      flushSync(() => setEdited(undefined));
    }
    return isTaken;
  };

  /** Others may come or go while the question stands, or still be on their way. */
  const isLastLeft = useCallbackRef((id: string) =>
    rows.every((timer) => timer._id === id || isDeleting(timer)),
  );

  const handleTimerDelete = async (id: string) => {
    const timer = finished.find(({ _id }) => _id === id);
    if (!timer) return;
    const isConfirmed = await show(
      'Delete time entry?',
      <>
        <div>{getTimesText(timer)}</div>
        This will remove the entry from your logged time.
      </>,
      'Delete',
      'danger',
    );
    if (!isConfirmed) return;
    if (isLastLeft(id)) onRemoveLatest?.();
    const deleted = toTimerUpdateRequest(timer);
    dispatch(saveDeletion({ account_id, work: id, entry: toWorkEntry(loggedTime), deleted }));
    logEvent('DELETE_TIMER', { id });
  };

  return (
    <div ref={list} className={styles.list} {...focusHandlers}>
      <div className={styles.head}>
        <TimerCountLabel total={finished.length} />
        {!isLocked && (
          <button
            ref={addButton}
            type="button"
            className={styles.add}
            aria-disabled={time !== undefined}
            onClick={addNewTimer}
          >
            <Plus size={18} stroke="currentColor" />
            Add time
          </button>
        )}
      </div>
      <div
        className={isEditingLastTimer ? styles.withAnswers : undefined}
        // Room for a row that is still growing, so that the list scrolls far enough.
        style={{ minHeight: rows.length * ROW_HEIGHT }}
      >
        {drawRows((style, timer, { key }) => {
          const ownState = timer._id === open?._id ? state : undefined;
          const isLeaving = key !== keys[timer._id];
          return (
            <TimerRow
              timer={(ownState === 'saving' && open) || timer}
              refused={ownState === 'refused' ? open : undefined}
              prohibition={waiting?.prohibition}
              style={style}
              backgroundColor={backgroundColor}
              color={color}
              disabled={isInHand && !ownState}
              isLocked={isLocked || state === 'saving' || isDeleting(timer) || isLeaving}
              isSaving={ownState === 'saving' || isDeleting(timer)}
              isStored={isStored}
              onDelete={handleTimerDelete}
              saveTimerChanges={handleTimerUpdate}
              onStartEditing={setEdited}
              onStopEditing={handleStopEditing}
            />
          );
        })}
      </div>
    </div>
  );
};

/** The finished timers of an entry. What is half typed for one entry never moves on to another. */
export const TimersList = (props: TimersListProps) => (
  <EntryTimers key={getWorkKey(props.loggedTime)} {...props} />
);
