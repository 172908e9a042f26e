import { AccountType } from '@/libs/constants/accounts';
import type { CurrentUser } from '@/libs/types/currentUser';
import type { Task } from '@/libs/types/task';
import { includesId } from './ids';

/** Whether the user is a member and the task is theirs alone. */
export const isEditTheirTask = (
  user: Pick<CurrentUser, 'account_tid' | 'people_id'> | null | undefined,
  { people_ids }: Pick<Task, 'people_ids'>,
): boolean =>
  Number(user?.account_tid) === AccountType.Member &&
  people_ids.length === 1 &&
  includesId(people_ids, user?.people_id);
