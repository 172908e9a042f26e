import type { Component } from 'react';
import type { NotesNode } from '@/libs/notes/notesDocument';
import { toDbFormat } from '@/libs/notes/toDbFormat';
import { getField } from '@/libs/utils/records';

type FormState<Form> = {
  form: Form;
  /** Missing for a field without errors. */
  formErrors: { [Key in keyof Form]?: readonly string[] };
};

type FormOwner<Form> = Pick<Component<unknown, FormState<Form>>, 'state' | 'setState'>;

/** The new value, and what else the change says of the form. */
const readChange = (change: unknown): [value: unknown, notes?: { notes_meta: unknown }] => {
  if (getField(change, 'type') === 'change') {
    return [getField(getField(change, 'currentTarget'), 'value')];
  }
  const value = getField(change, 'value');
  if (value !== undefined) return [value];

  const text = getField(change, 'text');
  if (text === undefined) return [change];
  const { notes_meta } = toDbFormat(getField(change, 'children') as NotesNode[]);
  return [text, { notes_meta }];
};

/**
 * What ties a field of any kind to its place in a form: `onChange` takes an input's event, a chosen
 * option, the value of a notes editor, or the bare value.
 */
export const bindVal = <Form extends object, Key extends keyof Form>(
  owner: FormOwner<Form>,
  key: Key,
  /** Takes the place of an empty value, 0 included. */
  defaultValue?: Form[Key],
  /** A change to a value that it refuses is dropped. */
  validationFn?: (value: Form[Key]) => boolean,
  getAdditionalFormState?: (value: Form[Key]) => Partial<Form> | null | undefined,
) => ({
  value: owner.state.form[key],
  errors: owner.state.formErrors[key] ?? [],
  onChange: (change: unknown) => {
    const [changed, notes] = readChange(change);
    const isKept = !!changed || defaultValue === undefined;
    const value = (isKept ? changed : defaultValue) as Form[Key];
    if (validationFn && !validationFn(value)) return;

    const additional = getAdditionalFormState?.(value);
    owner.setState(({ form, formErrors }) => ({
      form: { ...form, [key]: value, ...additional, ...notes },
      formErrors: { ...formErrors, [key]: [] },
    }));
  },
});
