import type { ProjectStatus } from '@/libs/types/project';
import type { Task } from '@/libs/types/task';
import { TaskStatusEnum } from '@/libs/types/taskStatus';

/** A flag is 1 or 0 in the service's records, true or false in the store's; lists lack some. */
type Flagged = {
  status?: ProjectStatus;
  tentative?: number | boolean | null;
  non_billable?: number | boolean | null;
};

type Inherited = Partial<Pick<Task, 'status' | 'billable'>>;

/** What these fields of a project or a phase say of its tasks. */
export const toTaskFields = ({ status, tentative, non_billable }: Flagged): Inherited => ({
  ...(tentative != null && {
    status: Number(tentative) === 1 ? TaskStatusEnum.Tentative : TaskStatusEnum.Scheduled,
  }),
  ...(status != null && { status }),
  ...(non_billable != null && { billable: Number(non_billable) ? 0 : 1 }),
});

/** The new value; none when either record lacks the field. */
const ifChanged = <Value>(now: Value, before: unknown) =>
  now != null && before != null && Number(now) !== Number(before) ? now : undefined;

/** What a change of a project or a phase changes in its tasks. */
export const getInheritedFields = (parent: Flagged, previous: Flagged = {}): Inherited =>
  toTaskFields({
    status: ifChanged(parent.status, previous.status),
    tentative: ifChanged(parent.tentative, previous.tentative),
    non_billable: ifChanged(parent.non_billable, previous.non_billable),
  });
