import { formatToTavroDate } from '@/libs/dates/dateText';
import type { DateText } from '@/libs/types/dateText';
import { RepeatState } from '@/libs/types/repeatState';
import type { TaskMeta } from '@/libs/types/taskMeta';
import { stringCompare } from '@/libs/utils/stringCompare';

/** Longest span in days of an item, and of the repetitions of all but yearly ones. */
export const maxEntityLength = 365 * 2;
/** Longest span in days of the repetitions of a yearly item. */
export const maxYearlyEntityLength = 365 * 5;

export const getTaskMaxLength = (repeatState?: RepeatState | null): number =>
  repeatState === RepeatState.Yearly ? maxYearlyEntityLength : maxEntityLength;

const WEEKS_UNTIL_REPETITION: Readonly<Partial<Record<RepeatState, number>>> = {
  [RepeatState.Weekly]: 1,
  [RepeatState.Monthly]: 4,
  [RepeatState.EveryTwoWeeks]: 2,
  [RepeatState.EveryThreeWeeks]: 3,
  [RepeatState.EverySixWeeks]: 6,
  [RepeatState.EveryTwoMonths]: 8,
  [RepeatState.EveryThreeMonths]: 12,
  [RepeatState.EverySixMonths]: 24,
  [RepeatState.Yearly]: 48,
};

/** Whether an item with so many days from start to end would run into its next repetition. */
export const isRepeatOverlap = (
  repeatState: RepeatState | null | undefined,
  length: number,
): boolean => {
  const weeks = WEEKS_UNTIL_REPETITION[repeatState ?? RepeatState.None];
  return weeks !== undefined && length >= weeks * 7;
};

type PhaseOption = { phase_id: number; start_date?: DateText | null };

const AFTER_ALL_DATES = '~';

/** The phase to preselect: of those that began by the day, the one that began last. */
export const getDefaultPhaseForDate = ({
  phases,
  start,
}: {
  phases: readonly PhaseOption[] | null | undefined;
  start: Date;
}): number => {
  if (!phases?.length) return 0;
  const day = formatToTavroDate(start);
  const startOf = (phase: PhaseOption) => phase.start_date || AFTER_ALL_DATES;
  const latestFirst = phases.toSorted((a, b) => stringCompare(startOf(a), startOf(b))).reverse();
  const begun = latestFirst.find((phase) => startOf(phase) <= day);
  if (begun?.phase_id) return begun.phase_id;
  // The option 0 is there for users who may schedule outside the phases.
  const mayUseNone = phases.some((phase) => phase.phase_id === 0);
  return mayUseNone ? 0 : (latestFirst[0]?.phase_id ?? 0);
};

/** False for a name that a calendar integration made. */
export const isTaskMetaUserCreated = (
  taskMeta?: Partial<Pick<TaskMeta, 'min_integration_status' | 'max_integration_status'>> | null,
): boolean =>
  !(Number(taskMeta?.min_integration_status) && Number(taskMeta?.max_integration_status));

/** An id for a record that the service doesn't know yet: up to 16 characters, mostly random. */
export const getTempId = (): string => `${Math.random()}${Date.now()}`.slice(2, 18);
