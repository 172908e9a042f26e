/*
 * Measures the engine that computes the schedule's cells, with the company's records spread over
 * half a year. While the module loads, one shared engine takes in all records and then the helper
 * data; the speeds change tasks in it and read cells back. Two speeds create an engine of their
 * own instead, as they need one that has read nothing yet. The cells are compared by identity,
 * which shows what a change has rebuilt.
 */
import { RowMetas } from '@/common/dunavo/Data/rowMetas/RowMetas';
import { updateRowMetas } from '@/common/dunavo/Data/rowMetas/updateRowMetas';
import {
  type CellsEngine,
  createCellsEngine,
} from '@/common/dunavo/Data/useCells/createCellsEngine';
import type { HelperData } from '@/common/dunavo/types/helperData';
import type { DataMap } from '@/common/dunavo/types/load';
import { changeRecords, type RecordMap } from '@/common/lib/records/recordMap';
import { datesCreator } from '@/libs/dates/datesCreator';
import type { Task } from '@/libs/types/task';
import { company, OWNER, pick } from './largeStore';
import type { Speed } from './speed';

const FIRST_DAY = '2024-01-01';
const PERSON = 7;
const BUSY_PERSON = 8;
const dates = datesCreator();
/**
 * The first part of a descriptor is the week's number, which the cell keys below are made of.
 */
const [FIRST_WEEK] = dates.toDescriptor(FIRST_DAY);

const people = { ...company.people };
const rowMetas = new RowMetas();
const user = { work_days_hours: [0, 8, 8, 8, 8, 8, 0] };
const view = { mondayStart: false, leftHiddenDays: 0, rightHiddenDays: 0 };
updateRowMetas(rowMetas, people, { ...view, user });

/** Half a year of the company's days, each record on another one. */
const spread = <Item extends object>(records: Record<string, Item>): RecordMap<Item> => {
  const entries = Object.entries(records).map(([id, record], index) => {
    // 13 and 180 have no common factor, so 180 records in a row start on 180 different days.
    // Record 14 starts on day 182 % 180 = 2.
    const start_date = dates.addDays(FIRST_DAY, (index * 13) % 180);
    // A record lasts one to five days, so some reach into the next week.
    const end_date = dates.addDays(start_date, index % 5);
    return [id, { ...record, start_date, end_date, date: start_date }] as const;
  });
  return changeRecords<Item>({}, new Map(entries));
};

/** A hundred tasks of one week. */
const busyWeek = Array.from({ length: 100 }, (_task, index): Task => {
  // Twenty tasks fall on each of the first five days, all for one person.
  const start_date = dates.addDays(FIRST_DAY, index % 5);
  // The ids end at 900,099, far below those of the company's tasks, so the busy week adds tasks
  // and replaces none.
  const task_id = String(900_000 + index);
  const people_ids = [BUSY_PERSON];
  return {
    ...pick(Object.values(company.tasks), index),
    task_id,
    people_ids,
    start_date,
    end_date: start_date,
  };
});

/**
 * Holds the latest version of all tasks. `changeTask` replaces it, so an engine that is created
 * later takes in the changed tasks too.
 */
let tasks: RecordMap<Task> = changeRecords(
  spread(company.tasks),
  new Map(busyWeek.map((task) => [task.task_id, task])),
);

/**
 * Every engine gets the same `rowMetas`, which therefore have to be filled before the first one is
 * created.
 */
const createEngine = () =>
  createCellsEngine({
    ...view,
    dates,
    rowMetas,
    numVisibleWeeks: 1,
    hourHeight: 64,
    singleUserView: true,
    suvSingleDay: FIRST_DAY,
    logTimeView: true,
    logMyTimeView: true,
    timeIncrementUnit: null,
    hasTimeTracking: true,
  });

const load = ({ dispatch }: CellsEngine, dataMap: DataMap) =>
  dispatch({
    type: 'LOAD_BULK_DATA',
    dataMap,
    lazyProcessing: true,
    ignoreMissing: { loggedTime: true },
  });

