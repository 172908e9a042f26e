import { act, fireEvent, screen } from '@testing-library/react';
import type { ComponentProps } from 'react';
import { describe, expect, it, test, vi } from 'vitest';
import { logger } from '@/libs/logger/logger';
import { renderInKit } from '@/ui/testing/renderInKit';
import VirtualSelect, { type SelectInstance, type SelectOption } from '.';

const toOptions = (names: string): SelectOption[] =>
  names.split(', ').map((name, index) => ({ value: String(index + 1), label: name }));

const OPTIONS = toOptions('App design, Design review, Design, Build');
const GROUPS = [
  { name: 'Alder Books', value: 'alder', options: toOptions('Website, Reading app') },
  { name: 'Harbour Museum', value: 'harbour', options: [{ value: 9, label: 'Audio guide' }] },
];

type Props = Partial<ComponentProps<typeof VirtualSelect>>;

const open = async (props: Props) => {
  const onChange = vi.fn();
  const draw = (more?: Props) => (
    <VirtualSelect
      {...(props.groupedOptions ? {} : { options: OPTIONS })}
      onChange={onChange}
      {...props}
      {...more}
    />
  );
  const { user, rerender } = renderInKit(draw());
  const input = screen.getByRole<HTMLInputElement>('combobox');
  await user.click(input);
  return { user, input, onChange, update: (more: Props) => rerender(draw(more)) };
};

const getRows = () => screen.queryAllByRole('option').map(({ textContent }) => textContent);
const getHighlighted = () => screen.queryByRole('option', { selected: true })?.textContent;

describe('what is offered', () => {
  test.each<[string, Props, string, string[]]>([
    ['all that contain the text', {}, 'SIGN', ['App design', 'Design review', 'Design']],
    ['starts', { filterUsingStartsWith: true }, 'des', ['Design review', 'Design']],
    [
      'what is not disallowed',
      { disallowedOptions: [{ value: '3' }] },
      'design r',
      ['Design review'],
    ],
    ['no number for a text', { disallowedOptions: [{ value: 4 }] }, 'build', ['Build']],
    ['a group by its name', { groupedOptions: GROUPS }, 'alder', ['Website', 'Reading app']],
    ['a new value', { creatable: true }, ' Buil', ['Add " Buil"'.replace(' B', 'B')]],
    ['a new value, after the others', { creatable: true }, 'buil', ['Build', 'Add "buil"']],
    ['a known value once', { creatable: true }, 'build', ['Build']],
    [
      'a name with the keyboard’s apostrophe',
      { creatable: true, options: [{ value: 1, label: 'Client’s copy' }] },
      "client's copy",
      ['Client’s copy'],
    ],
    ['a known value with a space', { creatable: true }, 'build ', ['Add "build"']],
    [
      'no new value that is disallowed',
      { creatable: true, disallowedOptions: [{ value: 0, label: 'Sales' }] },
      'sales',
      [],
    ],
    ['nothing to see', { creatable: true, hideCreateOption: true }, 'new', []],
  ])('%s', async (_, props, text, rows) => {
    const { user } = await open(props);
    await user.keyboard(text);
    expect(getRows()).toEqual(rows);
  });

  it('has a header for each group that has rows, and tells all of a group', async () => {
    const onSelectGroupAll = vi.fn();
    const { user } = await open({ groupedOptions: GROUPS, onSelectGroupAll });
    await user.keyboard('app');
    expect(screen.queryByText('Harbour Museum')).toBeNull();
    await user.click(screen.getByText('All'));
    const [options] = onSelectGroupAll.mock.calls[0] ?? [];
    expect(options).toMatchObject([{ label: 'Website' }, { label: 'Reading app' }]);
    expect(getRows()).toEqual(['Reading app']);
  });

  it('refuses two lists, and reports values that stand there twice', () => {
    const log = vi.spyOn(logger, 'error').mockImplementation(() => {});
    renderInKit(<VirtualSelect options={[...OPTIONS, ...OPTIONS]} onChange={vi.fn()} />);
    expect(log).toHaveBeenCalledWith('Found duplicate values in options');

    vi.spyOn(console, 'error').mockImplementation(() => {});
    const both = <VirtualSelect options={[]} groupedOptions={[]} onChange={vi.fn()} />;
    expect(() => renderInKit(both)).toThrow('Provide either options OR groupedOptions');
  });
});

