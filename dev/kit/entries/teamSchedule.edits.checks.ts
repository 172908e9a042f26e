import { isDeepStrictEqual } from 'node:util';
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import type { Checks } from '../Checks';
import {
  at,
  DAY_WIDTH,
  drag,
  findItem,
  findLinkButton,
  findRow,
  HOUR_HEIGHT,
  type Point,
  press,
  type Records,
  readAll,
  readEdits,
  refuse,
  stopGliding,
} from '../schedule/teamHands';

const [AMARA, ANTON, BRUNO] = ['Amara Osei', 'Anton Weiss', 'Bruno Keller'];
const BRUNOS_ID = 22;
const ROW_HEIGHT = 152;
/** After which the company has no holiday. */
const TWO_WEEKS = 14 * DAY_WIDTH;
const REFUSAL = 'The service has its reasons';

type Edit = {
  /** The key of the edit mode; "a" is the plain one. */
  mode: string;
  make: (page: Page) => Promise<void>;
  sent: string[];
  /** What becomes of the records on the service; a date moves by days. */
  saved: (object | 'new' | 'gone')[];
};

const answer = (page: Page, text: string) => page.getByText(text, { exact: true }).click();

const pull = (page: Page, from: Point, right: number, down = 0) =>
  drag(page, from, at(from, right, down));

const DRAGS: Record<string, Edit> = {
  'dragged to another day and person': {
    mode: 'a',
    make: async (page) => {
      const from = at(await findItem(page, ANTON, 'Budget planningStudio'));
      // Nearer to the foot of the window, the rows would scroll.
      const below = at(await findRow(page, BRUNO), 0, 80);
      await drag(page, from, { x: from.x + DAY_WIDTH, y: below.y });
    },
    sent: ['PUT tasks'],
    saved: [{ start_date: 1, end_date: 1, people_ids: [BRUNOS_ID] }],
  },
  'made longer at the right edge': {
    mode: 'a',
    make: async (page) => {
      const item = await findItem(page, AMARA, 'Page templates');
      await pull(page, at(item, item.width, 20), DAY_WIDTH / 2);
    },
    sent: ['PUT tasks'],
    saved: [{ end_date: 1 }],
  },
  'made longer at the bottom edge': {
    mode: 'a',
    make: async (page) => {
      const item = await findItem(page, AMARA, 'Page templates');
      await pull(page, at(item, 50, item.height), 0, HOUR_HEIGHT);
    },
    sent: ['PUT tasks'],
    saved: [{ hours: 7 }],
  },
  'moved with all later ones of its series': {
    mode: 'a',
    make: async (page) => {
      await pull(page, at(await findItem(page, AMARA, '10:00')), DAY_WIDTH);
      await answer(page, 'This and all later');
    },
    sent: ['POST tasks', 'PUT tasks'],
    saved: [{ repeat_end_date: -77 }, 'new'],
  },
};

/** One after the other: what one links is unlinked by the next. */
const CLICKS: Record<string, Edit> = {
  split: {
    mode: 's',
    make: async (page) => {
      const item = await findItem(page, BRUNO, 'Accessibility audit');
      await press(page, at(item, 2.5 * DAY_WIDTH));
    },
    sent: ['PUT split'],
    saved: [{ end_date: -3 }, 'new'],
  },
  linked: {
    mode: 'l',
    make: async (page) => {
      await press(page, at(await findItem(page, ANTON, 'Design review')));
      await press(page, at(await findItem(page, AMARA, 'Design review')));
    },
    sent: ['PUT linked-tasks'],
    saved: [{ parent: expect.any(String) }],
  },
  unlinked: {
    mode: 'l',
    make: async (page) => press(page, await findLinkButton(page)),
    sent: ['PUT linked-tasks'],
    saved: [{ parent: null }],
  },
  'deleted for one of two people': {
    mode: 'd',
    make: async (page) => {
      await press(page, at(await findItem(page, ANTON, 'Budget planning / Studio')));
      await answer(page, 'Only for this person');
    },
    sent: ['PUT tasks'],
    saved: [{ people_ids: [1] }],
  },
  'deleted for everyone': {
    mode: 'd',
    make: async (page) => {
      await press(page, at(await findItem(page, ANTON, '14:00')));
      await answer(page, 'For everyone');
    },
    sent: ['DELETE tasks'],
    saved: ['gone'],
  },
};

