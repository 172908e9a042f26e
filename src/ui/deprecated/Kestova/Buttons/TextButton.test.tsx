/*
 * Checks which attributes TextButton lets through, and what its loader does to icons and clicks.
 * The table's columns are the loader, the number of svg icons expected and the number of clicks
 * that reach the caller.
 */
import { screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { renderInKit } from '@/ui/testing/renderInKit';
import { TextButton } from './TextButton';

test('hands what it does not know to links alone', () => {
  renderInKit(
    <>
      <TextButton href="#today">Button</TextButton>
      <TextButton as="a" href="#today">
        Link
      </TextButton>
    </>,
  );
  const button = screen.getByRole('button');
  expect([button.getAttribute('href'), button.getAttribute('type')]).toEqual([null, 'button']);
  const link = screen.getByRole('link');
  expect([link.getAttribute('href'), link.getAttribute('type')]).toEqual(['#today', null]);
});

// The last row is the subtle one: an empty object shows no icon, yet still holds clicks back.
test.each([
  [undefined, 0, 1],
  [true, 1, 0],
  [{ loading: true, loaded: true }, 2, 0],
  [{}, 0, 0],
])('with the loader %o: %i icons, %i clicks', async (loader, icons, clicks) => {
  // The check runs inside the handler, since the button must have lost the focus before the caller
  // hears of the click.
  const onClick = vi.fn(() => expect(document.activeElement).toBe(document.body));
  const { user } = renderInKit(
    <TextButton loader={loader} onClick={onClick}>
      Add task
    </TextButton>,
  );
  const button = screen.getByRole('button', { name: 'Add task' });
  expect(button.querySelectorAll('svg')).toHaveLength(icons);
  await user.click(button);
  expect(onClick).toHaveBeenCalledTimes(clicks);
});
