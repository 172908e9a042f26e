import { isDeepStrictEqual } from 'node:util';
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { getAllChangedFields } from '@/common/lib/getAllChangedFields';
import { createRandom } from '@/common/store/testing/createRandom';
import { RepeatState } from '@/libs/types/repeatState';
import { createCalendar } from '../../service/company/calendar';
import { createIsWorkDay, getPersonDays, getStarts, type Row, type Rows } from './personDays';
import { DAY_WIDTH, HOUR_HEIGHT, type Point, press, readAll, stopGliding } from './teamHands';

/** Where items can be dropped, beside the heads of the rows. */
const GRID = { left: 660, right: 1210, top: 215, bottom: 700 };
/** Milliseconds. */
const LATE_BY = 700;
const ANSWERS = /^(OK|Only this one|This and all later|Only for this person|For everyone)$/;
export const VIEWS = ['People', 'Project plan', 'Logged time'] as const;
/** In any of the views. */
const PEOPLE_IN_SIGHT = [21, 2, 22, 23, 24, 6, 30];
/** After so many steps the grid is compared with one that is opened afresh. */
const STEPS_IN_GRID = 4;

/** By how items name them: in the company, their id, and in addresses. */
const KINDS = {
  task: ['tasks', 'task_id', 'tasks'],
  timeoff: ['timeoffs', 'timeoff_id', 'timeoffs'],
  phase: ['phases', 'phase_id', 'phases'],
  milestone: ['milestones', 'milestone_id', 'milestones'],
  hours: ['loggedTimes', 'logged_time_id', 'logged-time'],
} as const;

/** What the service itself notes on records. */
const NOTED_FIELDS = new Set(['modified', 'modified_by', 'phase_team']);

type Item = Point & { key: string; kind: keyof typeof KINDS; id: string } & Record<
    'width' | 'height',
    number
  >;

/** Those that begin in sight. */
const findItems = async (page: Page): Promise<Item[]> => {
  const items = await page.evaluate(({ left, right, top, bottom }) => {
    const all = document.querySelectorAll<HTMLElement>('.MainCell-Wrapper .ItemWrapper');
    return [...all].flatMap((item) => {
      const { x, y, width, height } = item.getBoundingClientRect();
      const [, , kind = '', id = ''] = item.dataset.tavroid?.split(':') ?? [];
      const isInSight = x >= left - 5 && x + 15 < right && y >= top - 15 && y + 10 < bottom;
      return isInSight ? [{ key: item.dataset.tavroid ?? '', kind, id, x, y, width, height }] : [];
    });
  }, GRID);
  return items.filter((item): item is Item => item.kind in KINDS);
};

/** Notes on the page on which item, row and day, counted from the first week, the button moves. */
const watchPresses = (page: Page) =>
  page.evaluate((dayWidth) => {
    const places: Record<string, object> = {};
    const note = ({ type, target, clientX: x, clientY: y, isTrusted }: MouseEvent) => {
      // The grid hands a press on to what scrolls it.
      if (!isTrusted) return;
      const item = (target as Element).closest<HTMLElement>('[data-tavroid]');
      const cell = [...document.querySelectorAll<HTMLElement>('.MainCell-Wrapper')].find((each) => {
        const box = each.parentElement?.getBoundingClientRect();
        const { left, right } = each.getBoundingClientRect();
        return box && left <= x && x < right && box.top <= y && y < box.bottom;
      });
      const [rowThere = '', week] = cell?.dataset.tavroid?.split(':') ?? [];
      // While a drag changes their heights, two rows may have the place; below the window nothing is hit.
      const [row = rowThere] = item?.dataset.tavroid?.split(':') ?? [];
      const { left = 0 } = cell?.getBoundingClientRect() ?? {};
      const day = Number(week) * 7 + Math.floor((x - left) / dayWidth);
      places[type] = { key: item?.dataset.tavroid, row, day };
    };
    for (const type of ['mousedown', 'mouseup'] as const) window.addEventListener(type, note, true);
    Object.assign(globalThis, { places });
  }, DAY_WIDTH);

const readPresses = (page: Page) =>
  page.evaluate(() => {
    const { mousedown: start, mouseup: end } = Reflect.get(globalThis, 'places');
    return { start, end, days: end.day - start.day };
  });

