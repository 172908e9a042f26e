import { isDeepStrictEqual } from 'node:util';
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import type { Checks } from '../Checks';
import {
  at,
  DAY_WIDTH,
  drag,
  findItem,
  press,
  readAll,
  readEdits,
  stopGliding,
} from '../schedule/teamHands';

const AMARA = 'Amara Osei';

/** Keeps the answer to the next edit of a task back until what this returns is called. */
const holdNextAnswer = async (page: Page) => {
  const release = await page.evaluateHandle(() => {
    let resolve = () => {};
    const released = new Promise<void>((give) => {
      resolve = give;
    });
    const fetchNow = globalThis.fetch;
    globalThis.fetch = async (input, options) => {
      if (!options?.method || options.method === 'GET') return fetchNow(input, options);
      globalThis.fetch = fetchNow;
      const answer = await fetchNow(input, options);
      await released;
      return answer;
    };
    return { resolve };
  });
  return () => release.evaluate(({ resolve }) => resolve());
};

/** The store holds the weeks in sight. */
const expectInStep = (page: Page) =>
  expect
    .poll(async () => {
      const { store, service } = await readAll(page);
      return Object.keys(store).filter((id) => !isDeepStrictEqual(store[id], service[id]));
    })
    .toEqual([]);

export default {
  'of two quick moves the second stays, though the first is refused later': async (page) => {
    await stopGliding(page);
    const before = await findItem(page, AMARA, 'Page templates');
    const release = await holdNextAnswer(page);
    await page.evaluate(() => {
      console.error = () => undefined;
      team.service.fail({
        path: '/v3/tasks',
        method: 'PUT',
        status: 422,
        body: [{ message: 'No' }],
      });
    });
    const move = async () => {
      const from = at(await findItem(page, AMARA, 'Page templates'));
      await drag(page, from, at(from, DAY_WIDTH, 0));
    };
    await move();
    await move();
    await release();
    const findDays = async () =>
      Math.round(((await findItem(page, AMARA, 'Page templates')).x - before.x) / DAY_WIDTH);
    await expect.poll(findDays).toBe(2);
    await page.getByText('No', { exact: true }).waitFor();
    await page.getByText('OK', { exact: true }).click();
    expect(await findDays()).toBe(2);
    await expectInStep(page);
  },
  'a task that is being split isn’t cut again': async (page) => {
    await stopGliding(page);
    const task = await findItem(page, AMARA, 'Page templates');
    const release = await holdNextAnswer(page);
    await page.keyboard.press('s');
    for (const days of [2, 1]) await press(page, at(task, days * DAY_WIDTH + 20));
    await release();
    await expectInStep(page);
    expect(await readEdits(page)).toEqual(['PUT split']);
  },
  'a double click deletes once': async (page) => {
    await stopGliding(page);
    const countItems = () => page.getByText('Page templates').count();
    const count = await countItems();
    const place = at(await findItem(page, AMARA, 'Page templates'));
    const release = await holdNextAnswer(page);
    await page.evaluate(() => team.service.forgetCalls());
    await page.keyboard.press('d');
    await press(page, place);
    await press(page, place);
    await expect.poll(countItems).toBe(count - 1);
    expect(await readEdits(page)).toEqual(['DELETE tasks']);
    await release();
    await expectInStep(page);
    // Another would go out by then.
    await page.waitForTimeout(300);
    expect(await readEdits(page)).toEqual(['DELETE tasks']);
    expect(await countItems()).toBe(count - 1);
  },
} satisfies Checks;
