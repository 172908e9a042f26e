import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import type { Checks } from '../Checks';
import { watchBusyTime } from '../watchBusyTime';

const getSurface = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });

/** The text that the owner of the field has. */
const readOwned = async (page: Page, label: string): Promise<string> => {
  // The editor reports in the next task.
  await page.waitForTimeout(30);
  return JSON.parse((await page.locator(`[data-for="${label}"]`).textContent()) ?? '');
};

/** Waits, since the clipboard answers when it likes. */
const expectOwned = async (page: Page, label: string, text: string | RegExp) => {
  const polled = expect.poll(() => readOwned(page, label));
  await (typeof text === 'string' ? polled.toBe(text) : polled.toMatch(text));
};

const readLinks = (page: Page, name: string) =>
  getSurface(page, name)
    .locator('a')
    .evaluateAll((links) => links.map((link) => [link.textContent, link.getAttribute('href')]));

const startIn = async (page: Page, name: string) => {
  await getSurface(page, name).focus();
  await page.keyboard.press('Control+End');
};

const paste = async (page: Page, into: string, html: string) => {
  await page.evaluate((markup) => {
    if (document.activeElement instanceof HTMLElement) document.activeElement.blur();
    const source = document.body.appendChild(document.createElement('div'));
    source.innerHTML = markup;
    getSelection()?.selectAllChildren(source);
    document.execCommand('copy');
    source.remove();
  }, html);
  await startIn(page, into);
  const watch = await page.evaluateHandle(() => ({
    pasted: new Promise((resolve) =>
      document.addEventListener('paste', () => setTimeout(resolve), { once: true }),
    ),
  }));
  await page.keyboard.press('Control+V');
  await watch.evaluate(({ pasted }) => pasted);
};

