import { fireEvent, screen } from '@testing-library/react';
import { createRef } from 'react';
import { expect, test, vi } from 'vitest';
import { IconExpand } from '@/ui/icons/essentials/IconExpand';
import { renderInKit } from '@/ui/testing/renderInKit';
import { Button } from './Button';

test('shows focus that the program gives, and none that the mouse leaves', () => {
  renderInKit(<Button>Start</Button>);
  const button = screen.getByRole('button');
  const marks = () => ['auto-focus', 'active'].filter((mark) => button.classList.contains(mark));

  button.focus();
  expect(marks()).toEqual(['auto-focus']);
  button.blur();
  expect(marks()).toEqual([]);

  fireEvent.mouseDown(button);
  button.focus();
  expect(marks()).toEqual(['auto-focus', 'active']);
  fireEvent.mouseUp(document.body);
  expect(marks()).toEqual([]);
});

test('marks a button that had the focus before anybody could listen', () => {
  renderInKit(<Button autoFocus>Start</Button>);
  expect(screen.getByRole('button').classList).toContain('auto-focus');
});

test('goes on watching when it turns into a link', () => {
  const ref = createRef<HTMLElement>();
  const { rerender } = renderInKit(<Button ref={ref}>Start</Button>);
  rerender(
    <Button ref={ref} href="#today">
      Start
    </Button>,
  );
  const link = screen.getByRole('link');
  link.focus();
  expect(link.classList).toContain('auto-focus');
  expect(ref.current).toBe(link);
});

test('has given up the focus when it tells of a click', async () => {
  const onClick = vi.fn(() => expect(document.activeElement).toBe(document.body));
  const { user } = renderInKit(<Button onClick={onClick}>Start</Button>);
  await user.tab();
  await user.keyboard('{Enter}');
  expect(onClick).toHaveBeenCalledOnce();
});

test.each([
  [{ iconEnd: IconExpand, iconOnlyLabel: 'Expand' }, 'Expand', 1],
  [{ iconEnd: IconExpand, iconOnlyLabel: 'Expand', isLoading: true }, 'loading', 1],
  [{ iconStart: IconExpand }, '', 0],
  [{ iconStart: IconExpand, iconEnd: IconExpand, children: 'Start' }, 'Start', 2],
  [{ iconStart: IconExpand, iconEnd: IconExpand, children: 0, isLoading: true }, '0 loading', 2],
])('draws and names what there is to see: %o', (props, name, icons) => {
  renderInKit(<Button {...props} />);
  const button = screen.getByRole('button', { name });
  expect(button.querySelectorAll('svg')).toHaveLength(icons);
});
