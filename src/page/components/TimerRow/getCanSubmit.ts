import { isSameDay } from 'date-fns';
import { resetSecondsAndMilliseconds, resetTime } from '@/common/lib/timer/timestamps';
import type { EditableTimer } from './entryTimes';
import { NEW_TIMER_ID } from './newTimerId';
import type { TimerInputHandle } from './TimerInput';

type Field = TimerInputHandle | null | undefined;
export type EntryError = { input: Field; message: string };

const hasSameTexts = ({ times }: EditableTimer, { times: others }: EditableTimer) =>
  times.logged === others.logged && times.start === others.start && times.end === others.end;

const endsOnLaterDay = ({ start_timestamp: start, end_timestamp }: EditableTimer) => {
  const end = end_timestamp ?? start;
  return !isSameDay(start, end) && resetSecondsAndMilliseconds(end) !== resetTime(end);
};

/** Whether there is anything to save, and what stands in the way. */
export const getCanSubmit = (
  reference: EditableTimer,
  timer: EditableTimer,
  duration: Field,
  start: Field,
  end: Field,
): { changesDetected: boolean; errors: EntryError[] } => {
  const checks: [isWrong: boolean, input: Field, message: string][] = [
    [!duration?.isValid(), duration, 'Invalid time entry.'],
    [!start?.isValid(), start, 'Invalid start time.'],
    [!end?.isValid(), end, 'Invalid end time.'],
    [timer.start_timestamp === timer.end_timestamp, duration, 'Please add some time.'],
    [endsOnLaterDay(timer), end, "The end time can't be next day."],
  ];
  return {
    changesDetected: timer._id === NEW_TIMER_ID || !hasSameTexts(reference, timer),
    errors: checks.flatMap(([isWrong, input, message]) => (isWrong ? [{ input, message }] : [])),
  };
};
