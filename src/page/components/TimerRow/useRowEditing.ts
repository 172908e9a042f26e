import { type RefObject, useEffect, useEffectEvent, useId, useRef, useState } from 'react';
import { focusInput } from '@/common/lib/dom/focusInput';
import { useFocusTrap } from '@/common/lib/hooks/useFocusTrap';
import { useStateCallback } from '@/common/lib/hooks/useStateCallback';
import { logFailure } from '@/common/lib/logFailure';
import { useOnMount } from '@/libs/hooks/useOnMount';
import type { Timer } from '@/libs/types/timer';
import { useOnClickOutside } from '@/ui/deprecated/hooks/useOnClickOutside';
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

const NOT_SAVED = "This time wasn't saved. Try again.";

type FieldRef = RefObject<TimerInputHandle | null>;

export interface RowEditing {
  /** A finished timer, or the unsaved one with the id "new". */
  timer: Timer;
  /** Can neither be edited nor deleted. */
  isLocked?: boolean;
  /** The service has taken what was confirmed, though the save may have ended as failed. */
  isStored?: boolean;
  onStartEditing?: (timer: EditableTimer) => void;
  onStopEditing?: (timer: EditableTimer) => void;
  /** Ends once the save is done; with false when it failed. */
  // biome-ignore lint/suspicious/noConfusingVoidType: a save that tells nothing has succeeded
  saveTimerChanges: (timer: Timer) => Promise<boolean | void>;
}

/** Who answers a question doesn't turn away from what they type. */
const isInDialog = (target: EventTarget | null) =>
  target instanceof Element && target.closest('[role="dialog"], dialog') !== null;

/** Then the keys are for the dialog. */
const isUnderDialog = () =>
  document.querySelector('dialog[open], [aria-modal]:not([inert])') !== null;

/** The life of a row: at rest, being edited, being saved. */
export const useRowEditing = ({
  timer,
  isLocked = false,
  isStored = false,
  onStartEditing,
  onStopEditing,
  saveTimerChanges,
}: RowEditing) => {
  const isUnsaved = timer._id === NEW_TIMER_ID;
  const reference = toEditableTimer(timer);
  const [typed, setTyped] = useState<EntryEdit>();
  const [saved, setSaved] = useState<{ shown: EditableTimer; over: Timer }>();
  const [isInEditing, setIsInEditing] = useStateCallback(isUnsaved);
  const [isSubmitting, setIsSubmitting] = useState(false);
  const [error, setError] = useState<EntryError>();
  const zone = useTimeZone();
  const [zoneOfTexts, setZoneOfTexts] = useState(zone);
  if (zone !== zoneOfTexts) {
    setZoneOfTexts(zone);
    setTyped(typed && { timer: toEditableTimer(typed.timer) });
    setSaved(saved && { ...saved, shown: toEditableTimer(saved.shown) });
  }
  const isEditing = isInEditing && !isLocked;
  // What somebody types stays, whatever others make of the entry meanwhile.
  const held = (isEditing || isUnsaved) && typed;
  const edit = held || { timer: saved?.over === timer ? saved.shown : reference };

  const row = useRef<HTMLDivElement>(null);
  const editButton = useRef<HTMLButtonElement>(null);
  const duration = useRef<TimerInputHandle>(null);
  const start = useRef<TimerInputHandle>(null);
  const end = useRef<TimerInputHandle>(null);
  const errorId = useId();

  useEffect(() => {
    if (!error) return;
    const isInRow = row.current?.contains(document.activeElement);
    if (error.input || !isInRow) focusInput((error.input ?? duration.current)?.inputRef);
  }, [error]);

  const didStartEditing = () => {
    focusInput(duration.current?.inputRef);
    onStartEditing?.(edit.timer);
  };

  useOnMount(() => {
    if (isEditing) didStartEditing();
  });

  /** Saved times stay on show until the record changes. */
  const leaveEditing = (isByKeyboard: boolean, shown?: EditableTimer) => {
    setTyped(undefined);
    setSaved(shown && { shown, over: timer });
    setIsInEditing(false, () => {
      window.getSelection()?.removeAllRanges();
      setError(undefined);
      if (isByKeyboard) editButton.current?.focus();
      onStopEditing?.(edit.timer);
    });
  };

  const startEditing = () => setIsInEditing(true, didStartEditing);

  const discardChanges = (isByKeyboard = false) => {
    if (isEditing && !isSubmitting) leaveEditing(isByKeyboard);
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
    if (!changesDetected) return leaveEditing(isByKeyboard);

    setError(undefined);
    setIsSubmitting(true);
    const isSaved = await save();
    setIsSubmitting(false);
    if (!isSaved) setError({ input: null, message: NOT_SAVED });
    else if (!isUnsaved) leaveEditing(isByKeyboard, edit.timer);
  };

  const handleKey = useEffectEvent((event: KeyboardEvent) => {
    // While digits are being composed, both keys belong to them.
    if (event.isComposing) return;
    const isConfirmed = event.key === 'Enter' && document.activeElement instanceof HTMLInputElement;
    if (!isEditing || !(isConfirmed || event.key === 'Escape') || isUnderDialog()) return;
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

  // People press on before they have read that their time wasn't saved.
  const isRefused = error?.message === NOT_SAVED;
  const leaveStored = useEffectEvent(() => leaveEditing(false, edit.timer));
  useEffect(() => {
    // The text goes with the first change, and who goes on typing wants other times.
    if (isRefused && isStored) leaveStored();
  }, [isRefused, isStored]);
  useOnClickOutside(
    ({ target }) => isInDialog(target) || discardChanges(),
    [row],
    isEditing && !isRefused,
  );
  useFocusTrap(row, 'input, button', isEditing);

  const getFieldProps = (field: TimeField, handle: FieldRef) => ({
    ref: handle,
    value: edit.timer.times[field],
    disabled: !isEditing,
    'aria-invalid': Boolean(error?.input) && error?.input === handle.current,
    'aria-describedby': error && errorId,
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
    error,
    isEditing,
    isSubmitting,
    startEditing,
    discardChanges,
    submit,
  };
};
