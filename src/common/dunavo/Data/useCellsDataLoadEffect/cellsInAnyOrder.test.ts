// @vitest-environment happy-dom
import { act } from 'react';
import { expect, test, vi } from 'vitest';
import { config } from '@/libs/config/config';
import { UPDATE_TASK } from '../../../actions/tasks/actionTypes';
import * as scheduleView from '../../../selectors/appInfo/scheduleView';
import { getFullTasksMap } from '../../../selectors/tasks/tasks';
import { createRandom } from '../../../store/testing/createRandom';
import { createScheduleChanges, DAYS, PEOPLE } from '../../testing/createScheduleChanges';
import { describeCells } from '../../testing/describeCells';
import {
  createScheduleStore,
  renderSchedule,
  type ScheduleStore,
} from '../../testing/renderSchedule';
import type { CellStore } from '../../types/engine';
import { toCellKey } from '../useCells/keys/cellKeys';

type Random = ReturnType<typeof createRandom>;

const { SEED } = process.env;
const seeds = SEED ? [Number(SEED)] : Array.from({ length: 50 }, (_seed, index) => index + 1);

/** A task is shown with other dates before they are saved, or taken back. */
const tryDates = (store: ScheduleStore, { _helpers }: CellStore, { below, pick }: Random) => {
  const task = pick(Object.values(getFullTasksMap(store.getState())));
  if (!task) return;
  const { task_id: id } = task;
  const original = { ...task };
  const entity = { ...task, start_date: pick(DAYS) ?? '', end_date: DAYS.at(-1) ?? '' };
  _helpers.loadChanges([{ type: 'task', id, entity, originalEntity: original }]);
  if (below(2) === 0) store.dispatch({ type: UPDATE_TASK, item: entity });
  else _helpers.loadChanges([{ type: 'task', id, entity: original, originalEntity: entity }]);
};

const run = (seed: number) => {
  const random = createRandom(seed);
  const { below, pick } = random;
  const store = createScheduleStore('Anton');
  const schedule = renderSchedule(store);
  const changes = createScheduleChanges(store, random);
  const { dates } = schedule.current;
  const rows = PEOPLE.flatMap((id) => [`person-${id}`, `logged_time-${id}`]);
  const weeks = [...new Set(DAYS.map((day) => dates.toDescriptor(day)[0]))];
  const keys = rows.flatMap((row) => weeks.map((week) => toCellKey(row, week)));

  for (let step = 0; step < 40; step += 1) {
    act(() => {
      for (let times = below(3); times >= 0; times -= 1) pick(changes)?.();
      if (below(4) === 0) tryDates(store, schedule.current.cellsWrapper.cells, random);
      // Some changes are still on their way to the cells when the next ones come.
      if (below(3) > 0) vi.runAllTimers();
    });
    schedule.current.cellsWrapper.cells._getCell(pick(keys) ?? toCellKey('top', 0));
  }
  act(() => vi.runAllTimers());
  const grown = describeCells(schedule.current.cellsWrapper.cells, keys);

  const fresh = renderSchedule(store);
  act(() => vi.runAllTimers());
  expect(fresh.current.cellsWrapper.cells._allLoaded).toBe(true);
  expect(grown).toEqual(describeCells(fresh.current.cellsWrapper.cells, keys));
  schedule.unmount();
  fresh.unmount();
};

test.each(seeds)(
  'whatever the order of edits, loads and pushes, the cells are those of a fresh start: seed %i',
  (seed) => {
    vi.useFakeTimers({ now: new Date('2024-03-13T09:00:00') });
    // The web app's view of logged time: the timer has nothing of colleagues.
    vi.spyOn(config, 'isNativeTimerApp', 'get').mockReturnValue(false);
    vi.spyOn(scheduleView, 'getIsLogTimeView').mockReturnValue(true);
    run(seed);
    vi.useRealTimers();
  },
);
