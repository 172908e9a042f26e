import type { LoggedTime } from '@/libs/types/loggedTime';
import type { Task } from '@/libs/types/task';
import { normalize } from '../../../helpers/normalize';

type MaybeText = string | null | undefined;

/** Stands for tasks without a name. */
export const UNNAMED_TASK = 'no task used';

const ANYTHING = '*';

/** Whether the name is the searched one, or with `partial` holds it. */
export const matchString = (
  attribute: MaybeText,
  searchedTerm: string,
  partial = false,
): boolean => {
  if (searchedTerm === ANYTHING) return true;
  const name = normalize(attribute);
  return partial ? name.includes(searchedTerm) : name === searchedTerm;
};

/** For a name that is folded already; an empty one never matches. */
export const matchStringWithoutNormalize = (
  attribute: MaybeText,
  searchedTerm: string,
  partial = false,
): boolean => {
  if (!attribute) return false;
  if (searchedTerm === ANYTHING) return true;
  return partial ? attribute.includes(searchedTerm) : attribute === searchedTerm;
};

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
