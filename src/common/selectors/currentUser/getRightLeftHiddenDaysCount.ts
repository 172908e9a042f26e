import type { MergedUser } from '@/libs/types/currentUser';
import type { WorkDaysHours } from '@/libs/types/workDaysHours';

const countLeadingDaysOff = (week: WorkDaysHours): number => {
  const firstWorkDay = week.findIndex((hours) => hours !== 0);
  return firstWorkDay === -1 ? week.length : firstWorkDay;
};

const listWeeks = ({
  work_days_hours_history: history,
  work_days_hours: current,
}: Pick<MergedUser, 'work_days_hours' | 'work_days_hours_history'>): WorkDaysHours[] => {
  if (history?.length) return history.map(([, hours]) => hours);
  return current ? [current] : [];
};

/** The days at either end of the week that are off in every week's pattern, past ones included. */
export const getRightLeftHiddenDaysCount = (
  user: Pick<MergedUser, 'hide_non_wk_days' | 'work_days_hours' | 'work_days_hours_history'>,
  mondayStart: boolean,
) => {
  const none = { leftHiddenDays: 0, rightHiddenDays: 0 };
  if (!user.hide_non_wk_days) return none;
  const weeks = listWeeks(user).map(([sunday = 0, ...others]) =>
    mondayStart ? [...others, sunday] : [sunday, ...others],
  );
  const leftHiddenDays = Math.min(...weeks.map(countLeadingDaysOff));
  const rightHiddenDays = Math.min(...weeks.map((week) => countLeadingDaysOff(week.toReversed())));
  // A week without any work day has nothing to show but itself.
  return leftHiddenDays < 7 && rightHiddenDays < 7 ? { leftHiddenDays, rightHiddenDays } : none;
};
