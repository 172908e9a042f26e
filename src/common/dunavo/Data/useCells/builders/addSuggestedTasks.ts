/*
 * Fills a log-time cell with offers: items that stand for scheduled work which has not been logged
 * yet. Each task is split into instances, parts and single days, and each day passes the checks
 * for an existing entry and for the lock period before it gets a task reference. The references
 * are added as items of the type loggedTime, marked with isTaskReference.
 */
import type { DatesManager } from '@/libs/dates/DatesManager';
import { TaskStatusEnum } from '@/libs/types/taskStatus';
import { getOrCreate } from '@/libs/utils/getOrCreate';
import { isSameId } from '../../../../lib/acl/ids';
import { entityLoggable } from '../../../../lib/rights/entities';
import type { LoggedTimeEntity, TaskEntity, TaskReference } from '../../../types/entities';
import type { HelperData } from '../../../types/helperData';
import { getEntityMeta } from '../cellStore/entityMeta';
import { getIdsInCell } from '../keys/getIdsInCell';
import { addDayHours } from './addDayHours';
import { addExtraWorkDay } from './addExtraWorkDay';
import type { LogTimeCellBuild } from './createLogTimeCellBuild';
import { getLogTimeItemHeight } from './getLogTimeItemHeight';
import { getTaskReference } from './getTaskReference';
import { isInLockPeriod } from './isInLockPeriod';
import { noteLength } from './noteLength';
import { placeParts } from './placeParts';

/** Whether an entry refers to the task's day, on whichever day the time was logged. */
export const hasLoggedTime = (
  { task_id }: Pick<TaskEntity, 'task_id'>,
  x: number,
  loggedTime: readonly LoggedTimeEntity[],
  dates: Pick<DatesManager, 'fromDescriptor'>,
  colIdx: number,
): boolean => {
  // The comparison uses the day that the entry refers to, not the one it is dated. Hours don't
  // matter either, so an entry with 0 hours also keeps the offer away.
  const date = dates.fromDescriptor(colIdx, x);
  return loggedTime.some(
    (entry) => entry.reference_date === date && isSameId(entry.task_id, task_id),
  );
};

/** What isn't known is no reason to leave a task out. */
const isArchived = (parent: { active?: unknown } | undefined) => parent && !parent.active;

const isForLogging = (
  { status, project_id, phase_id }: TaskEntity,
  { projects, phases }: HelperData,
): boolean =>
  Number(status) !== TaskStatusEnum.Tentative &&
  !isArchived(projects[project_id]) &&
  !isArchived(phases[phase_id]);

/** Offers each scheduled task for logging, on each of its work days that has no entry for it. */
export const addSuggestedTasks = (build: LogTimeCellBuild): void => {
  const { cell, cellKey, cells, fns, loggedTime, minItemHeightHours, opts, props } = build;
  const { bimaps, dates, lockPeriodDates, maps, rowMetas } = props;
  const { colIdx, rowId } = cell;
  const oneOffIds = bimaps.oneOff.getRev(cellKey);

  // The answer is the same for each day of a task, so it is worked out once for each pair of task
  // and person and kept for this build only.
  const rights = new Map<string, boolean>();
  const isLoggable = (reference: TaskReference) =>
    getOrCreate(rights, `${reference.task_id}-${reference.people_id}`, () =>
      entityLoggable(reference, cells._helperData),
    );

  const addReference = (entity: TaskReference, x: number, instance: number) => {
    cell.items.push({
      cellKey,
      rowId,
      key: `${cellKey}:task:${entity.task_id}:${x}:${instance}`,
      type: 'loggedTime',
      entity,
      entityId: entity.logged_time_id,
      isTaskReference: true,
      canEdit: isLoggable(entity),
      isPlaceholder: getEntityMeta(entity, 'isPlaceholder'),
      isInLockPeriod: false,
      isStart: true,
      isEnd: true,
      date: dates.fromDescriptor(colIdx, x),
      x,
      w: 1,
      h: getLogTimeItemHeight(entity.hours, minItemHeightHours),
    });
    // Offers count in dayHours but not in loggedHours, as nothing has been logged yet.
    addDayHours(cell, { x, w: 1 }, entity.hours);
    if (fns.isOneOffDay(oneOffIds, [], dates.fromDescriptor(colIdx, x))) addExtraWorkDay(build, x);
  };

  for (const id of getIdsInCell(bimaps.task, cellKey)) {
    const task = maps.task[id];
    if (!task || !isForLogging(task, cells._helperData)) continue;
    // This comes before the days are looked at, so a task is noted even if none of its days ends
    // up with an offer.
    noteLength(build, task, fns.shouldComputeTaskLength(cellKey, task, opts));
    for (const [instance, entity] of fns.getAllInstances(task).entries()) {
      for (const part of placeParts(build, entity)) {
        for (let x = part.x; x < part.x + part.w; x += 1) {
          if (hasLoggedTime(task, x, loggedTime, dates, colIdx)) {
            // Records which offer an entry has replaced, such as "42:2024-05-07". The check stands
            // before the one for locked days, so replaced offers on those are recorded too.
            build.replacedOffers?.add(`${task.task_id}:${dates.fromDescriptor(colIdx, x)}`);
            continue;
          }
          if (isInLockPeriod(x, lockPeriodDates, dates, colIdx)) continue;
          // The maps are passed along because an offer keeps its record from one build to the next
          // while its task stays the same.
          const reference = getTaskReference(
            entity,
            x,
            maps.taskReference,
            maps.loggedTime,
            bimaps.loggedTime,
            rowId,
            colIdx,
            dates,
            rowMetas,
            false,
            fns.getApplicableCellKeys,
          );
          addReference(reference, x, instance);
        }
      }
    }
  }
};