const readRow = (page: Page, { kind, id }: Item): Promise<Row | undefined> =>
  page.evaluate(
    ([list, idField, wanted]) => {
      const rows: object[] = team.service.company[list];
      const row = rows.find((each) => String(Reflect.get(each, idField)) === wanted);
      return row && JSON.parse(JSON.stringify(row));
    },
    [KINDS[kind][0], KINDS[kind][1], id] as const,
  );

const addDays = (day: string, days: number) =>
  new Date(Date.parse(day) + days * 86_400_000).toISOString().slice(0, 10);

/** Of a day as the grid counts them, from this Monday on. */
const toDate = (day: number) => addDays('2009-12-28', day);

const getSpan = ({ date = '', start_date = date, end_date }: Row): [string, string] => [
  start_date,
  end_date || start_date,
];

/** Books a day off or two for each of those in sight, some of them weekly, and work at the weekend. */
const bookDaysOff = (page: Page, below: (limit: number) => number) => {
  const { monday, friday, saturday } = createCalendar(new Date().toISOString().slice(0, 10));
  const daysOff = PEOPLE_IN_SIGHT.map((id, index) => {
    const start_date = addDays(monday(0), below(5));
    const weekly = { end_date: start_date, repeat_state: RepeatState.Weekly };
    const span =
      index % 4 === 0
        ? { ...weekly, repeat_end: addDays(start_date, 21) }
        : { end_date: addDays(start_date, below(2)) };
    return { timeoff_type_id: 1, people_ids: [id], full_day: 1, start_date, ...span };
  });
  return page.evaluate(
    ([bodies, lastDay, end_date]) => {
      const { changeAs, company } = team.service;
      const colleague = company.accounts.find(({ name }) => name.startsWith('Anton'));
      if (!colleague) return;
      for (const body of bodies) changeAs(colleague, 'POST', 'timeoffs', body);
      for (const task of company.tasks.filter((each) => each.end_date === lastDay))
        changeAs(colleague, 'PUT', `tasks/${task.task_id}`, { ...task, end_date });
    },
    [daysOff, friday(0), saturday(0)] as const,
  );
};

/** The number says which of the answers. */
const answerQuestions = async (page: Page, choice: number) => {
  const button = page.getByRole('button', { name: ANSWERS });
  const count = await button.count();
  if (count > 0) await button.nth(choice % count).click();
};

const isAsking = (page: Page) =>
  page.evaluate(() => team.service.calls('/svc/').some(({ status }) => status === undefined));

/** Answers what is asked, until the service and the store have come to rest with the same. */
const settle = async (page: Page, choice: number) => {
  const readDifferences = async () => {
    await answerQuestions(page, choice);
    const before = await readAll(page);
    await page.waitForTimeout(150);
    if (await isAsking(page)) return 'still asking';
    const { store, service, screen } = await readAll(page);
    if (!isDeepStrictEqual(before, { store, service, screen })) return 'still moving';
    return Object.keys(store)
      .filter((id) => !isDeepStrictEqual(store[id], service[id]))
      .map((id) => ({ id, store: store[id], service: service[id] }));
  };
  await expect.poll(readDifferences).toEqual([]);
};

/** All records of the company, but for logged time without hours, which has given way. */
const readRows = (page: Page): Promise<Rows> =>
  page.evaluate((kinds) => {
    const rows = kinds.flatMap(([list, idField]) =>
      team.service.company[list].map((row) => [`${idField} ${Reflect.get(row, idField)}`, row]),
    );
    const isLeft = ([, row]: (typeof rows)[number]) =>
      !Reflect.has(Object(row), 'logged_time_id') || Number(Reflect.get(Object(row), 'hours')) > 0;
    return JSON.parse(JSON.stringify(Object.fromEntries(rows.filter(isLeft))));
  }, Object.values(KINDS));

/** How often somebody works on any task, repetitions included. */
const countOccurrences = (rows: Rows): number =>
  Object.values(rows)
    .filter(({ task_id, logged_time_id }) => task_id && !logged_time_id)
    .flatMap(getStarts).length;

const readCalendar = (page: Page) =>
  page.evaluate(() => {
    const { people, holidays } = team.service.company;
    return { people, holidays };
  });

const sortPeople = (row: Row): Row => ({ ...row, people_ids: row.people_ids?.toSorted() });

type Step = Record<'isAlone' | 'isRefused' | 'isSplit', boolean> & {
  isWorkDay: (personDay: string) => boolean;
};

