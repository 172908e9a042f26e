import type { Page } from 'playwright-core';
import type { OpenTeam } from './openTeam';

declare global {
  /** What the entry has opened. */
  var team: OpenTeam;
}

export type Point = { x: number; y: number };
type Box = Point & { width: number; height: number };

/** In px, as the week's zoom has them. */
export const DAY_WIDTH = 90;
export const HOUR_HEIGHT = 16;
/** The weeks pass below the heads of the rows. */
const SIDE_COLUMN_WIDTH = 260;

const STEPS = 6;
/** Inside an item, however low it is. */
const GRIP = { x: 20, y: 6 };

export const at = ({ x, y }: Point, right = GRIP.x, down = GRIP.y): Point => ({
  x: x + right,
  y: y + down,
});

/** The first item in somebody's row that begins in sight, by how its text begins. */
export const findItem = async (page: Page, person: string, text: string): Promise<Box> => {
  const box = await page.evaluate(
    ([name, start, headWidth]) => {
      const rows = document.querySelectorAll('[data-tavroid]:not([data-tavroid*=":"])');
      const row = [...rows].find(({ textContent }) => textContent.includes(name));
      const grid = document.querySelector('[data-testid="schedule"]')?.getBoundingClientRect();
      return [...(row?.querySelectorAll('[data-tavroid] [data-tavroid]') ?? [])]
        .filter(({ textContent }) => textContent.replace(/^[\d.]+h|^\s+/, '').startsWith(start))
        .map((item) => item.getBoundingClientRect().toJSON())
        .find(({ x }) => x >= (grid?.x ?? 0) + headWidth);
    },
    [person, text, SIDE_COLUMN_WIDTH] as const,
  );
  if (!box) throw new Error(`${person} has no "${text}" in sight`);
  return box;
};

/** The button that cuts the one link in sight. */
export const findLinkButton = (page: Page): Promise<Point> =>
  page.locator('svg:has(#linkedTaskLineClip) > g > g').evaluate((button: SVGGElement) => {
    const { e: x, f: y } = button.getScreenCTM() ?? new DOMMatrix();
    return { x, y };
  });

export const findRow = async (page: Page, person: string): Promise<Point> => {
  const head = await page.getByTestId('schedule').getByText(person).first().boundingBox();
  if (!head) throw new Error(`${person} is out of sight`);
  return head;
};

export const drag = async ({ mouse }: Page, from: Point, to: Point) => {
  await mouse.move(from.x, from.y);
  await mouse.down();
  for (let step = 1; step <= STEPS; step += 1) {
    const part = step / STEPS;
    await mouse.move(from.x + (to.x - from.x) * part, from.y + (to.y - from.y) * part);
  }
  await mouse.up();
};

/** The grid learns from moves where the pointer is. */
export const press = async ({ mouse }: Page, { x, y }: Point, clickCount = 1) => {
  await mouse.move(x - 2, y - 2);
  await mouse.move(x, y);
  await mouse.down({ clickCount });
  await mouse.up({ clickCount });
};

/** What the service was asked to change, by method and kind of record. */
export const readEdits = (page: Page) =>
  page.evaluate(() =>
    team.service
      .calls('/svc/api3/v3/')
      .filter(({ method }) => method !== 'GET')
      .map(({ method, url }) => `${method} ${url.split('/')[4]}`),
  );

/** Everything is at its place at once. */
export const stopGliding = (page: Page) =>
  page.addStyleTag({
    content: '* { transition: none !important; animation-duration: 0s !important }',
  });

/** From now on edits of these kinds are refused, as `readEdits` tells them. */
export const refuse = (page: Page, edits: string[], message: string) =>
  page.evaluate(
    ([refused, text]) => {
      // The failure is logged, too.
      console.error = () => undefined;
      const body = [{ field: 'start_date', message: text }];
      for (const edit of refused) {
        const [method, kind] = edit.split(' ');
        team.service.fail({ path: `/v3/${kind}`, method, times: 9, status: 422, body });
      }
    },
    [edits, message] as const,
  );

type Fields = Record<string, unknown>;
export type Records = Record<string, Fields>;

/** Where everything stands in the grid, and what the store and the service hold of it. */
export const readAll = (page: Page) =>
  page.evaluate(() => {
    const ids = {
      ...{ tasks: 'task_id', loggedTimes: 'logged_time_id', timeoffs: 'timeoff_id' },
      ...{ phases: 'phase_id', milestones: 'milestone_id' },
    };
    type Kind = keyof typeof ids;
    const toRecord = (kind: Kind, { hours, people_ids, parent_task_id, ...record }: Fields) => {
      const start_date = record.date ?? record.start_date;
      // Of some kinds, the store fills in what the service leaves out.
      const dates = { start_date, end_date: record.end_date ?? start_date };
      if (kind !== 'tasks' && kind !== 'loggedTimes') return dates;
      return {
        ...dates,
        ...{ repeat_end_date: record.repeat_end_date, priority_info: record.priority_info },
        hours: Number(hours),
        people_ids: Array.isArray(people_ids) ? people_ids.toSorted() : record.people_id,
        parent: parent_task_id ? String(parent_task_id) : null,
      };
    };
    const read = (getRecords: (kind: Kind) => object): Records =>
      Object.fromEntries(
        (Object.keys(ids) as Kind[]).flatMap((kind) =>
          (Object.values(getRecords(kind)) as Fields[]).map((record) => [
            `${ids[kind]} ${record[ids[kind]]}`,
            toRecord(kind, record),
          ]),
        ),
      );

    const items = document.querySelectorAll<HTMLElement>('[data-tavroid] [data-tavroid]');
    const screen = [...items].map((item) => {
      const { x, y, width, height } = item.getBoundingClientRect();
      return [item.dataset.tavroid, x, y, width, height].join(' ');
    });
    const state = team.store.getState();
    return {
      screen: screen.sort(),
      store: read((kind) => Object(state[kind])[kind]),
      service: read((kind) => team.service.company[kind]),
    };
  });
