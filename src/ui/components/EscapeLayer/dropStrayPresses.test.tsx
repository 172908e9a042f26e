/*
 * Sends clicks with a rising count, as in a double or triple click, while the page changes between
 * them. Later clicks are dropped when the first has put something different in their way, and
 * count when they meet a like button, a neighbour or a button that was disabled before. The import
 * alone sets this up, since the module adds its listeners as it loads.
 */
import { fireEvent } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import './dropStrayPresses';

/**
 * The detail is the click count, 1 for the first of a row. A disabled button gets the pointerdown
 * alone.
 */
const press = (button: HTMLButtonElement, detail: number) => {
  fireEvent.pointerDown(button);
  // As browsers do.
  if (button.disabled) return;
  for (const type of ['mouseDown', 'mouseUp', 'click'] as const)
    fireEvent[type](button, { detail });
};

const REMOVE = '<button class="icon" title="Remove Ann"><i>×</i></button>';

// Bob's button differs from Ann's only in its title, which isn't compared, so both later clicks
// count. The last button looks the same, but stands in another dialog, so neither does.
test.each([
  ['another button', REMOVE, '<button class="icon"><i>+</i></button>', 0],
  ['the next of a list', REMOVE, REMOVE.replace('Ann', 'Bob'), 2],
  ['the same of another dialog', REMOVE, `<div aria-modal="true">${REMOVE}</div>`, 0],
])(
  'the second and third click in a row, when the first has brought %s',
  (_, first, next, count) => {
    const pressed: EventTarget[] = [];
    // Assigned rather than added, so that each case replaces the handler of the one before.
    document.body.onclick = ({ target }) => target && pressed.push(target);
    const draw = (html: string) => {
      document.body.innerHTML = html;
      return document.querySelector('button') as HTMLButtonElement;
    };
    press(draw(first), 1);
    const button = draw(next);
    press(button, 2);
    press(button, 3);
    // The first entry is the first click itself, which isn't in question.
    expect(pressed.slice(1)).toHaveLength(count);
  },
);

test.each([
  ['the next of a list that a dialog shows', REMOVE, (first: Element) => first.remove()],
  [
    'a neighbour, a pixel away',
    '<button>Add</button>',
    (first: Element) => vi.spyOn(document, 'elementFromPoint').mockReturnValue(first),
  ],
])('the second click counts for %s', (_, second, change) => {
  document.body.innerHTML = `<div aria-modal="true">${REMOVE}${second}</div>`;
  const [first, next] = document.querySelectorAll('button') as Iterable<HTMLButtonElement>;
  const onClick = vi.fn();
  next?.addEventListener('click', onClick);
  if (first) {
    press(first, 1);
    // Either the first button goes and the next one, alike and in the same dialog, passes for it,
    // or it's still found under the pointer and so isn't gone.
    change(first);
  }
  if (next) press(next, 2);
  expect(onClick).toHaveBeenCalledOnce();
});

test('clicks that began while their button was disabled count once it isn’t', () => {
  document.body.innerHTML = '<button disabled>Save</button>';
  const button = document.querySelector('button') as HTMLButtonElement;
  let numClicks = 0;
  button.onclick = () => {
    numClicks += 1;
  };
  press(button, 1);
  button.disabled = false;
  press(button, 2);
  // The press on the disabled button gives no click, but its pointerdown was noted, so the second
  // press is known to meet the same button.
  expect(numClicks).toBe(1);
});
