import type { Page } from 'playwright-core';

/**
 * What somebody finds who looks through the day and through what "Add a task" offers for this word.
 * Runs in the page, at once, so that no part is older than another.
 */
const readScreen = async (word: string) => {
  const drawn = () => new Promise((resolve) => setTimeout(resolve));
  const isShown = (element: Element) => !element.closest('[inert]') && element.checkVisibility();
  const find = (selector: string, parent: ParentNode = document) =>
    [...parent.querySelectorAll<HTMLElement>(selector)].filter(isShown);
  // biome-ignore lint/performance/useDomNodeTextContent: as it is drawn
  const textOf = (element: HTMLElement) => element.innerText.replace(/\s+/g, ' ').trim();
  const nameOf = (button: HTMLElement) => {
    const label = button.ariaLabel ?? find('[role=img]', button)[0]?.ariaLabel;
    return `[${label ?? textOf(button)}${button.matches(':disabled') ? ', off' : ''}]`;
  };

  // Time off is no group: nobody can do anything with it.
  const cards = find('[data-tavroid]').map((item) => {
    const card = find('[role=group]', item)[0] ?? item;
    const { backgroundColor } = getComputedStyle(card);
    return [textOf(card), ...find('button', card).map(nameOf), backgroundColor].join(' ');
  });
  const head = find('header').flatMap((header) => [
    textOf(header),
    ...find('button, [role=img]', header).map(nameOf),
  ]);
  const spans = find('span').map(textOf);
  const logged = spans.find((text) => text.endsWith('h logged')) ?? '';
  const count = spans.find((text) => /^\d+ tasks?$/.test(text)) ?? '';
  // Which card is in focus is the window's own affair, as long as there is such a card.
  const drawer = find('section[aria-label="Task details"] button[aria-expanded]')
    .map((button) => textOf(button).replace(/ \/( |$)/, '$1'))
    .filter((words) => !cards.some((card) => card.startsWith(words)));

  find('header h1 button[aria-expanded=false]')[0]?.click();
  await drawn();
  const week = find('button[aria-pressed]').map((day) => `${textOf(day)} ${day.ariaPressed}`);
  if (find('header h1 button[aria-expanded=true]')[0]) find('header button').at(-1)?.click();
  await drawn();

  const add = find('[aria-label="Add a task"]').find((each) => !each.matches(':disabled'));
  add?.click();
  await drawn();
  const field = document.querySelector<HTMLInputElement>('[role=dialog] input[role=combobox]');
  if (field && add) {
    field.focus();
    field.click();
    const { set } = Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value') ?? {};
    set?.call(field, word);
    field.dispatchEvent(new Event('input', { bubbles: true }));
    await drawn();
  }
  const offered = [...document.querySelectorAll<HTMLElement>('[role=dialog] [role=listbox]')].map(
    textOf,
  );
  for (const button of document.querySelectorAll<HTMLElement>('[role=dialog] button')) {
    if (textOf(button) === 'Cancel') button.click();
  }
  await drawn();

  const own = find('[role=group]').find((card) => textOf(card).includes(word));
  own?.click();
  await drawn();
  find('section[aria-label="Task details"] button[aria-expanded]')[0]?.click();
  await drawn();
  const details = (own ? find('section[aria-label="Task details"]') : []).flatMap((section) => [
    textOf(section),
    ...find('input', section).map((input) => (input as HTMLInputElement).value),
  ]);
  find('[aria-label="Hide details"]')[0]?.click();
  await drawn();
  return { head, logged, count, cards, drawer, week, offered, details };
};

export const readDay = (page: Page, word: string) => page.evaluate(readScreen, word);

export type Day = Awaited<ReturnType<typeof readDay>>;
