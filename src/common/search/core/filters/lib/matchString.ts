import type { LoggedTime } from '@/libs/types/loggedTime';
import type { Task } from '@/libs/types/task';
import { normalize } from '../../../../lib/normalize';

type MaybeText = string | null | undefined;

/** Stands for tasks without a name. */
export const UNNAMED_TASK = 'no task used';

const ANYTHING = '*';

/** Whether the folded name is the searched one, or with `partial` holds it. */
export const matchFoldedName = (name: string, searchedTerm: string, partial = false): boolean =>
  searchedTerm === ANYTHING || (partial ? name.includes(searchedTerm) : name === searchedTerm);

export const matchString = (attribute: MaybeText, searchedTerm: string, partial?: boolean) =>
  matchFoldedName(normalize(attribute), searchedTerm, partial);

/** For the folded name of a search token; an empty one never matches. */
export const matchStringWithoutNormalize = (
  attribute: MaybeText,
  searchedTerm: string,
  partial?: boolean,
): boolean => Boolean(attribute && matchFoldedName(attribute, searchedTerm, partial));

const matchTaskName = (name: MaybeText, value: string, partial?: boolean) =>
  value === UNNAMED_TASK ? !name : matchString(name, value, partial);

export const matchTaskByName = (
  { name }: Pick<Task, 'name'>,
  value: string,
  partial?: boolean,
): boolean => matchTaskName(name, value, partial);

export const matchLoggedTaskByName = (
  { task_name }: Partial<Pick<LoggedTime, 'task_name'>>,
  value: string,
  partial?: boolean,
): boolean => matchTaskName(task_name, value, partial);