/** The time off itself, and what has been cut from it. */
const getPieces = (before: Rows, after: Rows, own: string): Row[] =>
  Object.entries(after)
    .filter(([key, { timeoff_id }]) => key === own || (timeoff_id && !before[key]))
    .map(([, row]) => row);

/** What has changed besides the item, what follows it, and the order where it has come to lie. */
const findSideEffects = (
  before: Rows,
  after: Rows,
  item: Item,
  { isAlone, isRefused, isSplit, isWorkDay }: Step,
): string[] => {
  const { kind, id } = item;
  const own = `${KINDS[kind][1]} ${id}`;
  const from = before[own];
  const isTimeoff = kind === 'timeoff';
  const to = after[own] ?? (isTimeoff ? from : undefined);
  // Work follows its phase, but only where that is saved.
  if (!from || !to || (kind === 'phase' && !isRefused)) return [];
  const hasStayed = isAlone && !isRefused;
  const follows = ({ root_task_id }: Row) =>
    Boolean(root_task_id) && root_task_id === from.root_task_id;
  const [first, last] = getSpan(to);
  const isBeside = (row: Row) => {
    const [start, end] = getSpan(row);
    const isSeries = Boolean(row.repeat_state || from.repeat_state);
    return !hasStayed || isSeries || (start <= last && end >= first);
  };
  const isOffered = kind === 'task' && item.key.startsWith('logged_time-');
  const pieces = isTimeoff && !isRefused ? getPieces(before, after, own) : [];
  const daysOff = new Set(pieces.flatMap(getPersonDays));
  const formerDaysOff = new Set(getPersonDays(from));
  /** To the time off, which takes only what it covers, and nothing that lay under it before. */
  const hasGivenWay = (was: Row, is?: Row) => {
    const left = new Set(is && getPersonDays(is));
    const lost = getPersonDays(was).filter((day) => !left.has(day));
    return (
      lost.every((day) => daysOff.has(day) || (is && !isWorkDay(day))) &&
      (!isAlone || lost.some((day) => daysOff.has(day) && !formerDaysOff.has(day)))
    );
  };
  return Object.keys({ ...before, ...after }).flatMap((key) => {
    const [was, is] = [before[key], after[key]];
    const isKept = isRefused && isAlone;
    if ((key === own && !isKept) || (was && follows(was))) return [];
    // A series is cut for one of its occurrences, and a task that is offered for logging is logged.
    const isLogged = isOffered && key.startsWith('logged_time_id');
    if (!was) return from.repeat_state || isLogged || isSplit ? [] : [`${key} is new`];
    if (!is) return pieces.length > 0 && hasGivenWay(was) ? [] : [`${key} is gone`];
    // Whatever is saved gets an order, if only an empty one.
    const fields = getAllChangedFields(sortPeople(is), { priority_info: {}, ...sortPeople(was) })
      .filter((field) => !NOTED_FIELDS.has(field))
      // Of a task that is gone, its logged time is left.
      .filter((field) => field !== 'task_id' || after[`task_id ${was.task_id}`])
      .filter((field) => field !== 'people_ids' || !key.startsWith('phase_id'))
      .filter(
        (field) => !/^(start|end)_date$/.test(field) || !pieces.length || !hasGivenWay(was, is),
      );
    const isOrder = /^priority(_info)?$/.test(fields.join()) && isBeside(is);
    return fields.length === 0 || isOrder ? [] : [`${key}: ${fields}`];
  });
};

/** What a time off that was moved, stretched or split has lost of its own. */
const findLostDaysOff = (
  before: Rows,
  after: Rows,
  { id }: Item,
  { isSplit, isWorkDay }: Pick<Step, 'isSplit' | 'isWorkDay'>,
): string[] => {
  const own = `timeoff_id ${id}`;
  const from = before[own] ?? {};
  const pieces = getPieces(before, after, own);
  if (isSplit) {
    const kept = new Set(pieces.flatMap(getPersonDays));
    return getPersonDays(from).filter((day) => !kept.has(day) && isWorkDay(day));
  }
  const [count, countNow] = [getStarts(from).length, pieces.flatMap(getStarts).length];
  return count === countNow ? [] : [`${own} was there ${count} times, now ${countNow}`];
};

const findReversed = (rows: Rows): string[] =>
  Object.keys(rows).filter((key) => {
    const { start_date = '', end_date } = rows[key] ?? {};
    return end_date && end_date < start_date;
  });

