/*
 * Shows the select for task names with open and locked lists, with and without names, and without
 * a label. A small form-like wrapper holds the value, passes it to the select, and takes back both
 * chosen names and typed text. It also writes what it was told, in order, as JSON into a hidden
 * output, where tests can read it.
 */
import { useState } from 'react';
import { Provider } from 'react-redux';
import { type TaskNameChange, TaskNameSelect } from '@/common/components/TaskNameSelect';
import type { OfferedTaskName } from '@/common/components/TaskNameSelect/groupTaskNameOptions';
import { AccountType } from '@/libs/constants/accounts';
import { createTimerAppStore } from '@/page/store/createTimerAppStore';
import type { Entry } from '../Entry';

/**
 * The names differ in billable and integration status, and two of them contain "design", so typing
 * that word matches more than one.
 */
const TASK_NAMES: OfferedTaskName[] = [
  { task_meta_id: 1, task_name: 'App design', billable: 1 },
  { task_meta_id: 2, task_name: 'Design', billable: 1 },
  { task_meta_id: 3, task_name: 'Handover', billable: 1, min_integration_status: '2' },
  { task_meta_id: 4, task_name: 'Internal meeting', billable: 0 },
];

/**
 * The cast lets the store start with only the few user fields given here.
 */
const admin = createTimerAppStore({
  currentUser: { account_id: 1, admin_id: 1, account_tid: AccountType.Admin } as never,
});

/**
 * A state may set any prop of the select, but has to give a name, which labels the section around
 * it.
 */
type FieldProps = Partial<Parameters<typeof TaskNameSelect>[0]> & { name: string };

/** Keeps what it is told, as a form does, and shows it to the tests. */
const Field = ({ name, value: start = '', ...props }: FieldProps) => {
  // The given value only starts the field off; later it follows the callbacks. Other props are
  // spread after the defaults and can replace them, whereas the value and both callbacks come last
  // and stay under the field's control.
  const [value, setValue] = useState(start);
  const [told, setTold] = useState<(TaskNameChange | string)[]>([]);
  // Appends to the latest list, so two calls within one event are both kept.
  const tell = (change: TaskNameChange | string) => setTold((last) => [...last, change]);
  return (
    <section style={{ width: 288 }} aria-label={name}>
      <TaskNameSelect
        project={{}}
        taskNames={TASK_NAMES}
        autoFocus={false}
        {...props}
        value={value}
        onChange={(change) => {
          // A change without a task name empties the field.
          setValue(change.taskName ?? '');
          tell(change);
        }}
        onInputChange={(text) => {
          setValue(text);
          // Typed text is recorded as a plain string and a choice as an object, so the output
          // tells them apart.
          tell(text);
        }}
      />
      <output hidden>{JSON.stringify(told)}</output>
    </section>
  );
};

export default {
  title: 'Task name select',
  group: 'Shared widgets',
  isAlwaysLight: true,
  states: {
    'none, chosen': (
      <Provider store={admin}>
        <Field name="Open" />
        <Field name="Chosen" value="Design" />
      </Provider>
    ),
    'locked list': (
      <Provider store={admin}>
        <Field
          name="Locked"
          project={{ locked_task_list: 1 }}
          taskErrors={['Please select a task']}
        />
        <Field name="Without names" project={{ locked_task_list: 1 }} taskNames={[]} />
      </Provider>
    ),
    'below another': (
      <Provider store={admin}>
        <Field name="Unlabelled" isFirstTask hideDropdownIcon />
      </Provider>
    ),
  },
} satisfies Entry;
