import { isDeepStrictEqual } from 'node:util';
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { createRandom } from '@/common/store/testing/createRandom';
import { DAY_WIDTH, HOUR_HEIGHT, type Point, press, readAll, stopGliding } from './teamHands';

/** Where tasks can be dropped, beside the heads of the rows. */
const GRID = { left: 660, right: 1210, top: 215, bottom: 700 };
const PATIENCE = { timeout: 15_000, interval: 100 };
const ANSWERS = /^(OK|Only this one|This and all later|Only for this person|For everyone)$/;

type Item = { id: string; taskId: string; x: number; y: number; width: number; height: number };

/** The tasks that begin in sight, each once. */
const findTasks = (page: Page): Promise<Item[]> =>
  page.evaluate(({ left, right, top, bottom }) => {
    const items = document.querySelectorAll<HTMLElement>('[data-tavroid*=":task:"]');
    return [...items].flatMap((item) => {
      const { x, y, width, height } = item.getBoundingClientRect();
      const id = item.dataset.tavroid ?? '';
      const isInSight = x >= left - 5 && x + 15 < right && y >= top - 15 && y + 10 < bottom;
      return isInSight ? [{ id, taskId: id.split(':')[3] ?? '', x, y, width, height }] : [];
    });
  }, GRID);

/** The row and the day, counted from the first week, that are under a point of the screen. */
const findPlace = (page: Page, { x, y }: Point) =>
  page.evaluate(
    ({ x, y, dayWidth }) => {
      const cell = [...document.querySelectorAll<HTMLElement>('.MainCell-Wrapper')].find((each) => {
        const box = each.parentElement?.getBoundingClientRect();
        const { left, right } = each.getBoundingClientRect();
        return box && left <= x && x < right && box.top <= y && y < box.bottom;
      });
      const [row = '', week] = cell?.dataset.tavroid?.split(':') ?? [];
      const { left = 0 } = cell?.getBoundingClientRect() ?? {};
      return { row, day: Number(week) * 7 + Math.floor((x - left) / dayWidth) };
    },
    { x, y, dayWidth: DAY_WIDTH },
  );

const readTask = (page: Page, taskId: string) =>
  page.evaluate((id) => {
    const task = team.service.company.tasks.find(({ task_id }) => String(task_id) === id);
    return task && JSON.parse(JSON.stringify(task));
  }, taskId);

/** Answers what is asked, until the service and the store have come to rest with the same. */
const settle = async (page: Page) => {
  const readDifferences = async () => {
    const button = page.getByRole('button', { name: ANSWERS });
    if ((await button.count()) > 0) await button.first().click();
    const before = await readAll(page);
    await page.waitForTimeout(150);
    const { store, service, screen } = await readAll(page);
    if (!isDeepStrictEqual(before, { store, service, screen })) return 'still moving';
    return Object.keys(store)
      .filter((id) => !isDeepStrictEqual(store[id], service[id]))
      .map((id) => ({ id, store: store[id], service: service[id] }));
  };
  await expect.poll(readDifferences, PATIENCE).toEqual([]);
};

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

const reopen = async (page: Page) => {
  for (const name of ['nothing', 'teamSchedule']) {
    await page.evaluate((hash) => {
      location.hash = hash;
    }, name);
    await page.waitForTimeout(100);
  }
  await page.locator('main:not(:has([aria-busy="true"]))').waitFor();
  await page.locator('[data-tavroid*=":task:"]').first().waitFor();
};

const expectFreshGrid = async (page: Page) => {
  const shown = await readGrid(page);
  await reopen(page);
  const compare = async () => {
    const fresh = await readGrid(page);
    // Each shows some weeks beyond its edges.
    const cells = (grid: Record<string, string>) =>
      new Set(Object.keys(grid).map((id) => id.split(':').slice(0, 2).join(':')));
    const [shownCells, freshCells] = [cells(shown), cells(fresh)];
    const inBoth = (id: string) => {
      const cell = id.split(':').slice(0, 2).join(':');
      return shownCells.has(cell) && freshCells.has(cell);
    };
    return [...new Set([...Object.keys(shown), ...Object.keys(fresh)])]
      .filter((id) => inBoth(id) && shown[id] !== fresh[id])
      .map((id) => `${id}: ${shown[id]}, afresh ${fresh[id]}`);
  };
  await expect.poll(compare, PATIENCE).toEqual([]);
};