/** Projects of whose budget something else is used than the page says. */
const findWrongBudgets = (page: Page) =>
  page.evaluate(async () => {
    const report = await fetch('/svc/reports/projects/budget');
    const usages: { project_id: number; budget_used: number; budget_logged: number }[] =
      await report.json();
    const { budgets, projects } = team.store.getState();
    return usages
      .filter(({ project_id }) => projects.projects[project_id]?.budget_type)
      .map(({ project_id, budget_used, budget_logged }) => {
        const shown = budgets.projects[project_id];
        const amounts = [shown?.budget_used ?? 0, shown?.budget_logged ?? 0];
        return { project_id, shown: amounts, used: [budget_used, budget_logged] };
      })
      .filter(({ shown, used }) => String(shown) !== String(used));
  });

/** How each item lies in its cell. */
const readGrid = (page: Page): Promise<Record<string, string>> =>
  page.evaluate(() =>
    Object.fromEntries(
      [...document.querySelectorAll<HTMLElement>('.MainCell-Wrapper .ItemWrapper[data-tavroid]')]
        .map((item): [string, string] => {
          const { left, top, width, height } = item.style;
          return [item.dataset.tavroid ?? '', [left, top, width, height].join(' ')];
        })
        .sort(),
    ),
  );

const open = async (page: Page, view: string) => {
  for (const name of ['nothing', 'teamSchedule']) {
    await page.evaluate((hash) => {
      location.hash = hash;
    }, name);
    await page.waitForTimeout(100);
  }
  await page.locator('main:not(:has([aria-busy="true"]))').waitFor();
  await page.getByRole('button', { name: view }).click();
  const rows = page.getByTestId('schedule').locator('[aria-expanded]');
  if (view === 'Project plan') await rows.first().click();
  await page.locator('.MainCell-Wrapper .ItemWrapper').first().waitFor();
};

/** The page asks again for the budgets of the user's own edits alone. */
const expectFreshGrid = async (page: Page, view: string, othersProjects: ReadonlySet<unknown>) => {
  const findOwnBudgets = async () =>
    (await findWrongBudgets(page)).filter(({ project_id }) => !othersProjects.has(project_id));
  await expect.poll(findOwnBudgets).toEqual([]);
  const shown = await readGrid(page);
  // What the old page still asks for would find nobody to answer.
  await page.waitForTimeout(LATE_BY + 100);
  await open(page, view);
  const compare = async () => {
    const fresh = await readGrid(page);
    // Each shows some weeks beyond its edges.
    const toCell = (id: string) => id.split(':').slice(0, 2).join(':');
    const [shownCells, freshCells] = [shown, fresh].map(
      (grid) => new Set(Object.keys(grid).map(toCell)),
    );
    return [...new Set([...Object.keys(shown), ...Object.keys(fresh)])]
      .filter((id) => shownCells?.has(toCell(id)) && freshCells?.has(toCell(id)))
      .filter((id) => shown[id] !== fresh[id])
      .map((id) => `${id}: ${shown[id]}, afresh ${fresh[id]}`);
  };
  await expect.poll(compare).toEqual([]);
  await expect.poll(() => findWrongBudgets(page)).toEqual([]);
};

