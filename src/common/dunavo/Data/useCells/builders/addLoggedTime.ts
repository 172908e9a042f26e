/*
 * Turns the logged entries of a build into items of its cell and adds their hours to the cell's
 * totals by day. Entries are skipped when they lie outside the week, are already placed or count
 * as removed.
 */
import { isTimerOf } from '../../../../selectors/timer';
import { getEntityMeta } from '../cellStore/entityMeta';
import { addDayHours } from './addDayHours';
import { addExtraWorkDay } from './addExtraWorkDay';
import type { LogTimeCellBuild } from './createLogTimeCellBuild';
import { getLogTimeItemHeight } from './getLogTimeItemHeight';
import { isInLockPeriod } from './isInLockPeriod';
import { isRemovedEntry } from './isRemovedEntry';

/** The entries dated in this week, without those that were removed. */
export const addLoggedTime = (build: LogTimeCellBuild): void => {
  const { cell, cellKey, cells, firstCellDay, lastCellDay, fns, props } = build;
  const { colIdx, rowId, loggedHours = [] } = cell;

  const accountId = cells._helperData.user?.account_id;
  // Only running timers of the current user count, so someone else's timer doesn't keep a removed
  // entry in view.
  const runningIds = new Set(
    build.timersList
      .filter((timer) => timer.active && isTimerOf(accountId, timer))
      .map(({ external_meta }) => external_meta?.id),
  );

  const placed = new Set<string>();
  for (const entity of build.loggedTime) {
    const { logged_time_id: id, task_id, people_id, hours } = entity;
    const { x, w } = fns.getHorizontalDimensions(entity, firstCellDay, lastCellDay);
    // Entry a of person 7 on day 2 gives "a-2-7", and a second one with that text is skipped.
    // Without an id of its own, an entry goes by its task.
    const place = `${id || task_id || ''}-${x}-${people_id}`;
    if (w <= 0 || placed.has(place)) continue;
    const day = props.dates.fromDescriptor(colIdx, x);
    entity.isInLockPeriod = isInLockPeriod(x, props.lockPeriodDates, props.dates, colIdx);
    if (hours === 0 && !runningIds.has(id) && isRemovedEntry(build, entity)) continue;

    placed.add(place);
    cell.items.push({
      cellKey,
      rowId,
      key: `${cellKey}:hours:${id}`,
      type: 'loggedTime',
      entity,
      entityId: id,
      isTimer: true,
      hasActiveTimer: runningIds.has(id),
      isPlaceholder: getEntityMeta(entity, 'isPlaceholder'),
      isInLockPeriod: entity.isInLockPeriod,
      isStart: true,
      isEnd: true,
      date: day,
      x,
      w,
      h: getLogTimeItemHeight(hours, build.minItemHeightHours),
    });
    addDayHours(cell, { x, w }, hours);
    // Holds logged hours only, while dayHours also takes in offers and time off.
    loggedHours[x] = (loggedHours[x] ?? 0) + hours;
    if (!fns.isLoggedTimeWorkDay(cells, rowId, day)) addExtraWorkDay(build, x);
  }
};
