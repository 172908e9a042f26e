import { type RefObject, useEffect, useEffectEvent, useId, useRef, useState } from 'react';
import { focusInput } from '@/common/lib/dom/focusInput';
import { useFocusTrap } from '@/common/lib/hooks/useFocusTrap';
import { useStateCallback } from '@/common/lib/hooks/useStateCallback';
import { logFailure } from '@/common/lib/logFailure';
import { useOnMount } from '@/libs/hooks/useOnMount';
import type { Timer } from '@/libs/types/timer';
import { useOnClickOutside } from '@/ui/deprecated/hooks/useOnClickOutside';
import { getOpenDialog } from '@/ui/helpers/getOpenDialog';
import {
  type EditableTimer,
  type EntryEdit,
  leaveField,
  type TimeField,
  toEditableTimer,
  typeTime,
} from './entryTimes';
import { type EntryError, getCanSubmit } from './getCanSubmit';
import { NEW_TIMER_ID } from './newTimerId';
import type { TimerInputHandle } from './TimerInput';
import { useTimeZone } from './useTimeZone';

const NOT_SAVED: EntryError = { input: null, message: "This time wasn't saved." };

type FieldRef = RefObject<TimerInputHandle | null>;
type Phase = 'at rest' | 'editing' | 'refused';

export interface RowEditing {
  /** A finished timer, or the unsaved one with the id "new". */
  timer: Timer;
  /** Can neither be edited nor deleted. */
  isLocked?: boolean;
  /** The service has taken what was confirmed, though the save may have ended as failed. */
  isStored?: boolean;
  /**
   * Times that the service has refused while their row was gone. They stand open and in nobody's
   * way until somebody enters the row, and are its own from then on.
   */
  refused?: Timer;
  /** Why the service takes no such times from this user, once it has refused them. */
  prohibition?: string;
  onStartEditing?: (timer: EditableTimer) => void;
  onStopEditing?: (timer: EditableTimer) => void;
  /** Ends once the save is done; with false when it failed. */
  // biome-ignore lint/suspicious/noConfusingVoidType: a save that tells nothing has succeeded
  saveTimerChanges: (timer: Timer) => Promise<boolean | void>;
}

/** Who answers a question or closes a notice doesn't turn away from what they type. */
const isOverDay = (target: EventTarget | null) =>
  target instanceof Element && target.closest('[role="dialog"], dialog, [role="status"]') !== null;

/** A whole time takes no more digits: the next ones replace it. */
const focusField = (field?: TimerInputHandle | null) => {
  focusInput(field?.inputRef);
  if (field?.isValid()) field.inputRef?.select();
};

