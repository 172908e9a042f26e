import type { ScheduleEntity } from '@/common/dunavo/types/entities';
import { TimeoffStatuses } from '@/libs/types/timeoffStatus';
import type { Confirm, ConfirmRequest } from '../DialogRequests';
import type { RecordEdit } from '../ScheduleEdit';

const ask = (
  confirm: Confirm,
  request: Omit<ConfirmRequest, 'onConfirm' | 'onCancel'>,
): Promise<boolean> =>
  new Promise((resolve) => {
    confirm({ ...request, onConfirm: () => resolve(true), onCancel: () => resolve(false) });
  });

/** Ids from forms are texts, and no phase is 0, null or missing. */
const isOtherId = (one: unknown, other: unknown): boolean =>
  Number(one ?? 0) !== Number(other ?? 0);

const breaksLink = ({ entity, originalEntity }: RecordEdit): boolean =>
  Boolean(entity.root_task_id && originalEntity) &&
  (isOtherId(entity.project_id, originalEntity?.project_id) ||
    isOtherId(entity.phase_id, originalEntity?.phase_id));

const isBeingApproved = (timeoff: ScheduleEntity | undefined): boolean => {
  const { status, status_request }: ScheduleEntity & { status_request?: unknown } = timeoff ?? {};
  return Boolean(status_request) && status === TimeoffStatuses.APPROVED;
};

/** Gives nothing where no link breaks. */
export const askAboutLinks = (
  confirm: Confirm,
  changes: readonly RecordEdit[],
): Promise<boolean> | undefined =>
  changes.some(breaksLink)
    ? ask(confirm, {
        title: 'Update linked task?',
        message: (
          <p>Are you sure? Changing a linked task's project or phase will break the link.</p>
        ),
      })
    : undefined;

/** Asks before a time off removes what it comes to lie over. Gives nothing where there is none. */
export const askAboutConflicts = async (
  confirm: Confirm,
  changes: readonly RecordEdit[],
): Promise<boolean | undefined> => {
  const conflicts = changes.filter(({ parentAssociation }) => parentAssociation);
  const [conflict] = conflicts;
  if (!conflict) return undefined;
  if (conflicts.every(({ hasRights }) => hasRights)) {
    return ask(confirm, {
      title: 'Conflicts will be deleted',
      message: (
        <p>
          Are you sure? Scheduled tasks, time off and logged time already on these dates will be
          removed.
        </p>
      ),
    });
  }
  const verb = isBeingApproved(conflict.parentAssociation) ? 'approve' : 'schedule';
  await ask(confirm, {
    title: 'Conflicts need to be resolved',
    message: (
      <p>
        {`Scheduled tasks, time off and logged time already on these dates need to be removed by a Project Manager before you can ${verb} this time off request.`}
      </p>
    ),
    hideCancel: true,
  });
  return false;
};
