/*
 * Answers yes-or-no questions about plain records, without any state. Type ids go through Number
 * before the comparison, so one that arrives as text still matches, while an undefined one becomes
 * NaN and equals nothing.
 */
import { AccountType } from '@/libs/constants/accounts';
import { PersonType } from '@/libs/constants/people';
import type { CurrentUser } from '@/libs/types/currentUser';
import type { Person } from '@/libs/types/person';
import type { Task } from '@/libs/types/task';
import { includesId } from '../acl/ids';
import { getAllChangedFields } from '../getAllChangedFields';

/**
 * An empty list from getAllChangedFields means that the two objects count as equal.
 */
export const fieldsChanged = (next: object, prev: object): boolean =>
  getAllChangedFields(next, prev).length > 0;

/** Whether the user is a member and the task is theirs alone. */
export const isEditTheirTask = (
  user: Pick<CurrentUser, 'account_tid' | 'people_id'> | null | undefined,
  { people_ids }: Pick<Task, 'people_ids'>,
): boolean =>
  Number(user?.account_tid) === AccountType.Member &&
  people_ids.length === 1 &&
  includesId(people_ids, user?.people_id);

export const isPlaceholder = ({ people_type_id }: Partial<Pick<Person, 'people_type_id'>>) =>
  Number(people_type_id) === PersonType.PLACEHOLDER;