describe('the value', () => {
  test.each<[string, Props, string]>([
    ['a number for the same text', { value: 3 }, 'Design'],
    [
      'the label for when it is chosen',
      { value: 1, options: [{ value: 1, label: 'Jan', selectedLabel: 'January' }] },
      'January',
    ],
    ['a free value', { value: 'Sales', creatable: true }, 'Sales'],
    ['no unknown value', { value: 'Sales' }, ''],
  ])('shows %s', (_, props, text) => {
    renderInKit(<VirtualSelect options={OPTIONS} onChange={vi.fn()} {...props} />);
    expect(screen.getByRole<HTMLInputElement>('combobox').value).toBe(text);
  });

  it('is the first option where there has to be one', () => {
    const onChange = vi.fn();
    renderInKit(<VirtualSelect options={OPTIONS} nonNullable onChange={onChange} />);
    renderInKit(<VirtualSelect options={OPTIONS} nonNullable value={0} onChange={onChange} />);
    expect(onChange.mock.calls).toMatchObject([[{ value: '1' }]]);
  });
});

it('keeps the highlight on its option when others come in', async () => {
  const { user, onChange, update } = await open({});
  await user.keyboard('design{ArrowDown}');
  expect(getHighlighted()).toBe('App design');
  update({ options: [{ value: '0', label: 'New design' }, ...OPTIONS] });
  expect(getHighlighted()).toBe('App design');
  await user.keyboard('{Enter}');
  expect(onChange).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ value: '1' }));
});

it('highlights in the place of a row that is gone only what the typed text finds', async () => {
  const { user, onChange, update } = await open({ creatable: true });
  await user.keyboard('{ArrowDown}');
  expect(getHighlighted()).toBe('App design');
  update({ options: [{ value: '5', label: 'Redesign' }] });
  await user.keyboard('{Enter}');
  expect(onChange).not.toHaveBeenCalled();

  await user.keyboard('Audit');
  expect(getHighlighted()).toContain('Add');
  update({ options: [{ value: '6', label: 'Audit' }] });
  await user.keyboard('{Enter}');
  expect(onChange).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ value: '6' }));
});

it('chooses nothing by a text that was emptied', async () => {
  const { user, onChange } = await open({});
  await user.keyboard('d{Backspace}{Enter}{Tab}');
  expect(onChange).not.toHaveBeenCalled();
});

it('lets go of a pressed row when the button is released on the input', async () => {
  const { user, input, onChange } = await open({});
  await user.pointer([
    { keys: '[MouseLeft>]', target: screen.getByText('Design') },
    { keys: '[/MouseLeft]', target: input },
  ]);
  await user.keyboard('{ArrowDown}{Enter}');
  expect(onChange).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ label: 'Build' }));
});

it('lets Enter through to a form with a new value that is only typed', async () => {
  const onKeyDown = vi.fn();
  const onChange = vi.fn();
  const { user } = renderInKit(
    // biome-ignore lint/a11y/noStaticElementInteractions: it listens only
    <div onKeyDown={({ key, isDefaultPrevented }) => onKeyDown(key, isDefaultPrevented())}>
      <VirtualSelect options={OPTIONS} creatable hideCreateOption onChange={onChange} />
    </div>,
  );
  await user.click(screen.getByRole('combobox'));
  await user.keyboard('x{Enter}');
  expect(onKeyDown).toHaveBeenLastCalledWith('Enter', false);
  expect(onChange).toHaveBeenCalledWith(expect.objectContaining({ value: 'x', isCreate: true }));

  // Of what is listed, Enter is the choice alone, and Escape closes the list alone.
  await user.keyboard('{ArrowDown}des{Enter}{ArrowDown}{Escape}');
  expect(onKeyDown).not.toHaveBeenCalledWith('Escape', expect.anything());
  await user.keyboard('{Escape}');
  expect(onKeyDown).toHaveBeenLastCalledWith('Escape', false);
  expect(onKeyDown.mock.calls.filter(([key]) => key === 'Enter')).toHaveLength(1);
});

