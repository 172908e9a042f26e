/*
 * Offers task names in a select and turns what the user picks, creates or clears into one change
 * object. The parent owns the value: a choice is looked up in `taskNames` for its id and billing,
 * reported through `onChange`, and shown once the new value comes back. A locked task list puts a
 * lock on the label and limits clearing, while the user's rights on the project decide whether new
 * names can be made.
 */
import {
  type ComponentProps,
  type Ref,
  useImperativeHandle,
  useMemo,
  useRef,
  useState,
} from 'react';
import type { Project } from '@/libs/types/project';
import VirtualSelect, { type SelectInstance, type SelectRow } from '@/ui/deprecated/VirtualSelect';
import { Rights } from '../../lib/acl/rights';
import type { RuleProject } from '../../lib/acl/types';
import { getUser } from '../../selectors/currentUser/getUser';
import { useAppSelectorStrict } from '../../store';
import { groupTaskNameOptions, type OfferedTaskName } from './groupTaskNameOptions';
import { TaskNameLabel } from './TaskNameLabel';

export type TaskNameChange = {
  /** The user chose to make a new name of the typed text. */
  isCreate: boolean;
  /** None when the field was cleared. */
  taskName?: string;
  /**
   * Null for a cleared field, and for a name that isn't among those offered or has no id.
   */
  taskMetaId: number | null;
  /**
   * True only if the chosen name's `billable` is 0; a name without that field gives false.
   */
  nonBillable: boolean;
};

export type TaskNameSelectHandle = Pick<SelectInstance, 'settle'> & { focus: () => void };

type SelectProps = ComponentProps<typeof VirtualSelect>;

type TaskNameSelectProps = Pick<
  SelectProps,
  | 'autoFocus'
  | 'hideDropdownIcon'
  | 'onEnter'
  | 'onFocus'
  | 'onInputMouseDown'
  | 'placeholder'
  | 'settlesText'
  | 'style'
> & {
  project?: (RuleProject & Pick<Project, 'locked_task_list'>) | null;
  taskNames?: readonly OfferedTaskName[] | null;
  value?: string;
  onChange: (change: TaskNameChange) => void;
  /** Hears of typed text from those alone who may create task names. */
  onInputChange?: (text: string) => void;
  onBlur?: SelectProps['onInputBlur'];
  taskErrors?: readonly string[];
  /** Hides the label, which keeps its place. */
  isFirstTask?: boolean;
  ref?: Ref<TaskNameSelectHandle>;
};

export const TaskNameSelect = ({
  project,
  taskNames,
  value = '',
  onChange,
  onInputChange,
  onBlur,
  taskErrors,
  isFirstTask,
  autoFocus = !value,
  hideDropdownIcon,
  ref,
  ...selectProps
}: TaskNameSelectProps) => {
  const user = useAppSelectorStrict(getUser);
  const field = useRef<HTMLDivElement>(null);
  const select = useRef<SelectInstance>(null);
  // Both methods read their ref when they are called, and do nothing while it is empty.
  useImperativeHandle(ref, () => ({
    // The ref holds the surrounding div, so the input has to be looked up inside it.
    focus: () => field.current?.querySelector('input')?.focus(),
    settle: () => select.current?.settle(),
  }));

  // The select takes a later change for a focus that is still to come, and then stays closed.
  const [isFocusedFirst] = useState(autoFocus);
  // Grouped anew when `taskNames` is another array, so a parent that builds the array at each
  // render gains nothing from this.
  const groupedOptions = useMemo(() => groupTaskNameOptions(taskNames), [taskNames]);

  const isLocked = project?.locked_task_list === 1;
  // With a locked list the field can be cleared only if an empty name is among those offered. A
  // missing list gives undefined, which hides the clear icon too.
  const isNullable = !isLocked || taskNames?.some(({ task_name }) => task_name === '');
  const mayCreate = Rights.canCreateTaskMeta(user, { project });

  const handleChange = (option: SelectRow | '') => {
    const taskName = option ? String(option.label) : undefined;
    // A cleared field arrives as an empty string and makes `taskName` undefined, which matches no
    // offered name, so the id falls back to null and `nonBillable` to false. Names must match
    // exactly, and the first of several equal ones gives the id and the billing.
    const chosen = taskNames?.find(({ task_name }) => task_name === taskName);
    onChange({
      isCreate: option !== '' && option.isCreate === true,
      taskName,
      taskMetaId: chosen?.task_meta_id ?? null,
      nonBillable: chosen?.billable === 0,
    });
  };

  // `selectProps` is spread first, so the props set after it win.
  return (
    <VirtualSelect
      {...selectProps}
      ref={field}
      vsRef={(instance) => {
        select.current = instance;
      }}
      label={<TaskNameLabel hidden={isFirstTask} locked={isLocked} />}
      aria-label="Task"
      groupedOptions={groupedOptions}
      value={value}
      errors={taskErrors}
      creatable={mayCreate}
      hideClearIcon={!isNullable}
      hideDropdownIcon={hideDropdownIcon || groupedOptions.length === 0}
      clearInputOnDropdownOpen={false}
      visibleItems={6}
      autoFocus={isFocusedFirst}
      onChange={handleChange}
      onInputChange={
        mayCreate && onInputChange ? ({ target }) => onInputChange(target.value) : undefined
      }
      onInputBlur={onBlur}
    />
  );
};
