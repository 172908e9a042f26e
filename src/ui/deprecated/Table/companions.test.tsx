/*
 * Renders the table's sort menu, view menu and hover links through `renderInKit` and checks them
 * from the user's side: the text on buttons and options, and the callbacks that clicks set off.
 * The sort test keeps one menu open over several rerenders, so its steps depend on their order.
 * The link test puts the parts inside a clickable parent and counts which clicks reach it.
 */
import { screen } from '@testing-library/react';
import { MemoryRouter } from 'react-router';
import { expect, test, vi } from 'vitest';
import { renderInKit } from '@/ui/testing/renderInKit';
import { EmptyCell } from './EmptyCell';
import { HoverLink } from './HoverLink';
import { HoverLinkIcon } from './HoverLinkIcon';
import { Sort } from './Sort';
import { Viewing } from './Viewing';

/**
 * The column without a title gets no option, while `sortable: false` doesn't keep the status out:
 * two titled columns in two directions make the four options expected below.
 */
const COLUMNS = [
  { key: 'name', title: 'Name' },
  { key: 'menu' },
  { key: 'status', title: 'Status', sortable: false },
];

/**
 * Non-breaking spaces become plain ones, so the expected texts can be typed as usual. With no
 * match this gives an empty list instead of throwing.
 */
const readAll = (role: string) =>
  screen.queryAllByRole(role).map(({ textContent }) => textContent?.replaceAll('\u00a0', ' '));

test('offers each titled column both ways, the present one too', async () => {
  const onChange = vi.fn();
  const { user, rerender } = renderInKit(
    <Sort value={{ type: 'name', dir: 'desc' }} columns={COLUMNS} onChange={onChange} />,
  );
  expect(readAll('button')).toEqual(['Sorted:NameZ — A']);
  await user.click(screen.getByText('Sorted:'));
  expect(readAll('option')).toEqual(['NameA — Z', 'NameZ — A', 'StatusA — Z', 'StatusZ — A']);
  // Looks the options up afresh on each call, so it also holds after a rerender; with no tick it
  // gives -1.
  const findTicked = () =>
    screen.getAllByRole('option').findIndex((option) => option.querySelector('.icon-tick'));
  expect(findTicked()).toBe(1);
  // Without a `dir` the value counts as ascending, hence index 2, "StatusA — Z". The list is still
  // open from the click above.
  rerender(<Sort value={{ type: 'status' }} columns={COLUMNS} onChange={onChange} />);
  expect([findTicked(), ...readAll('button')]).toEqual([2, 'Sorted:StatusA — Z']);

  // Picking the option that is already ticked is reported all the same.
  await user.click(screen.getAllByRole('option')[2] as HTMLElement);
  expect(onChange).toHaveBeenCalledExactlyOnceWith(
    expect.objectContaining({ value: 'status-asc' }),
  );
  // A type that matches no column leaves the label without a value.
  rerender(<Sort value={{ type: 'gone' }} columns={COLUMNS} />);
  expect(readAll('button')).toEqual(['Sorted:']);
});

test('names what is shown, and switches it', async () => {
  const onChange = vi.fn();
  const { user } = renderInKit(
    <Viewing
      optionsLeft={[
        { label: 'A', isSelected: true },
        { label: 'B', onChange },
      ]}
      optionsRight={[{ label: 'C', isSelected: true }]}
    />,
  );
  // The selected labels of both sides are joined into the text that opens the options.
  await user.click(screen.getByText('A, C'));
  await user.click(screen.getByText('B'));
  // B wasn't selected, so it hears its new state, true.
  expect(onChange).toHaveBeenCalledExactlyOnceWith(true);
});

test('links in a row keep their clicks from it', async () => {
  const onRow = vi.fn();
  const onClick = vi.fn();
  const { user } = renderInKit(
    <MemoryRouter>
      {/* biome-ignore lint/a11y: stands for a row */}
      <div onClick={onRow}>
        <HoverLink to="/a">Link</HoverLink>
        <HoverLink>Text</HoverLink>
        <HoverLinkIcon to="/b" label="Icon" disabled onClick={onClick} />
        <EmptyCell />
      </div>
    </MemoryRouter>,
  );
  await user.click(screen.getByText('Link'));
  await user.click(screen.getByText('Icon'));
  // The row hears neither click, yet the disabled icon still calls its own `onClick`.
  expect([onRow.mock.calls.length, onClick.mock.calls.length]).toEqual([0, 1]);
  // Without a `to` the link lets its click through to the row, as the empty cell's dash does,
  // which makes two.
  await user.click(screen.getByText('Text'));
  await user.click(screen.getByText('—'));
  expect(onRow).toHaveBeenCalledTimes(2);
});

test('an icon leads to its own target or holds what it is given', () => {
  // React logs what a render throws; the mock keeps that out of the test's output.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  expect(() => renderInKit(<HoverLinkIcon to="/a">x</HoverLinkIcon>)).toThrow(
    'Cannot specify both children and to props',
  );
});
