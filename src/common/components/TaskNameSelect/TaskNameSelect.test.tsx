/*
 * Tests the grouping and the validation as plain functions, then the select itself within a form
 * that holds its value. `open` renders that form with a store whose user has the given account
 * type, and hands back the mocks and the text input. The later tests type, click and clear as a
 * user would, and check what is reported and where the focus goes.
 */
import { act, screen } from '@testing-library/react';
import { type ComponentProps, createRef, useState } from 'react';
import { Provider } from 'react-redux';
import { expect, it, test, vi } from 'vitest';
import { AccountType } from '@/libs/constants/accounts';
import { renderInKit } from '@/ui/testing/renderInKit';
import { createTestStore } from '../../store/testing/createTestStore';
import { TaskNameSelect, type TaskNameSelectHandle } from '.';
import { groupTaskNameOptions, type OfferedTaskName } from './groupTaskNameOptions';
import { validateTaskName } from './validateTaskName';

/**
 * Between them these cover both groups, the empty name, a status given as text, a status of 0 and
 * a missing `billable`.
 */
const TASK_NAMES: OfferedTaskName[] = [
  { task_meta_id: 1, task_name: 'Design', billable: 1 },
  { task_meta_id: 2, task_name: '', billable: 0 },
  { task_meta_id: 3, task_name: 'Admin', billable: 0 },
  { task_meta_id: 4, task_name: 'Sync', billable: 1, min_integration_status: '2' },
  { task_meta_id: 5, task_name: 'Unknown', min_integration_status: 0 },
];
const EMPTY_NAME = { task_name: '' };

test('names stand in groups, without the empty one, and synced names are marked', () => {
  const groups = groupTaskNameOptions(TASK_NAMES).map(({ name, options }) => [
    name,
    options.map(({ label, iconRight }) => (iconRight ? `${label}, synced` : label)),
  ]);
  expect(groups).toEqual([
    ['Billable', ['Design', 'Sync, synced']],
    ['Non-Billable', ['Admin', 'Unknown']],
  ]);
  // The empty name is dropped, which leaves both groups without options, and such groups are left
  // out.
  expect(groupTaskNameOptions([EMPTY_NAME])).toEqual([]);
});

// Only the third row complains: the list is locked, no name is given and there is a real one to
// choose. In the last row the sole name is empty, so the user could not satisfy the rule.
test.each([
  ['open', 0, '', [{ task_name: 'Design' }], undefined],
  ['locked, with a name', 1, 'Typed', [{ task_name: 'Design' }], undefined],
  ['locked, without one', 1, '', [EMPTY_NAME, { task_name: 'Design' }], ['Please select a task']],
  ['locked, with none to choose', 1, '', [EMPTY_NAME], undefined],
] as const)('a task list that is %s', (_, locked_task_list, taskName, taskMetas, errors) => {
  expect(validateTaskName({ project: { locked_task_list }, taskName, taskMetas })).toEqual(errors);
});

type Props = Partial<ComponentProps<typeof TaskNameSelect>>;

/** Holds the value, as a form does. */
const Form = ({ onChange, ...props }: Props) => {
  // `props.value` is only the start; from then on the reported changes decide, so clearing really
  // empties the field.
  const [value, setValue] = useState(props.value);
  return (
    <TaskNameSelect
      project={{}}
      taskNames={TASK_NAMES}
      {...props}
      value={value}
      onChange={(change) => {
        setValue(change.taskName);
        onChange?.(change);
      }}
    />
  );
};

const open = (props: Props = {}, account_tid = AccountType.Admin) => {
  const onChange = vi.fn();
  const onInputChange = vi.fn();
  const store = createTestStore({ currentUser: { account_id: 1, admin_id: 1, account_tid } });
  const { user, unmount } = renderInKit(
    <Provider store={store}>
      <Form onChange={onChange} onInputChange={onInputChange} {...props} />
    </Provider>,
  );
  return { user, unmount, onChange, onInputChange, input: screen.getByRole('combobox') };
};

/**
 * What a cleared field reports; the rows below replace the members that a chosen or new name
 * changes.
 */
const NO_TASK = { isCreate: false, taskName: undefined, taskMetaId: null, nonBillable: false };

// "Unknown" has no `billable`, so it stands in the non-billable group and is still reported with
// `nonBillable` false, for which a 0 is needed. " Paint " is reported without its spaces, though
// `onInputChange` hears them.
test.each([
  ['Admin', { ...NO_TASK, taskName: 'Admin', taskMetaId: 3, nonBillable: true }],
  ['Unknown', { ...NO_TASK, taskName: 'Unknown', taskMetaId: 5 }],
  [' Paint ', { ...NO_TASK, taskName: 'Paint', isCreate: true }],
])('"%s" is reported with all that is known of it', async (typed, change) => {
  const { user, input, onChange, onInputChange } = open();
  await user.click(input);
  await user.keyboard(`${typed}{Enter}`);
  expect(onInputChange).toHaveBeenLastCalledWith(typed);
  expect(onChange).toHaveBeenCalledExactlyOnceWith(change);
});

it('opens at the first click after it was cleared', async () => {
  const { user, input, onChange } = open({ value: 'Design' });
  // A field that starts with a value doesn't take the focus, so the clicks below do all the work.
  expect(document.activeElement).not.toBe(input);
  await user.click(screen.getByRole('button', { name: 'Clear value' }));
  expect(onChange).toHaveBeenCalledExactlyOnceWith(NO_TASK);
  await user.click(input);
  // Five names without the empty one leave four, and the cleared text filters none of them out.
  expect(screen.getAllByRole('option')).toHaveLength(4);
});

it('only filters for those who may not create names', async () => {
  const project = { locked_task_list: 1 } as const;
  // The list is locked and offers no empty name, so the field can't be cleared and the clear
  // button is missing.
  const taskNames = [{ task_meta_id: 1, task_name: 'Design' }];
  const props = { project, taskNames, value: 'Design' };
  const { user, input, onInputChange } = open(props, AccountType.Member);
  expect(screen.queryByRole('button', { name: 'Clear value' })).toBeNull();
  await user.click(input);
  await user.keyboard('Paint');
  expect(screen.queryAllByRole('option')).toEqual([]);
  expect(onInputChange).not.toHaveBeenCalled();
});

it('takes the focus when it is empty, and when it is told to', () => {
  const { input, unmount } = open();
  expect(document.activeElement).toBe(input);
  // With two fields on the page, `getByRole` would find two comboboxes and throw.
  unmount();

  const ref = createRef<TaskNameSelectHandle>();
  // The value is what keeps the focus away here; `isFirstTask` only hides the label.
  const { input: filled } = open({ ref, value: 'Design', isFirstTask: true });
  expect(document.activeElement).not.toBe(filled);
  act(() => ref.current?.focus());
  expect(document.activeElement).toBe(filled);
});
