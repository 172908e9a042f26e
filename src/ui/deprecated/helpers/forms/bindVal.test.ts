/*
 * Tests how `bindVal` reads the value out of different kinds of change, clears the errors of its
 * own field alone and drops a refused change. A plain object with `state` and `setState` takes the
 * place of a component, so that the whole state can be compared after `onChange`.
 */
import { expect, test, vi } from 'vitest';
import { toUiFormat } from '@/libs/notes/toUiFormat';
import { bindVal } from './bindVal';

type Form = { name: unknown; client: string; notes_meta?: unknown };
type State = {
  form: Form;
  formErrors: { name?: readonly string[]; client?: readonly string[] };
};

const createOwner = () => {
  const owner = {
    state: {
      form: { name: 'Old', client: 'Alder' },
      formErrors: { name: ['Wrong'], client: ['Unknown'] },
    } as State,
    setState: vi.fn((update: unknown) => {
      // Handles only updates given as a function, and applies them at once to the latest state; an
      // object would throw here.
      const getNext = update as (previous: State) => State;
      owner.state = { ...owner.state, ...getNext(owner.state) };
    }),
  };
  return owner;
};

/**
 * `start` is the place of "a.com" in "See a.com", counted from 0.
 */
const LINK = { type: 'link', start: 4, text: 'a.com', href: 'https://a.com' };

// A bare 0 is empty and gives way to the default 1, while `null` without a default stays `null`.
test.each<[string, change: unknown, defaultValue: unknown, Partial<Form>]>([
  ['event', { type: 'change', currentTarget: { value: 'New' } }, undefined, { name: 'New' }],
  ['emptied input', { type: 'change', currentTarget: { value: '' } }, '0', { name: '0' }],
  ['option', { value: 5, label: 'Five', text: 'Not this' }, 1, { name: 5 }],
  ['option of nothing', { value: null }, undefined, { name: null }],
  ['bare 0', 0, 1, { name: 1 }],
  ['bare list', ['a'], undefined, { name: ['a'] }],
  [
    'notes',
    { text: 'See a.com', children: toUiFormat({ notes: 'See a.com', notes_meta: [LINK] }) },
    undefined,
    { name: 'See a.com', notes_meta: [LINK] },
  ],
])('takes the value of an %s, and its errors go', (_, change, defaultValue, expected) => {
  const owner = createOwner();
  bindVal(owner, 'name', defaultValue).onChange(change);
  expect(owner.state).toEqual({
    form: { client: 'Alder', ...expected },
    formErrors: { name: [], client: ['Unknown'] },
  });
});

// Both bindings are made before either change, so the second would undo the first if `onChange`
// wrote back the form it was bound with. The additional fields are spread after the value, hence
// "Wins" and not "New".
test('two fields that change together both land, with what goes with them', () => {
  const owner = createOwner();
  const name = bindVal(owner, 'name', undefined, undefined, () => ({ name: 'Wins' }));
  const client = bindVal(owner, 'client');
  name.onChange('New');
  client.onChange('Birch');
  expect(owner.state.form).toEqual({ name: 'Wins', client: 'Birch' });
  expect(bindVal(owner, 'client')).toMatchObject({ value: 'Birch', errors: [] });
});

test('a refused change leaves the value and its errors', () => {
  const owner = createOwner();
  bindVal(owner, 'name', undefined, () => false).onChange('New');
  expect(owner.setState).not.toHaveBeenCalled();
});