/** Moves, pulls, splits and deletes items at random, among colleagues and over a bad network. */
export const planInAHurry = async (
  page: Page,
  view: (typeof VIEWS)[number],
  seed: number,
  steps: number,
) => {
  const { below, pick } = createRandom(seed);
  const { mouse, keyboard } = page;
  const log: string[] = [];
  const othersProjects = new Set<number | undefined>();
  let lastId: string | undefined;
  /** What is selected moves along, also later on. */
  let hasSelected = false;
  await stopGliding(page);
  await watchPresses(page);
  await page.evaluate(() => {
    // Refusals are logged, too.
    console.error = () => undefined;
  });

  const changeByColleague = async (item: Item) => {
    const row = await readRow(page, item);
    if (!row) return;
    const days = below(2) === 0 ? 7 : -7;
    const { date, start_date, end_date, people_ids } = row;
    const moved = {
      // Loads find an entry by its own day, not by that of the task that it hides.
      ...(date && { date: addDays(date, days), reference_date: addDays(date, days) }),
      ...(start_date && { start_date: addDays(start_date, days) }),
      ...(end_date && { end_date: addDays(end_date, days) }),
    };
    const isOne = people_ids?.length === 1 && item.kind === 'task';
    const other = isOne ? { people_ids: [21 + below(6)] } : moved;
    const change = pick([{ hours: 1 + below(7) }, { notes: `${below(100)}` }, moved, other]);
    log.push(`colleague ${item.key} ${JSON.stringify(change)}`);
    othersProjects.add(row.project_id);
    await page.evaluate(
      ([path, body]) => {
        const colleague = team.service.company.accounts.find(({ name }) =>
          name.startsWith('Anton'),
        );
        if (colleague) void team.service.changeAs(colleague, 'PUT', path, body);
      },
      [`${KINDS[item.kind][2]}/${item.id}`, { ...row, ...change }] as const,
    );
  };

  const spoil = async () => {
    const mishaps = ['refused', 'refused late', 'late', 'slow', 'well', 'well', 'well'];
    const how = pick(mishaps) ?? 'well';
    log.push(how);
    await page.evaluate(
      ([mishap, lateBy]) => {
        const { service } = team;
        service.recover();
        const body = [{ field: 'start_date', message: 'Not today' }];
        if (mishap.startsWith('refused')) {
          for (const method of ['PUT', 'POST']) {
            service.fail({ path: '/v3/', method, status: 422, body });
          }
        }
        if (mishap.endsWith('late')) service.delay({ path: '/v3/', milliseconds: lateBy });
        if (mishap === 'slow') service.delay({ path: '/v3/', milliseconds: 300 });
      },
      [how, LATE_BY] as const,
    );
    return how.startsWith('refused');
  };

  const dragTo = async (from: Point, to: Point, item: Item, rest = 0) => {
    await mouse.move(from.x, from.y);
    await mouse.down();
    // Now and then it goes back.
    for (const part of below(8) === 0 ? [0.4, 1, 0.4, 0] : [0.1, 0.4, 0.7, 1]) {
      await mouse.move(from.x + (to.x - from.x) * part, from.y + (to.y - from.y) * part);
      if (below(6) === 0) await changeByColleague(item);
    }
    await page.waitForTimeout(rest);
    await mouse.up();
  };

  const click = async (mode: string, { x, y, width }: Item) => {
    await keyboard.press(mode);
    const point = { x: x + Math.min(width - 10, 1.5 * DAY_WIDTH), y: y + 6 };
    await press(page, point);
    const isDouble = below(3) === 0;
    if (isDouble) await press(page, point, 2);
    await page.waitForTimeout(50);
    await answerQuestions(page, log.length);
    await keyboard.press('a');
    return isDouble;
  };

  const pickTarget = (items: readonly Item[]): Point & { rest: number } => {
    const { left, right, top, bottom } = GRID;
    // Above all where the order of series changes.
    const series = items.filter(({ key, id }) =>
      items.some((other) => other.id === id && other.key !== key),
    );
    const beside = below(2) === 0 ? pick(series) : undefined;
    if (beside) return { x: beside.x + 12, y: beside.y + below(beside.height), rest: 0 };
    const to = { x: left + below(right - left), y: top + below(bottom - top), rest: 0 };
    const rest = 300 + below(600);
    return (
      [
        { ...to, x: right - 5, rest },
        { ...to, x: left - 5, rest },
        { ...to, y: bottom + 10, rest },
      ][below(12)] ?? to
    );
  };

  const takeStep = async (step: number) => {
    const items = await findItems(page);
    const daysOff = below(2) === 0 ? items.filter(({ kind }) => kind === 'timeoff') : [];
    const item =
      items.find(({ id }) => id === lastId && below(2) === 0) ?? pick(daysOff) ?? pick(items);
    if (!item) return;
    lastId = item.id;
    const isSeries = Boolean((await readRow(page, item))?.repeat_state);
    // The others begin while earlier edits are on their way.
    const isWatched = (isSeries || below(4) > 0) && !hasSelected;
    if (isWatched) await settle(page, step);
    const rows = isWatched ? await readRows(page) : {};
    const numLogged = log.length;
    const isRefused = await spoil();
    const before = await readRow(page, item);
    const { x, y, width, height, kind } = item;
    const what = pick(['drag', 'drag', 'drag', 'right', 'bottom', 's', 'd'] as const);
    log.push(`${what} ${item.key} ${JSON.stringify(before)}`);
    const pull = (from: Point, right: number, down: number) =>
      dragTo(from, { x: from.x + right, y: from.y + down }, item);
    const isAlone = () => !log.slice(numLogged).some((line) => line.startsWith('colleague'));
    const expectNoSideEffects = async () => {
      const { start } = await readPresses(page);
      // Something else may lie over the item's edge.
      if (!isWatched || start.key !== item.key) return;
      await settle(page, step);
      const rowsNow = await readRows(page);
      const isWorkDay = createIsWorkDay(await readCalendar(page), rowsNow);
      const how = {
        isAlone: isAlone(),
        isRefused: isRefused && what !== 'd',
        isSplit: what === 's',
        isWorkDay,
      };
      expect(findSideEffects(rows, rowsNow, item, how), 'side effects').toEqual([]);
      expect(findReversed(rowsNow), 'end before they start').toEqual([]);
      if (!how.isAlone || isRefused || what === 'd') return;
      if (kind === 'task' && what !== 's') {
        expect(countOccurrences(rowsNow), 'occurrences').toBe(countOccurrences(rows));
      }
      if (kind === 'timeoff') expect(findLostDaysOff(rows, rowsNow, item, how)).toEqual([]);
    };
    await answerQuestions(page, step);
    // Else a question may have kept the grid at deleting or splitting.
    await keyboard.press('a');
    const amount = below(5) - 2;
    if (what === 'right') await pull({ x: x + width, y: y + 6 }, DAY_WIDTH * amount, 0);
    if (what === 'bottom') await pull({ x: x + 40, y: y + height }, 0, HOUR_HEIGHT * amount);
    const isDouble = (what === 's' || what === 'd') && (await click(what, item));
    if (what !== 'drag' && !isDouble) await expectNoSideEffects();
    if (what !== 'drag') return;

    const { rest, ...to } = pickTarget(items);
    // With Shift, a press selects an item, and a drag makes copies.
    const other = below(5) === 0 ? pick(items) : undefined;
    const isCopied = below(5) === 0;
    hasSelected ||= Boolean(other);
    if (other || isCopied) await keyboard.down('Shift');
    if (other) await press(page, { x: other.x + 12, y: other.y + 6 });
    if (!isCopied) await keyboard.up('Shift');
    await dragTo({ x: x + 12, y: y + 6 }, to, item, rest);
    await keyboard.up('Shift');
    const drop = await readPresses(page);
    if (other || isCopied) log.push(`  ${isCopied ? 'copied' : ''} with ${other?.key}`);
    log.push(`  to ${JSON.stringify({ to, ...drop })}`);
    if (!other && !isCopied) await expectNoSideEffects();
    // Of two who move it, the later one has it.
    if (below(4) === 0 || hasSelected || isCopied || !isAlone()) return;
    await settle(page, step);
    const after = await readRow(page, item);
    // The last edit may have moved it away, or a dialog may have come between.
    if (drop.start.key !== item.key || isRefused || !before || !after || before.repeat_state)
      return;
    if ((before.people_ids?.length ?? 1) > 1 && kind === 'task') return;
    log.push(`  now ${JSON.stringify(after)}`);
    if (drop.days === 0 && drop.start.row === drop.end.row) return;
    if (kind === 'task' && view !== 'People') return;
    // The person's days off may move it on by any number of days.
    const isWorkDay = createIsWorkDay(await readCalendar(page), await readRows(page));
    const { people_id = 0, people_ids = [people_id] } = after;
    const [start_date, end_date] = [toDate(drop.end.day), getSpan(after)[0]].sort();
    const between = getPersonDays({ people_ids: people_ids.slice(0, 1), start_date, end_date });
    const workDays = between.filter(isWorkDay);
    expect(workDays.length, 'work days from where it was let go').toBeLessThan(8);
    if (kind === 'task') expect(`person-${after.people_ids?.[0]}`).toBe(drop.end.row);
  };

  try {
    await bookDaysOff(page, below);
    await open(page, view);
    for (let step = 0; step < steps; step += 1) {
      await takeStep(step);
      if (below(3) > 0) await settle(page, step);
      if ((step + 1) % STEPS_IN_GRID > 0) continue;
      await settle(page, step);
      await expectFreshGrid(page, view, othersProjects);
      othersProjects.clear();
      hasSelected = false;
      log.length = 0;
    }
  } catch (cause) {
    throw new Error(`seed ${seed}: ${cause}\n${log.slice(-14).join('\n')}`, { cause });
  }
};
