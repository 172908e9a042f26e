import type { EntityByType, EntityId } from '@/common/dunavo/types/entities';
import { getLoggedTime } from '@/common/selectors/loggedTimes';
import { getFullTasksMap } from '@/common/selectors/tasks/tasks';
import { useAppSelectorStrict } from '@/common/store';
import { formatDecimalHoursAsClockTime, minutesToDecimalHours } from '@/libs/hours/decimalHours';

type Entity = EntityByType['loggedTime'];
type HoursOfTasks = Readonly<Record<EntityId, { hours?: number | null } | undefined>>;

const MS_PER_MINUTE = 60_000;

/** As the store has it, which tells of a stop, too: the day's items follow some frames later. */
export const useLatestEntry = (entity: Entity) =>
  useAppSelectorStrict((state) => getLoggedTime(state, entity.logged_time_id)) ?? entity;

/** The logged hours, or those tracked so far for a task that isn't logged yet; "HH:MM". */
export const getCurrentHours = (
  { isTaskReference, hours }: Pick<Entity, 'isTaskReference' | 'hours'>,
  trackedMs: number,
): string =>
  formatDecimalHoursAsClockTime(
    isTaskReference ? minutesToDecimalHours(trackedMs / MS_PER_MINUTE) : (hours ?? 0),
  );

/** The hours that were planned for the day; none for a task that was started on another day. */
export const getSuggestedHours = (
  { task_id, reference_date }: Pick<Entity, 'task_id' | 'reference_date'>,
  tasks: HoursOfTasks | null | undefined,
): number | undefined =>
  task_id && reference_date ? (tasks?.[task_id]?.hours ?? undefined) : undefined;

/** The same from the store, so that whoever draws it isn't drawn anew for other tasks. */
export const useSuggestedHours = (entity: Parameters<typeof getSuggestedHours>[0]) =>
  useAppSelectorStrict((state) => getSuggestedHours(entity, getFullTasksMap(state)));