/** Moves, pulls, splits and deletes tasks at random, among colleagues and over a bad network. */
export const planInAHurry = async (page: Page, seed: number, steps: number) => {
  const { below, pick } = createRandom(seed);
  const { mouse, keyboard } = page;
  const log: string[] = [];
  await stopGliding(page);
  await page.evaluate(() => {
    // Refusals are logged, too.
    console.error = () => undefined;
  });

  const changeByColleague = async (taskId: string) => {
    const what = pick([{ hours: 1 + below(7) }, { notes: `${below(100)}` }, undefined]);
    if (!what) return;
    log.push(`colleague ${taskId} ${JSON.stringify(what)}`);
    await page.evaluate(
      ([id, change]) => {
        const { company } = team.service;
        const task = company.tasks.find(({ task_id }) => String(task_id) === id);
        const colleague = company.accounts.find(({ name }) => !name.startsWith('Olivia '));
        if (task && colleague)
          void team.service.changeAs(colleague, 'PUT', `tasks/${id}`, { ...task, ...change });
      },
      [taskId, what] as const,
    );
  };

  const spoil = async () => {
    const how = below(6);
    const isRefused = how === 0;
    log.push(['refused', 'late', 'slow'][how] ?? 'well');
    await page.evaluate((mishap) => {
      team.service.recover();
      const body = [{ field: 'start_date', message: 'Not today' }];
      if (mishap === 0) team.service.fail({ path: '/v3/tasks', method: 'PUT', status: 422, body });
      if (mishap === 1) team.service.delay({ path: '/v3/tasks', milliseconds: 700 });
      if (mishap === 2) team.service.delay({ path: '/v3/', milliseconds: 300 });
    }, how);
    return isRefused;
  };

  /** Says where the pointer let it go. */
  const dragTo = async (from: Point, to: Point, taskId: string, rest: number) => {
    await mouse.move(from.x, from.y);
    const start = await findPlace(page, from);
    await mouse.down();
    for (const part of [0.1, 0.4, 0.7, 1]) {
      await mouse.move(from.x + (to.x - from.x) * part, from.y + (to.y - from.y) * part);
      if (below(4) === 0) await changeByColleague(taskId);
    }
    await page.waitForTimeout(rest);
    const end = await findPlace(page, to);
    await mouse.up();
    return { start, end, days: end.day - start.day };
  };

  const takeStep = async () => {
    const task = pick(await findTasks(page));
    if (!task) return;
    const isRefused = await spoil();
    const { taskId, x, y, width, height } = task;
    const before = await readTask(page, taskId);
    const grip = { x: x + 12, y: y + 6 };
    const what = pick(['drag', 'drag', 'drag', 'right', 'bottom', 'split', 'delete'] as const);
    log.push(`${what} ${task.id} ${before?.start_date}..${before?.end_date} ${before?.people_ids}`);
    if (what === 'right')
      await dragTo(
        { x: x + width, y: y + 6 },
        { x: x + width + DAY_WIDTH * (below(5) - 2), y: y + 6 },
        taskId,
        0,
      );
    if (what === 'bottom')
      await dragTo(
        { x: x + 40, y: y + height },
        { x: x + 40, y: y + height + HOUR_HEIGHT * (below(5) - 2) },
        taskId,
        0,
      );
    if (what === 'split' || what === 'delete') {
      await keyboard.press(what === 'split' ? 's' : 'd');
      await press(page, { x: x + Math.min(width - 10, 1.5 * DAY_WIDTH), y: grip.y });
      if (below(3) === 0) await press(page, grip);
      await page.waitForTimeout(50);
      const button = page.getByRole('button', { name: ANSWERS });
      if ((await button.count()) > 0) await button.first().click();
      await keyboard.press('a');
    }
    if (what !== 'drag') return;

    const isAtEdge = below(4) === 0;
    const to = {
      x: isAtEdge ? GRID.right - 5 : GRID.left + below(GRID.right - GRID.left),
      y: GRID.top + below(GRID.bottom - GRID.top),
    };
    const drop = await dragTo(grip, to, taskId, isAtEdge ? 300 + below(600) : 0);
    log.push(`  to ${JSON.stringify({ to, ...drop })}`);
    if (below(4) === 0) return;
    await settle(page);
    const after = await readTask(page, taskId);
    if (isRefused || !before || before.repeat_state || before.people_ids?.length > 1) return;
    const moved = (Date.parse(after.start_date) - Date.parse(before.start_date)) / 86_400_000;
    log.push(`  now ${after.start_date}..${after.end_date} ${after.people_ids}`);
    // Days off of the person move it on.
    expect(Math.abs(moved - drop.days), 'days from where it was let go').toBeLessThan(5);
    expect(`person-${after.people_ids?.[0] ?? after.people_id}`).toBe(drop.end.row);
  };

  try {
    for (let step = 1; step <= steps; step += 1) {
      await takeStep();
      if (below(3) > 0) await settle(page);
      if (step % 10 === 0) {
        await settle(page);
        await expectFreshGrid(page);
        log.length = 0;
      }
    }
  } catch (cause) {
    throw new Error(`seed ${seed}: ${cause}\n${log.slice(-14).join('\n')}`, { cause });
  }
};