const countDays = (from: unknown, to: unknown) =>
  (Date.parse(String(to)) - Date.parse(String(from))) / 86_400_000;

const compare = (before: Records, after: Records) =>
  Object.keys({ ...before, ...after }).flatMap((id) => {
    const [old, now] = [before[id], after[id]];
    if (!old) return 'new';
    if (!now) return 'gone';
    const changed = Object.entries(now)
      .filter(([field, value]) => !isDeepStrictEqual(value, old[field]))
      // Where it stands among the others of its day.
      .filter(([field]) => field !== 'priority_info')
      .map(([field, value]) => [
        field,
        field.endsWith('date') ? countDays(old[field], value) : value,
      ]);
    return changed.length > 0 ? Object.fromEntries(changed) : [];
  });

/** Once nothing changes any more. */
const readAtRest = async (page: Page) => {
  for (let last = await readAll(page); ; ) {
    const next = await readAll(page);
    if (isDeepStrictEqual(last, next)) return next;
    last = next;
  }
};

/** The records of the store that the service has otherwise. */
const findStrays = async (page: Page) => {
  const { store, service } = await readAll(page);
  return Object.keys(store).filter((id) => !isDeepStrictEqual(store[id], service[id]));
};

/** Has the edit refused, then makes it again. */
const tryTwice = async (page: Page, what: string, { mode, make, sent, saved }: Edit) => {
  const expectSoon = <Read>(read: () => Promise<Read>, how: string) =>
    expect.poll(read, { message: `${what}: ${how}` });

  await page.keyboard.press(mode);
  const before = await readAtRest(page);
  await refuse(page, sent, REFUSAL);
  await make(page);
  const notice = page.getByText(REFUSAL);
  await expectSoon(() => notice.count(), 'told').toBe(1);
  await answer(page, 'OK');
  await expectSoon(() => notice.count(), 'read').toBe(0);
  await expectSoon(() => readAll(page), 'as before, once refused').toEqual(before);

  await page.evaluate(() => {
    team.service.recover();
    team.service.forgetCalls();
  });
  await make(page);
  // The others of its day may get new places.
  await expectSoon(async () => [...new Set(await readEdits(page))], 'sent').toEqual(sent);
  const readChanges = async () => compare(before.service, (await readAll(page)).service);
  await expectSoon(readChanges, 'saved').toEqual(saved);
  await expectSoon(() => findStrays(page), 'in the store').toEqual([]);
};

const tryAll = async (page: Page, edits: Record<string, Edit>) => {
  await stopGliding(page);
  for (const [what, edit] of Object.entries(edits)) await tryTwice(page, what, edit);
};

/** The id of the task that is drawn there. */
const findTaskId = (page: Page, { x, y }: Point) =>
  page.evaluate(
    ([left, top]) => {
      const item = document.elementFromPoint(left, top)?.closest<HTMLElement>('[data-tavroid]');
      return Number(item?.dataset.tavroid?.split(':')[3]);
    },
    [x, y] as const,
  );

/** Somebody else's change of a task; without fields, they delete it. */
const changeAsAnton = (page: Page, id: number, fields?: object) =>
  page.evaluate(
    ([taskId, changes]) => {
      const { service } = team;
      const task = service.company.tasks.find(({ task_id }) => task_id === taskId);
      const anton = service.company.accounts.find(({ name }) => name.startsWith('Anton'));
      if (!task || !anton) throw new Error('Nobody changes anything');
      const body = changes && { ...task, ...changes };
      service.changeAs(anton, body ? 'PUT' : 'DELETE', `tasks/${taskId}`, body);
    },
    [id, fields] as const,
  );

