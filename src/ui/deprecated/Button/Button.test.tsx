/*
 * Checks which parts the button draws for each kind of loader, when clicks get through, and what
 * it passes on to its element. Parts are read from the button's direct children, in order.
 */
import { screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { renderInKit } from '@/ui/testing/renderInKit';
import { Button } from '.';

const Left = () => <i>left</i>;
const Right = ({ words = 'right' }: { words?: string }) => <i>{words}</i>;

/** Spinner and tick by their pictures' boxes, the rest by its words. */
const getParts = () =>
  [...screen.getByRole('button').children].map(
    (part) => part.querySelector('svg')?.getAttribute('viewBox') ?? part.textContent,
  );
const SPINNER = '0 0 20 20';
const TICK = '0 0 52 52';

// Each row gives the loader, the parts in order and the clicks that get through. In the last row
// nothing is loading, so the right icon is back, yet the object itself is truthy and still holds
// the click back.
test.each([
  [undefined, ['left', 'Save', 'right', '7 h'], 1],
  [false, ['left', 'Save', 'right', '7 h'], 1],
  [true, ['left', 'Save', SPINNER, '7 h'], 0],
  [{ loading: true }, ['left', 'Save', SPINNER, '7 h'], 0],
  [{ loaded: true }, ['left', 'Save', TICK, '7 h'], 0],
  [{ loading: true, loaded: true }, ['left', 'Save', SPINNER, TICK, '7 h'], 0],
  [{ loading: false, loaded: false }, ['left', 'Save', 'right', '7 h'], 0],
])('with the loader %j', async (loader, parts, clicks) => {
  const onClick = vi.fn();
  const { user } = renderInKit(
    <Button icon={Left} iconRight={Right} textRight="7 h" loader={loader} onClick={onClick}>
      Save
    </Button>,
  );
  expect(getParts()).toEqual(parts);
  await user.click(screen.getByRole('button'));
  expect(onClick).toHaveBeenCalledTimes(clicks);
});

test('the focus has left by the time that the owner hears of the click', async () => {
  const onClick = vi.fn(() => document.activeElement);
  const { user } = renderInKit(<Button onClick={onClick}>Save</Button>);
  await user.click(screen.getByRole('button'));
  // With nothing focused, `document.activeElement` is the body; blurring after the call would
  // return the button here.
  expect(onClick).toHaveReturnedWith(document.body);
});

test('it leaves its type to the browser, and can be another element', () => {
  renderInKit(
    <Button as="label" className="photo" state="active" data-testid="label">
      Photo
    </Button>,
  );
  const { tagName, className } = screen.getByTestId('label');
  expect(tagName).toBe('LABEL');
  expect(className).toMatch(/\bphoto active\b/);
});
