import { config, useReducedMotion, useTransition } from '@react-spring/web';
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { hasTimes } from '@/common/actions/timer';
import type { LoggedTimeEntity, TaskReference } from '@/common/dunavo/types/entities';
import { offerFocus } from '@/common/lib/dom/offerFocus';
import { resetSecondsAndMilliseconds } from '@/common/lib/timer/timestamps';
import { useAppStoreStrict } from '@/common/store';
import type { Timer } from '@/libs/types/timer';
import { logEvent } from '@/libs/web/analytics/analytics';
import Plus from '@/ui/deprecated/Icons/icon-plus';
import { useFocusHeir } from '../../hooks/useFocusHeir';
import { findTimer, findTimerOf } from '../../unsaved/isSettled';
import { saveDeletion, saveTime } from '../../unsaved/saveWork';
import { toRequestedTimer, toTimerUpdateRequest } from '../../unsaved/toTimerRequests';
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
  const isStill = useReducedMotion() ?? false;
  const list = useRef<HTMLDivElement>(null);
  const addButton = useRef<HTMLButtonElement>(null);
  const [startedEditing, setEditingTimer] = useState<Timer>();

  const finished = timers
    .filter(({ active }) => !active)
    .sort((a, b) => b.start_timestamp - a.start_timestamp);
  // Typed times stay in sight, though their timer may have been deleted elsewhere.
  const editingTimer = isLocked ? undefined : startedEditing;
  const { account_id } = getState().currentUser;
  const unsaved = useUnsavedWork(account_id);
  const isDeleting = ({ _id }: Timer) => unsaved.find(isFor(isDeletion, _id))?.isSaving === true;
  const waiting = unsaved.find(isFor(isTime, work));
  const time = waiting?.unsaved;
  /** What the time changes or has led to: a live update may tell of it though the answer got lost. */
  const stored = time && findTimerOf(getState(), time);
  const isStored = time && stored && hasTimes(stored, time.request);
  // Its row may have gone with the drawer: without it, people would type the same time again.
  const left = time && !editingTimer ? toRequestedTimer(time.request) : undefined;
  const saving = waiting?.isSaving ? left : undefined;
  /** Comes back to be corrected or given up. */
  const refused = saving || isStored || isLocked ? undefined : left;
  const edited = editingTimer ?? refused;
  const extra = edited ?? saving;
  const isListed = finished.some(({ _id }) => _id === extra?._id);
  const shown =
    extra && !isListed ? [extra, ...finished.filter(({ _id }) => _id !== stored?._id)] : finished;
  const isEditingLastTimer = edited !== undefined && edited._id === shown.at(-1)?._id;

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
  const keys = useAppearances(shown.map(({ _id }) => _id));

  const scrollToBottom = () => {
    const panel = list.current?.parentElement?.parentElement;
    panel?.scrollTo({ top: panel.scrollHeight, behavior: isStill ? 'auto' : 'smooth' });
  };

  const rows = useTransition(shown, {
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

  const isTyping = editingTimer !== undefined;
  useEffect(() => {
    if (!isTyping) return;
    onTyping?.(true);
    return () => onTyping?.(false);
  }, [isTyping, onTyping]);
  const isTold = isTyping || refused !== undefined;
  useEffect(() => (time && isTold ? tellElsewhere(time) : undefined), [time, isTold]);

  const addNewTimer = () => {
    // A new row would take the place of the one that was refused, or may yet be.
    if (time) return;
    const start = resetSecondsAndMilliseconds(Date.now());
    setEditingTimer({
      _id: NEW_TIMER_ID,
      active: false,
      start_timestamp: start,
      end_timestamp: start + HOUR,
    });
  };

  const handleStopEditing = ({ _id }: Timer) => {
    if (editingTimer?._id !== _id) return;
    if (time) forgetUnsaved(time);
    setEditingTimer(undefined);
    if (_id !== NEW_TIMER_ID) return;
    if (stored) added.current = stored;
    else addButton.current?.focus();
  };

  /** Ends with false when the service refused; the row then stays in editing. */
  const handleTimerUpdate = async (typed: Timer): Promise<boolean> => {
    const timer = stored ? { ...typed, _id: stored._id } : typed;
    // In the store, since the entry may have moved to another day.
    const former = findTimer(getState(), timer._id);
    const isTaken = await dispatch(
      saveTime({
        account_id,
        work,
        // The last attempt may have made it anew.
        entry: time?.entry ?? toWorkEntry(loggedTime),
        request: toTimerUpdateRequest(timer),
        known: time?.known ?? finished.map(({ _id }) => _id),
      }),
    );
    // The row of a stored timer leaves by itself.
    if (isTaken && typed._id !== former?._id) {
      added.current = timer;
      setEditingTimer(undefined);
    }
    return isTaken;
  };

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
    if (finished.length === 1) onRemoveLatest?.();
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
        style={{ minHeight: shown.length * ROW_HEIGHT }}
      >
        {rows((style, timer, { key }) => (
          <TimerRow
            timer={timer._id === saving?._id ? saving : timer}
            refused={timer._id === refused?._id ? refused : undefined}
            style={style}
            backgroundColor={backgroundColor}
            color={color}
            disabled={edited !== undefined && edited._id !== timer._id}
            isLocked={isLocked || Boolean(saving) || isDeleting(timer) || key !== keys[timer._id]}
            isSaving={timer._id === saving?._id || isDeleting(timer)}
            isStored={isStored}
            onDelete={handleTimerDelete}
            saveTimerChanges={handleTimerUpdate}
            onStartEditing={setEditingTimer}
            onStopEditing={handleStopEditing}
          />
        ))}
      </div>
    </div>
  );
};

/** The finished timers of an entry. What is half typed for one entry never moves on to another. */
export const TimersList = (props: TimersListProps) => (
  <EntryTimers key={getWorkKey(props.loggedTime)} {...props} />
);