it('spends no key on a list without rows, but on typed text', async () => {
  const onKeyDown = vi.fn();
  const { user } = renderInKit(
    // biome-ignore lint/a11y/noStaticElementInteractions: it listens only
    <div onKeyDown={({ key, isDefaultPrevented }) => onKeyDown(key, isDefaultPrevented())}>
      <VirtualSelect options={[]} onChange={vi.fn()} />
    </div>,
  );
  const input = screen.getByRole<HTMLInputElement>('combobox');
  await user.click(input);
  await user.keyboard('{Escape}');
  expect(onKeyDown.mock.calls).toEqual([['Escape', false]]);

  await user.keyboard('x{Escape}');
  expect(input.value).toBe('');
  expect(onKeyDown.mock.calls).toEqual([
    ['Escape', false],
    ['x', false],
  ]);
});

it('opens at the second request where it has the focus from the start', async () => {
  const { user } = renderInKit(<VirtualSelect options={OPTIONS} autoFocus onChange={vi.fn()} />);
  const input = screen.getByRole('combobox');
  expect(document.activeElement).toBe(input);
  expect(getRows()).toEqual([]);
  await user.click(input);
  expect(getRows()).toHaveLength(4);
});

it('chooses the only row when the field is left', async () => {
  const { user, input, onChange } = await open({ autoSelectOnBlur: true });
  await user.keyboard('des');
  fireEvent.blur(input);
  expect(onChange).not.toHaveBeenCalled();
  await user.keyboard('ign re');
  fireEvent.blur(input);
  expect(onChange).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ value: '2' }));
});

describe('typed text that counts when the field is left', () => {
  test.each([
    ['finds one', 'buil', 'Build'],
    ['names one that others contain', ' design ', 'Design'],
    ['finds several', 'des', ''],
    ['finds none', 'x', ''],
    ['was emptied', 'x{Backspace}', ''],
    ['is what it was', '{End}s{Backspace}', undefined],
    ['was never there', '{Shift}', undefined],
  ])('%s', async (_, text, label) => {
    const { user, input, onChange } = await open({
      value: 1,
      settlesText: true,
      clearInputOnDropdownOpen: false,
    });
    // The list has selected it, for the next letter to replace.
    if (label !== undefined) input.select();
    await user.keyboard(text);
    await user.click(document.body);
    const choice = label ? expect.objectContaining({ label }) : label;
    expect(onChange.mock.calls).toEqual(choice === undefined ? [] : [[choice, true]]);
  });
});

it('is driven by those who hold it', async () => {
  let select: SelectInstance | undefined;
  const onEmptyBackspace = vi.fn();
  const { user, onChange, update } = await open({
    vsRef: (instance) => {
      select = instance;
    },
    keepFocusAfterSelect: true,
    onEmptyBackspace,
    onInputKeyDown: ({ key }) => key === 'ArrowUp',
  });
  await user.keyboard('{Backspace}desi');
  expect(onEmptyBackspace).toHaveBeenCalledOnce();
  expect(select?.state.inputVal).toBe('desi');

  // The list stays open, without what has been chosen.
  await user.keyboard('{ArrowUp}{Enter}');
  update({ disallowedOptions: [{ value: '1', label: 'App design' }] });
  expect(getRows()).toEqual(['Design review', 'Design']);
  expect(getHighlighted()).toBe('Design review');
  expect(onChange).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ value: '1' }));

  act(() => select?.hideDropdown());
  expect(getRows()).toEqual([]);
  act(() => select?.showDropdown());
  expect(getRows()).toHaveLength(3);
});
