import type { Confirm } from './DialogRequests';
import type { ScheduleRequests } from './ScheduleRequests';

const DAYS_OF_YEAR = 365;

/** Tells which limit refuses an edit; whoever waits goes on when the user has read it. */
export const createLimitDialogs = (confirm: Confirm) => {
  const tell = (title: string, message: string, callback: () => void) =>
    confirm({ title, message, hideCancel: true, onConfirm: callback, onCancel: callback });

  return {
    showFullDayTimeoffOverlapModal: (callback) =>
      tell(
        'Already off',
        'There is a full day of time off on at least one of the selected days already. Please select other days and try again.',
        callback,
      ),
    showDurationLimitModal: (isTimeoff, isRepeat, limit, callback) => {
      const years = limit / DAYS_OF_YEAR;
      const subject = isTimeoff ? 'Time off' : 'A task';
      tell(
        'Duration limit',
        isRepeat
          ? `Nothing of this kind can repeat for more than ${years} years. Please let it end earlier and try again.`
          : `${subject} can't last longer than ${years} years. Please let it end earlier and try again.`,
        callback,
      );
    },
    showRepeatOverlapModal: (callback) =>
      tell(
        'Repeats overlap',
        'It would begin again before it has ended. Please make it shorter, or let it repeat less often.',
        callback,
      ),
  } satisfies Partial<ScheduleRequests>;
};
