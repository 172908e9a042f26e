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
} from '../schedule/teamHands';

const [AMARA, ANTON, BRUNO] = ['Amara Osei', 'Anton Weiss', 'Bruno Keller'];
const BRUNOS_ID = 22;
const REFUSAL = 'The service has its reasons';
const PATIENCE = { timeout: 10_000 };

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

/** One after the other: what one links is unlinked by the next. */
const EDITS: Record<string, Edit> = {
  'dragged to another day and person': {
    mode: 'a',
    make: async (page) => {
      const from = at(await findItem(page, ANTON, 'Budget planningStudio'));
      const below = at(await findRow(page, BRUNO), 0, 110);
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
  'moved with all later ones of its series': {
    mode: 'a',
    make: async (page) => {
      await pull(page, at(await findItem(page, AMARA, '10:00')), DAY_WIDTH);
      await answer(page, 'This and all later');
    },
    sent: ['PUT tasks', 'POST tasks'],
    saved: [{ repeat_end_date: -77 }, 'new'],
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

/** Has the edit refused, then makes it again. */
const tryTwice = async (page: Page, what: string, { mode, make, sent, saved }: Edit) => {
  const expectSoon = <Read>(read: () => Promise<Read>, how: string) =>
    expect.poll(read, { ...PATIENCE, message: `${what}: ${how}` });

  await page.keyboard.press(mode);
  const before = await readAll(page);
  await refuse(page, sent, REFUSAL);
  await make(page);
  const notice = page.getByText(REFUSAL);
  await notice.waitFor(PATIENCE);
  await answer(page, 'OK');
  await notice.waitFor({ state: 'hidden' });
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
  const { store, service } = await readAll(page);
  expect(service, `${what}: in the store`).toMatchObject(store);
};

export default {
  'every edit of a task reaches the service; a refused one leaves no trace': async (page) => {
    for (const [what, edit] of Object.entries(EDITS)) await tryTwice(page, what, edit);
  },
} satisfies Checks;