export default {
  'a task goes where the pointer releases it, whatever happens in between': async (page) => {
    await stopGliding(page);
    const findTask = () => findItem(page, AMARA, 'Page templates');
    const pullWhile = async (from: Point, days: number, happen: (id: number) => Promise<void>) => {
      const { service } = await readAtRest(page);
      const id = await findTaskId(page, from);
      await page.mouse.move(from.x, from.y);
      await page.mouse.down();
      await page.mouse.move(from.x + days * DAY_WIDTH - 4, from.y, { steps: 4 });
      await happen(id);
      // The news has come.
      await readAtRest(page);
      await page.mouse.up();
      return compare(service, (await readAtRest(page)).service);
    };
    const change = (fields?: object) => (id: number) => changeAsAnton(page, id, fields);
    const scroll = () =>
      page.getByTestId('schedule').evaluate((grid, width) => grid.scrollBy(width, 0), TWO_WEEKS);
    const item = await findTask();

    expect(await pullWhile(at(item), 1, change({ hours: 7 }))).toEqual([
      { start_date: 1, end_date: 1, hours: 7 },
    ]);
    const edge = at(item, DAY_WIDTH + item.width - 2, 20);
    expect(await pullWhile(edge, -1, change({ hours: 3 }))).toEqual([{ end_date: -1, hours: 3 }]);
    expect(await pullWhile(at(await findTask()), 0, scroll)).toEqual([
      { start_date: 14, end_date: 14 },
    ]);

    await page.evaluate(() => {
      // The failure is logged, too.
      console.error = () => undefined;
    });
    expect(await pullWhile(at(await findTask()), 1, change())).toEqual(['gone']);
    await page.getByText('Somebody else has deleted this meanwhile.').waitFor();
  },
  'a task that is dragged or pulled is so for everybody, or stays as it was': (page) =>
    tryAll(page, DRAGS),
  'so is one that is split, linked or deleted': (page) => tryAll(page, CLICKS),
  'of the days off that are to be worked on, one is so once a task is put there': async (page) => {
    await stopGliding(page);
    const task = await findItem(page, BRUNO, 'Accessibility audit');
    const friday = at(task, task.width - 2, 20);
    for (const person of [AMARA, BRUNO]) {
      const { y } = await findRow(page, person);
      await press(page, { x: friday.x + DAY_WIDTH / 2, y });
      await page.getByText('Yes', { exact: true }).click();
    }
    const other = at(await findItem(page, AMARA, 'Page templates'));
    await drag(page, other, at(other, DAY_WIDTH, 0));
    await expect.poll(() => readEdits(page)).toEqual(['PUT tasks']);
    await drag(page, friday, at(friday, DAY_WIDTH, 0));
    const edits = ['PUT tasks', 'PUT tasks', 'POST oneoff-days'];
    await expect.poll(() => readEdits(page)).toEqual(edits);
  },
  'a suggestion is logged by a click': async (page) => {
    await page.getByText('Logged time').click();
    await tryAll(page, {
      logged: {
        mode: 'o',
        make: async () => press(page, at(await findItem(page, ANTON, '14:00'))),
        sent: ['POST logged-time'],
        saved: ['new'],
      },
    });
  },
  'a row keeps the place that it is dragged to; who can’t save it is told': async (page) => {
    const moveDown = async (person: string) => {
      const head = at(await findRow(page, person));
      await drag(page, head, at(head, 0, 1.2 * ROW_HEIGHT));
    };
    const isAbove = async (one: string, other: string) =>
      (await findRow(page, one)).y < (await findRow(page, other)).y;
    await moveDown(AMARA);
    await expect.poll(() => readEdits(page)).toEqual(['POST user-prefs']);
    await expect.poll(() => isAbove(ANTON, AMARA)).toBe(true);

    await refuse(page, ['POST user-prefs'], REFUSAL);
    await moveDown(ANTON);
    await page.getByText('the saving of the new order').waitFor();
  },
  'days that are drawn out on empty cells are marked until the release': async (page) => {
    const { x } = await findItem(page, BRUNO, 'Accessibility audit');
    const from = { x: x + 20, y: (await findRow(page, BRUNO)).y + 110 };
    const marked = page.locator('.ItemWrapper:not([data-tavroid])');
    await page.mouse.move(from.x, from.y);
    await page.mouse.down();
    await page.mouse.move(from.x + 2 * DAY_WIDTH, from.y);
    const countMarkedDays = async () =>
      Math.round(((await marked.boundingBox())?.width ?? 0) / DAY_WIDTH);
    await expect.poll(countMarkedDays).toBe(3);
    await page.mouse.up();
    await expect.poll(() => marked.count()).toBe(0);
  },
} satisfies Checks;