export default {
  'typed addresses become links, and what follows stays outside of them': async (page) => {
    await startIn(page, 'Notes');
    await page.keyboard.type('see example.com now');
    await page.keyboard.press('Enter');
    await page.keyboard.type('(a.org),http://b.org/x,');
    await page.keyboard.press('Enter');
    await page.keyboard.type('ann@c.org file:///etc c.org');
    await page.keyboard.press('Enter');
    await page.keyboard.type('x');
    await expectOwned(
      page,
      'Notes',
      'see example.com now\n(a.org),http://b.org/x,\nann@c.org file:///etc c.org\nx',
    );
    expect(await readLinks(page, 'Notes')).toEqual([
      ['example.com', 'https://example.com'],
      ['a.org', 'https://a.org'],
      ['http://b.org/x', 'http://b.org/x'],
      ['c.org', 'https://c.org'],
    ]);
  },

  'what is typed at the end of a link is no part of it after a space': async (page) => {
    await startIn(page, 'Notes');
    await page.keyboard.type('a.org');
    expect(await readLinks(page, 'Notes')).toEqual([]);
    await page.keyboard.press('Tab');
    await page.keyboard.press('Shift+Tab');
    await page.keyboard.press('Home');
    await page.keyboard.press('End');
    await page.keyboard.type(' is ours');
    await expectOwned(page, 'Notes', 'a.org is ours');
    expect(await readLinks(page, 'Notes')).toEqual([['a.org', 'https://a.org']]);
  },

  'a corrected address leads to its new page, and what is left of one nowhere': async (page) => {
    const pressOften = async (key: string, times: number) => {
      for (let time = 0; time < times; time++) await page.keyboard.press(key);
    };
    const correct = async (former: string, next: string) => {
      await startIn(page, 'Task notes');
      await pressOften('ArrowLeft', ', ask there.'.length);
      await pressOften('Backspace', former.length);
      await page.keyboard.type(next);
      await page.keyboard.press('Tab');
    };
    await correct('grid', 'list');
    const corrected = ['example.com/list', 'https://example.com/list'];
    await expect.poll(() => readLinks(page, 'Task notes')).toEqual([corrected]);
    await correct('.com/list', 's');
    await expectOwned(page, 'Task notes', /stands at examples, ask there\.$/);
    expect(await readLinks(page, 'Task notes')).toEqual([]);
  },

  'keys that move the caret are followed at once, however busy the page is': async (page) => {
    await startIn(page, 'Notes');
    await page.keyboard.type('ab');
    await page.evaluate(() => {
      const start = window.setTimeout;
      const runSlowly = (run: () => void) => {
        run();
        for (const end = performance.now() + 40; performance.now() < end; );
      };
      window.setTimeout = ((run: () => void, delay?: number) =>
        start(runSlowly, delay, run)) as typeof start;
    });
    for (const key of ['Home', 'End', 'c']) await page.keyboard.press(key);
    await expectOwned(page, 'Notes', 'abc');
  },

  'undo and redo follow the typing, and survive leaving the field': async (page) => {
    await startIn(page, 'Task notes');
    const before = await readOwned(page, 'Task notes');
    await page.keyboard.type(' More at d.org ');
    await page.keyboard.press('Tab');
    await page.keyboard.press('Shift+Tab');
    await page.keyboard.type('too');
    await expectOwned(page, 'Task notes', `${before} More at d.org too`);
    for (let step = 0; step < 9; step++) await page.keyboard.press('Control+Z');
    await expectOwned(page, 'Task notes', before);
    for (let step = 0; step < 9; step++) await page.keyboard.press('Control+Shift+Z');
    await expectOwned(page, 'Task notes', `${before} More at d.org too`);
  },

  'what is pasted arrives as text': async (page) => {
    await paste(
      page,
      'Notes',
      '<b>Bold</b> <a href="javascript:alert(2)">a.org and b.org!</a><p>second line</p>',
    );
    await page.keyboard.type('.');
    await expectOwned(page, 'Notes', /^Bold a\.org and b\.org!\n+second line\n*\.$/);
    expect(await readLinks(page, 'Notes')).toEqual([
      ['a.org', 'https://a.org'],
      ['b.org', 'https://b.org'],
    ]);
    expect(await getSurface(page, 'Notes').locator('b, [href^=javascript]').count()).toBe(0);
  },

  'copied notes come back to the letter, however quickly': async (page) => {
    await startIn(page, 'Task notes');
    const notes = await readOwned(page, 'Task notes');
    await page.keyboard.press('Control+A');
    await page.keyboard.press('Control+C');
    await startIn(page, 'Notes');
    await page.keyboard.press('Control+V');
    await expectOwned(page, 'Notes', notes);
    await page.keyboard.press('Control+A');
    await page.keyboard.press('Control+X');
    await expectOwned(page, 'Notes', '');
    await page.keyboard.press('Control+V');
    await expectOwned(page, 'Notes', notes);
  },

  'accents and emoji are composed in place': async (page) => {
    const session = await page.context().newCDPSession(page);
    const compose = async (steps: string[], result: string) => {
      for (const text of steps) {
        await session.send('Input.imeSetComposition', {
          text,
          selectionStart: text.length,
          selectionEnd: text.length,
        });
      }
      await session.send('Input.insertText', { text: result });
    };
    await startIn(page, 'Notes');
    await page.keyboard.type('Caf');
    await compose(['´'], 'é');
    await page.keyboard.type(' ');
    await compose(['に', 'にほ', 'にほん'], '日本');
    await page.keyboard.insertText('👩‍👧');
    await page.keyboard.type('!');
    await expectOwned(page, 'Notes', 'Café 日本👩‍👧!');
    await page.keyboard.press('Backspace');
    await page.keyboard.press('Backspace');
    await expectOwned(page, 'Notes', 'Café 日本');
  },

  'the limit takes nothing but the excess': async (page) => {
    await startIn(page, 'Short');
    await page.keyboard.type('9');
    await page.keyboard.insertText('👍');
    await expectOwned(page, 'Short', '123456789');
    await page.keyboard.press('Enter');
    await page.keyboard.type('abc');
    await page.keyboard.press('Enter');
    await page.keyboard.press('Shift+Enter');
    await expectOwned(page, 'Short', '123456789\n');
    await page.keyboard.press('Backspace');
    await page.keyboard.press('Backspace');
    await paste(page, 'Short', 'xyz');
    await expectOwned(page, 'Short', '12345678xy');
    await page.keyboard.press('Home');
    await page.keyboard.type('a');
    await expectOwned(page, 'Short', '12345678xy');
    expect(await getSurface(page, 'Short').textContent()).toBe('12345678xy');
  },

  'Tab comes to the end of the notes and leads on; Escape is left to the page': async (page) => {
    await getSurface(page, 'Notes').click();
    await page.evaluate(() => {
      document.addEventListener('keydown', ({ key, defaultPrevented }) => {
        if (key === 'Escape') document.title = `Escape ${defaultPrevented}`;
      });
    });
    await page.keyboard.press('Escape');
    expect(await page.title()).toBe('Escape false');
    await page.keyboard.press('Tab');
    await page.keyboard.type('!');
    await expectOwned(page, 'Task notes', /ask there\.!$/);
    await page.keyboard.press('Tab');
    await page.keyboard.press('Shift+Tab');
    await page.keyboard.type('?');
    await expectOwned(page, 'Task notes', /ask there\.!\?$/);
    await expectOwned(page, 'Notes', '');
  },

  'who deletes the first letter can leave': async (page) => {
    await getSurface(page, 'Short').click();
    // The browser's caret then stands beside the text.
    for (const key of ['Home', 'Delete']) await page.keyboard.press(key);
    await expectOwned(page, 'Short', '2345678');
    for (const key of ['Tab', 'x']) await page.keyboard.press(key);
    await expectOwned(page, 'Team notes', 'x');
  },

  'a press beside the text goes on at its end': async (page) => {
    const frame = getSurface(page, 'Task notes').locator('xpath=ancestor::div[4]');
    await frame.click({ position: { x: 4, y: 4 } });
    // The caret comes a moment after the press.
    const isAtWork = (surface: Element) =>
      surface === document.activeElement && Number(getSelection()?.anchorOffset) > 0;
    await expect.poll(() => getSurface(page, 'Task notes').evaluate(isAtWork)).toBe(true);
    await page.keyboard.type('!');
    await expectOwned(page, 'Task notes', /ask there\.!$/);
  },

  'a link opens a new window, and the page stays': async (page) => {
    // On a busy machine, real windows don't always close again.
    await page.evaluate(() => {
      window.open = (...request) => {
        document.body.append(`<${request}>`);
        return null;
      };
    });
    const address = page.url();
    const links = await page.getByRole('link', { name: 'example.com/grid' }).all();
    for (const link of links) await link.click();
    const opened = '<https://example.com/grid,_blank>'.repeat(3);
    expect(await page.locator('body').textContent()).toContain(opened);
    expect(page.url()).toBe(address);
    expect(page.context().pages()).toHaveLength(1);
  },

  'a person is found by any name and mentioned by keys alone': async (page) => {
    await startIn(page, 'Team notes');
    await page.keyboard.type('x@ann ');
    expect(await page.getByRole('option').count()).toBe(0);
    await page.keyboard.type('@');
    await page.getByRole('option').first().waitFor();
    expect(await page.getByRole('option').count()).toBe(7);
    await page.keyboard.type('alv');
    await expect.poll(() => page.getByRole('option').allTextContents()).toEqual(['BÁBea Álvarez']);
    await page.keyboard.press('Enter');
    await page.keyboard.type(' and @ann');
    await page.keyboard.press('ArrowDown');
    await page.keyboard.press('Tab');
    await page.keyboard.type('.');
    await expectOwned(page, 'Team notes', 'x@ann @Bea Álvarez and @Ann Roy.');
    await page.keyboard.press('Backspace');
    await page.keyboard.press('Backspace');
    await expectOwned(page, 'Team notes', 'x@ann @Bea Álvarez and ');

    // In a hurry, and past the mention as past one letter.
    await page.keyboard.press('Home');
    for (let step = 0; step < 7; step++) await page.keyboard.press('ArrowRight');
    await page.keyboard.press('Backspace');
    await expectOwned(page, 'Team notes', 'x@ann  and ');
    await page.keyboard.press('Control+Z');
    await expectOwned(page, 'Team notes', 'x@ann @Bea Álvarez and ');
    await page.keyboard.press('Control+End');
    await page.keyboard.type('@');
    await page.getByRole('option').first().waitFor();
    expect(await page.getByRole('option').allTextContents()).toEqual([
      'ARAnn Roy',
      'BÁBea Álvarez',
    ]);
    await page.keyboard.press('Escape');
    await page.getByRole('option').first().waitFor({ state: 'detached' });
    await page.keyboard.press('Enter');
    await expectOwned(page, 'Team notes', 'x@ann @Bea Álvarez and @\n');
  },

  'a key in long notes with ten links takes less than a frame': async (page) => {
    const link = 'see example.com/page now ';
    const long = `${link.repeat(10)}${'words '.repeat(300)}`.slice(0, 1400);
    await startIn(page, 'Notes');
    await page.keyboard.insertText(long);
    expect((await readLinks(page, 'Notes')).length).toBe(10);
    const readBusyTime = await watchBusyTime(page);
    const durations: number[] = [];
    for (let run = 0; run < 5; run++) {
      const start = await readBusyTime();
      for (const key of 'typing on') await page.keyboard.press(key === ' ' ? 'Space' : key);
      durations.push(((await readBusyTime()) - start) / 'typing on'.length);
    }
    // The quickest run is the one that other programs disturbed least.
    expect(Math.min(...durations)).toBeLessThan(16);
  },
} satisfies Checks;
