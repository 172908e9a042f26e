import { type ChangeEvent, type KeyboardEvent, useEffect, useRef, useState } from 'react';
import { readPoint } from '@/libs/hours/typedTimes';
import { preventDefaultAndStopPropagation } from '@/libs/web/events';
import { addMinutesToClockTime } from './helpers/addMinutesToClockTime';
import { addMinutesToDuration } from './helpers/addMinutesToDuration';
import { clampTime } from './helpers/clampTime';
import { completeColon } from './helpers/completeColon';
import { formatTime } from './helpers/formatTime';
import { isValidInputTimeFormat } from './helpers/isValidInputTimeFormat';
import type { TimeFormat, TimeType } from './helpers/TimeType';
import { toReadableTime } from './helpers/toReadableTime';
import { replaceText } from './replaceText';
import { SEPARATOR } from './useInsertionFilter';

/** Told of a text, and of whether it is complete as it stands. */
export type TellTime = (text: string, isCompleted: boolean) => void;

const STEPS = new Map([
  ['ArrowUp', 1],
  ['ArrowDown', -1],
]);

/** What a time field does on typing, on keys and when it is left. */
export const useInputTime = (
  value: string,
  timeFormat: TimeFormat,
  timeType: TimeType,
  onUpdate: TellTime | undefined,
  onChange: TellTime | undefined,
  onSubmit: TellTime,
  loop: boolean,
  min?: string,
  max?: string,
) => {
  const format = (text: string) => formatTime(text, timeType, timeFormat);
  const isCompleted = (text: string) => format(text) === text;

  const [internalText, setInternalText] = useState(() => value && format(value));
  const text = onChange ? value : internalText;
  const [initialValue] = useState(value);
  /** By who types here; one that its owner has emptied has no older time to return to. */
  const isEmptied = useRef(false);
  const fallback = () => (isEmptied.current ? initialValue : '');

  const updateText = (next: string) => {
    if (next === text) return;
    onUpdate?.(next, isCompleted(next));
    if (onChange) onChange(next, isCompleted(next));
    else setInternalText(next);
  };
  /** What is written into the field comes back as a change of it. */
  const writeText = (input: HTMLInputElement, next: string) => {
    if (next !== text && !replaceText(input, next)) updateText(next);
  };
  /** The text as it stood when the field gave it a colon; empty once the user parts it. */
  const completedText = useRef('');
  /** The duration's colon was typed as a point. */
  const hasPoint = useRef(false);
  const takeMeantText = () => {
    if (hasPoint.current) {
      hasPoint.current = false;
      return readPoint(text.replace(':', '.'));
    }
    const isCompletedHere = completedText.current && text.startsWith(completedText.current);
    completedText.current = '';
    // The field can't know where the hours end before all digits are there: "11:5" of "115pm".
    return isCompletedHere ? toReadableTime(text.replace(':', ''), timeFormat) : text;
  };
  const finishText = () =>
    clampTime(format(takeMeantText() || fallback()), timeType, timeFormat, min, max);

  const shown = useRef({ value, timeFormat, timeType });
  useEffect(() => {
    const last = shown.current;
    shown.current = { value, timeFormat, timeType };
    if (last.timeFormat !== timeFormat || last.timeType !== timeType) updateText(finishText());
    if (last.value !== value && !onChange) setInternalText(format(value));
    if (text) isEmptied.current = false;
  });

  const handleBlur = () => updateText(finishText());

  const handleChange = ({ target, nativeEvent }: ChangeEvent<HTMLInputElement>) => {
    const typed = target.value;
    if (!isValidInputTimeFormat(typed, timeFormat, timeType)) return;
    // A new edit in the midst of undo and redo would end them.
    const isHistory = nativeEvent instanceof InputEvent && /^history/.test(nativeEvent.inputType);
    const next = typed.length > text.length && !isHistory ? completeColon(typed) : typed;
    if (next !== typed) completedText.current = next;
    if (!next.includes(':')) hasPoint.current = false;
    isEmptied.current = !next;
    if (next === typed || !replaceText(target, next)) updateText(next);
  };

  const handleKeyDown = (event: KeyboardEvent<HTMLInputElement>) => {
    if (event.nativeEvent.isComposing) return;
    const input = event.currentTarget;
    if (SEPARATOR.test(event.key)) {
      if (text === completedText.current) completedText.current = '';
      hasPoint.current = timeType === 'duration' && /[.,]/.test(event.key) && !/:\d/.test(text);
    }
    if (event.key === 'Escape') input.blur();
    if (event.key === 'Enter') writeText(input, finishText());

    const direction = STEPS.get(event.key);
    if (!direction) return;
    const addMinutes = timeType === 'clock' ? addMinutesToClockTime : addMinutesToDuration;
    const minutes = direction * (event.shiftKey ? 10 : 1);
    const next = addMinutes(takeMeantText(), timeFormat, minutes, loop, min, max);
    if (!next) return;
    event.preventDefault();
    const { selectionStart, selectionEnd } = input;
    writeText(input, next);
    input.setSelectionRange(selectionStart, selectionEnd);
  };

  const handleKeyUp = (event: KeyboardEvent<HTMLInputElement>) => {
    if (event.key !== 'Enter') return;
    preventDefaultAndStopPropagation(event);
    const submitted = text || fallback();
    onSubmit(submitted, isCompleted(submitted));
  };

  return { handleBlur, handleChange, handleKeyDown, handleKeyUp, text, setInternalText };
};