/** The life of a row: at rest, being edited, being saved. */
export const useRowEditing = ({
  timer,
  isLocked = false,
  isStored = false,
  refused,
  prohibition,
  onStartEditing,
  onStopEditing,
  saveTimerChanges,
}: RowEditing) => {
  const isUnsaved = timer._id === NEW_TIMER_ID;
  const reference = toEditableTimer(timer);
  const [typed, setTyped] = useState<EntryEdit>();
  const [saved, setSaved] = useState<{ shown: EditableTimer; over: Timer }>();
  // A new time that is being saved, or was refused, is nobody's yet.
  const isProposed = isUnsaved && !isLocked && !refused;
  const [phase, setPhase] = useStateCallback<Phase>(isProposed ? 'editing' : 'at rest');
  const [isSubmitting, setIsSubmitting] = useState(false);
  const [error, setError] = useState<EntryError>();
  /** What the service has refused. */
  const [confirmed, setConfirmed] = useState(timer);
  const zone = useTimeZone();
  const [zoneOfTexts, setZoneOfTexts] = useState(zone);
  if (zone !== zoneOfTexts) {
    setZoneOfTexts(zone);
    setTyped(typed && { timer: toEditableTimer(typed.timer) });
    setSaved(saved && { ...saved, shown: toEditableTimer(saved.shown) });
  }
  const isEditing = phase !== 'at rest' && !isLocked;
  const returned = isEditing || isLocked ? undefined : refused;
  // What somebody types stays, whatever others make of the entry meanwhile.
  const held = returned ? { timer: toEditableTimer(returned) } : (isEditing || isUnsaved) && typed;
  const edit = held || { timer: saved?.over === timer ? saved.shown : reference };

  const row = useRef<HTMLDivElement>(null);
  const editButton = useRef<HTMLButtonElement>(null);
  const duration = useRef<TimerInputHandle>(null);
  const start = useRef<TimerInputHandle>(null);
  const end = useRef<TimerInputHandle>(null);
  const errorId = useId();
  const isInRow = (element: Element) => row.current?.contains(element) === true;

  useEffect(() => {
    if (!error) return;
    const { activeElement, body } = document;
    const inUse = [duration, start, end].find(({ current }) => current?.inputRef === activeElement);
    // Who has gone on to something else while the time was being saved stays there.
    const free = activeElement === body ? duration : undefined;
    focusField(error.input ?? (inUse ?? free)?.current);
    // What the service says may be long.
    document.getElementById(errorId)?.scrollIntoView?.({ block: 'nearest' });
  }, [error, errorId]);

  const didStartEditing = () => {
    focusField(duration.current);
    onStartEditing?.(edit.timer);
  };

  useOnMount(() => {
    if (isEditing) didStartEditing();
  });

  /** Saved times stay on show until the record changes. */
  const leaveEditing = (isByKeyboard: boolean, shown?: EditableTimer) => {
    setTyped(undefined);
    setSaved(shown && { shown, over: timer });
    setPhase('at rest', () => {
      setError(undefined);
      const { activeElement, body } = document;
      // Who has gone on to something else keeps focus and caret there.
      if (activeElement === body || (activeElement && isInRow(activeElement))) {
        window.getSelection()?.removeAllRanges();
        if (isByKeyboard) editButton.current?.focus();
      }
      onStopEditing?.(edit.timer);
    });
  };

  const startEditing = () => setPhase('editing', didStartEditing);

  const showRefused = (times: Timer) => {
    setTyped({ timer: toEditableTimer(times) });
    setConfirmed(times);
    setPhase('refused');
    setError(NOT_SAVED);
  };

  const enter = () => {
    if (!returned) return;
    showRefused(edit.timer);
    onStartEditing?.(edit.timer);
  };

  // The text goes with the first change.
  const isRefusalShown = error === NOT_SAVED;

  /** Takes one step back: to the times that were refused, if others were typed since, or behind them. */
  const discardChanges = (isByKeyboard = false) => {
    if (!isEditing || isSubmitting) return;
    if (phase === 'refused' && !isRefusalShown) showRefused(confirmed);
    else leaveEditing(isByKeyboard);
  };

  const save = async () => {
    const { times: _texts, ...changed } = edit.timer;
    try {
      return (await saveTimerChanges(changed)) !== false;
    } catch (error) {
      logFailure(error);
      return false;
    }
  };

  const submit = async (isByKeyboard = false) => {
    if (isSubmitting) return;
    const { changesDetected, errors } = getCanSubmit(
      reference,
      edit.timer,
      duration.current,
      start.current,
      end.current,
    );
    if (errors[0]) return setError(errors[0]);
    // What was refused is still to be saved, also where nobody knows the times that it replaces.
    if (!changesDetected && phase !== 'refused') return leaveEditing(isByKeyboard);

    setError(undefined);
    setIsSubmitting(true);
    const isSaved = await save();
    setIsSubmitting(false);
    if (!isSaved) showRefused(edit.timer);
    else if (!isUnsaved) leaveEditing(isByKeyboard, edit.timer);
  };

  const handleKey = useEffectEvent((event: KeyboardEvent) => {
    // While digits are being composed, both keys belong to them.
    if (event.isComposing) return;
    const isConfirmed = event.key === 'Enter' && document.activeElement instanceof HTMLInputElement;
    if (!isEditing || !(isConfirmed || event.key === 'Escape')) return;
    // Then the keys are for the dialog.
    if (getOpenDialog()) return;
    // Else the same press goes on to the button that gets the focus.
    event.preventDefault();
    if (isConfirmed) submit(true);
    else discardChanges(true);
  });

  useEffect(() => {
    const listener = (event: KeyboardEvent) => handleKey(event);
    window.addEventListener('keydown', listener);
    return () => window.removeEventListener('keydown', listener);
  }, []);

  const leaveStored = useEffectEvent(() => leaveEditing(false, edit.timer));
  useEffect(() => {
    // Who goes on typing wants other times.
    if (isRefusalShown && isStored) leaveStored();
  }, [isRefusalShown, isStored]);
  // People press on before they have read that their time wasn't saved.
  useOnClickOutside(
    ({ target }) => isOverDay(target) || discardChanges(),
    [row],
    isEditing && phase !== 'refused',
  );
  useFocusTrap(row, 'input, button', isEditing);

  const isOpen = isEditing || returned !== undefined;
  const isNotSaved = returned !== undefined || isRefusalShown;
  const shownError = isNotSaved
    ? { ...NOT_SAVED, message: `${NOT_SAVED.message} ${prohibition || 'Try again.'}` }
    : error;

  const getFieldProps = (field: TimeField, handle: FieldRef) => ({
    ref: handle,
    value: edit.timer.times[field],
    disabled: !isOpen,
    'aria-invalid': Boolean(error?.input) && error?.input === handle.current,
    'aria-describedby': shownError && errorId,
    onChange: (text: string) => {
      if (!isEditing || isSubmitting) return;
      setTyped(typeTime(edit, field, text));
      setError(undefined);
    },
    onBlur: () => setTyped((now) => now && leaveField(now)),
  });

  return {
    row,
    editButton,
    fields: {
      logged: getFieldProps('logged', duration),
      start: getFieldProps('start', start),
      end: getFieldProps('end', end),
    },
    errorId,
    error: shownError,
    isEditing: isOpen,
    isSubmitting,
    startEditing,
    enter,
    discardChanges,
    submit,
  };
};