const wholeCompany = { timeoff: spread(company.timeoffs), loggedTime: spread(company.loggedTimes) };
const engine = createEngine();
load(engine, { task: tasks, ...wholeCompany });
/**
 * Asks for the state on each call, since a dispatch may put another `cells` object in its place.
 */
const getCells = () => engine.getState().cells;

/** The rows of a few people, each over some weeks. */
const shownKeys = Array.from({ length: 20 }, (_person, index) => PERSON + index).flatMap((id) =>
  Array.from({ length: 10 }, (_week, week) => `logged_time-${id}:${FIRST_WEEK + week}` as const),
);
/**
 * Reads 200 cells: the people 7 to 26, each over ten weeks. The busy person is one of them.
 */
const readShown = () => shownKeys.map((key) => getCells()._getCell(key));

const countRebuilt = (change: () => void) => {
  // This read also makes sure that the cells have been asked for before the change, so that only
  // what the change does is counted.
  const before = readShown();
  change();
  // A cell counts as rebuilt as soon as it is another object, even if its content is the same.
  return readShown().filter((cell, index) => cell !== before[index]).length;
};

const changeTask = (task: Task) => {
  // The map has to be replaced before the load, which sends all tasks and not just the changed
  // one.
  tasks = changeRecords(tasks, new Map([[task.task_id, task]]));
  load(engine, { task: tasks });
};
/**
 * Starts from the task as first made. Within one speed the same task returns after 100 rounds with
 * other hours: the first one gets 1 hour in round 0 and 100 % 8 + 1 = 5 in round 100.
 */
const withOtherHours = (task: Task, round: number) => ({ ...task, hours: (round % 8) + 1 });

/**
 * Keeps the helper data that the engine already has and replaces the user alone.
 */
const helperData: HelperData = {
  ...getCells()._helperData,
  user: OWNER as unknown as HelperData['user'],
};
engine.dispatch({ type: 'LOAD_HELPER_DATA', data: helperData });

export const schedule: Speed[] = [
  {
    what: "building a person's week with 100 tasks",
    atMost: 5,
    act: () => {
      const key = `logged_time-${BUSY_PERSON}:${FIRST_WEEK}` as const;
      // The chunk names this one cell, so no other week is asked for in the measured time.
      engine.dispatch({ type: 'PROCESS_CHUNK', cellKeys: [key] });
      return getCells()._getCell(key);
    },
  },
  {
    what: 'a changed task, then the cell that shows it',
    atMost: 5,
    act: (round) => {
      changeTask(withOtherHours(pick(busyWeek, round), round));
      return getCells()._getCell(`logged_time-${BUSY_PERSON}:${FIRST_WEEK}`);
    },
  },
  {
    what: 'cells that a change of one task in one week rebuilds, of 200 in sight',
    atMost: 1,
    isFigure: true,
    act: (round) => countRebuilt(() => changeTask(withOtherHours(pick(busyWeek, round), round))),
  },
  {
    what: 'cells that another timer list rebuilds',
    atMost: 0,
    isFigure: true,
    act: () =>
      countRebuilt(() => {
        // The list is empty each time but always a new array, so a comparison by identity sees a
        // change.
        const data = { ...getCells()._helperData, timersList: [] };
        engine.dispatch({ type: 'LOAD_HELPER_DATA', data });
      }),
  },
  {
    what: "cells that are kept for the whole company, once one person's week was read",
    atMost: 1,
    isFigure: true,
    act: () => {
      // In the shared engine, the cells that other speeds have read would be counted as well.
      const other = createEngine();
      load(other, { task: tasks });
      other.getState().cells._getCell(`logged_time-${PERSON}:${FIRST_WEEK}`);
      const { cells } = other.getState();
      // Counts only the keys for which the lookup with `false` finds a cell; a key alone is not
      // enough.
      return [...cells._getCellKeys()].filter((key) => cells._getCell(key, false)).length;
    },
  },
  {
    what: "taking in the company's half year of tasks, time off and logged time",
    atMost: 500,
    // The creation of the engine is part of the time, but the spreading of the records over the
    // days is not.
    act: () => load(createEngine(), { task: tasks, ...wholeCompany }),
  },
];
