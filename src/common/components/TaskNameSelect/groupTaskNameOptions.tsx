/*
 * Turns the offered task names into the option groups of the select, billable ones first. The
 * empty name is dropped beforehand and a group without options is left out, so a missing list
 * gives an empty array.
 */
import type { TaskMeta } from '@/libs/types/taskMeta';
import SyncWhiteLrg from '@/ui/deprecated/Icons/icon-sync-white-lrg';
import type { OptionGroup, SelectOption } from '@/ui/deprecated/VirtualSelect';

/** A name to choose from; an outside integration may tell its status as text. */
export type OfferedTaskName = Pick<TaskMeta, 'task_name'> &
  Partial<Pick<TaskMeta, 'task_meta_id' | 'billable'>> & {
    min_integration_status?: number | string | null;
  };

/**
 * The status is made a number before it is compared: "2" gets the icon, while 0, null and a
 * missing one (NaN) don't.
 */
const toOption = ({ task_name, min_integration_status }: OfferedTaskName): SelectOption => ({
  label: task_name,
  value: task_name,
  iconRight:
    Number(min_integration_status) > 0 ? <SyncWhiteLrg size={24} color="#868d92" /> : undefined,
});

export const groupTaskNameOptions = (
  taskNames: readonly OfferedTaskName[] | null | undefined,
): OptionGroup[] => {
  const named = taskNames?.filter(({ task_name }) => task_name !== '') ?? [];
  // A missing `billable` counts as non-billable here.
  const isBillable = ({ billable }: OfferedTaskName) => billable === 1;
  return [
    { name: 'Billable', options: named.filter(isBillable).map(toOption) },
    { name: 'Non-Billable', options: named.filter((each) => !isBillable(each)).map(toOption) },
  ].filter(({ options }) => options.length > 0);
};
