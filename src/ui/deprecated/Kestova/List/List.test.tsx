import { screen } from '@testing-library/react';
import { forwardRef } from 'react';
import { expect, test, vi } from 'vitest';
import { renderInKit } from '@/ui/testing/renderInKit';
import { List } from './List';

const { Separator } = List;
const a = { label: 'A' };
const b = { name: '', title: 'B' };
const empty = { value: 1, label: false };
const Note = forwardRef(() => <p>Note</p>);

test.each([
  ['at the ends and several in a row', [Separator, a, Separator, Separator, b, Separator], 'A|B'],
  ['two that lead', [Separator, Separator, a, b], 'AB'],
  ['beside rows that show nothing', [empty, Separator, a, Separator, empty], 'A'],
  ['around such a row', [a, Separator, empty, Separator, b], 'A|B'],
  ['beside a component', [Note, Separator, a], 'Note|A'],
])('lines stand between rows only: %s', (_, options, drawn) => {
  renderInKit(<List options={options} />);
  const parts = [...screen.getByRole('menu').children];
  expect(parts.map((part) => (part.matches('hr') ? '|' : part.textContent)).join('')).toBe(drawn);
});

test('the chosen row is found by value or mode, also as a text, or says so itself', () => {
  const options = [
    { label: 'Value', value: 2 },
    { label: 'Mode', mode: '2' },
    { label: 'Selected', selected: true },
    { label: 'Hotkey', value: 2, key: 'last', hotkey: 'h' },
    { label: 'Other', value: 3 },
  ];
  renderInKit(<List options={options} value="2" />);
  const chosen = screen.getAllByRole('menuitemradio', { checked: true });
  expect(chosen.map((row) => row.textContent)).toEqual(['Value', 'Mode', 'Selected', 'HotkeyH']);
  expect(document.querySelectorAll('svg')).toHaveLength(4);
});

test('reports the clicked option, by pointer and by key, unless it is inert', async () => {
  const onClick = vi.fn();
  const inert = { label: 'Off', clickable: false };
  const { user } = renderInKit(<List options={[Note, Separator, a, inert, b]} onClick={onClick} />);
  await user.click(screen.getByRole('menuitem', { name: 'A' }));
  await user.click(screen.getByRole('menuitem', { name: 'Off' }));
  await user.tab();
  await user.keyboard('{ArrowDown}{Enter}');
  expect(onClick.mock.calls).toEqual([[a], [b]]);
});
