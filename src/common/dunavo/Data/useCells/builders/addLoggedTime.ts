import { isTimerOf } from '../../../../selectors/timer';
import type { LoggedTimeEntity } from '../../../types/entities';
import { getEntityMeta } from '../cellStore/entityMeta';
import { addDayHours } from './addDayHours';
import { addExtraWorkDay } from './addExtraWorkDay';
import type { CellBuild } from './createCellBuild';
import { getLogTimeItemHeight } from './getLogTimeItemHeight';
import { isInLockPeriod } from './isInLockPeriod';

/** The entries dated in this week; those without hours only while their timer runs. */
export const addLoggedTime = (build: CellBuild, loggedTime: readonly LoggedTimeEntity[]): void => {
  const { cell, cellKey, cells, firstCellDay, lastCellDay, fns, props } = build;
  const { timersList, user } = cells._helperData;
  const { colIdx, rowId, loggedHours = [] } = cell;

  const runningIds = new Set(
    timersList
      .filter((timer) => timer.active && isTimerOf(user?.account_id, timer))
      .map(({ external_meta }) => external_meta?.id),
  );

  for (const entity of loggedTime) {
    const { logged_time_id: id, hours } = entity;
    const { x, w } = fns.getHorizontalDimensions(entity, firstCellDay, lastCellDay);
    const day = props.dates.fromDescriptor(colIdx, x);
    entity.isInLockPeriod = isInLockPeriod(x, props.lockPeriodDates, props.dates, colIdx);
    const hasActiveTimer = runningIds.has(id);
    if (w <= 0 || (hours === 0 && !hasActiveTimer)) continue;

    cell.items.push({
      cellKey,
      rowId,
      key: `${cellKey}:hours:${id}`,
      type: 'loggedTime',
      entity,
      entityId: id,
      isTimer: true,
      hasActiveTimer,
      isPlaceholder: getEntityMeta(entity, 'isPlaceholder'),
      isInLockPeriod: entity.isInLockPeriod,
      isStart: true,
      isEnd: true,
      date: day,
      x,
      w,
      h: getLogTimeItemHeight(hours, props),
    });
    addDayHours(cell, { x, w }, hours);
    loggedHours[x] = (loggedHours[x] ?? 0) + hours;
    if (!fns.isLoggedTimeWorkDay(rowId, day)) addExtraWorkDay(build, x);
  }
};
