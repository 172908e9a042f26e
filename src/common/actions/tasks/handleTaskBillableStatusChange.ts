import type { Phase } from '@/libs/types/phase';
import type { Project } from '@/libs/types/project';
import type { StoredTask } from '@/libs/types/task';
import type { EditedTask } from './actionRecords';

type Place = Pick<EditedTask, 'project_id' | 'phase_id'>;

const isSameId = (id: number | undefined, other: number | undefined) =>
  Number(id ?? 0) === Number(other ?? 0);

/** A task that moves to another project or phase follows that one's billing, as far as it is known. */
export const handleTaskBillableStatusChange = <Edited extends EditedTask>(
  previous: StoredTask | undefined,
  task: Edited,
  projects: Readonly<Record<string, Project>>,
  phases: Readonly<Record<string, Phase>>,
): Edited => {
  if (!previous?.project_id) return task;
  const isMoved =
    !isSameId(previous.project_id, task.project_id) || !isSameId(previous.phase_id, task.phase_id);
  if (!isMoved) return task;

  const isNonBillable = ({ project_id, phase_id }: Place): boolean | undefined => {
    const flag = (phase_id ? phases[phase_id] : projects[project_id])?.non_billable;
    // A bulk edit leaves 1 or 0 in place of true or false.
    return flag == null ? undefined : Boolean(flag);
  };
  const willBeNonBillable = isNonBillable(task);
  if (task.billable === 1 && willBeNonBillable) return { ...task, billable: 0 };
  const becomesBillable = willBeNonBillable === false && isNonBillable(previous);
  return task.billable === 0 && becomesBillable ? { ...task, billable: 1 } : task;
};
