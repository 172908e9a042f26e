/*
 * Tells FilterMatcher how to filter logged time: the links tie an entry to ids of people, phases
 * or projects, and the rules for tasks read the entry itself or look up its task.
 */
import type { LoggedTime } from '@/libs/types/loggedTime';
import { createRules, FilterMatcher, type Links } from './FilterMatcher';
import { matchTaskByStatus } from './lib/matchStatus';
import { matchLoggedTaskByName } from './lib/matchString';
import { NO_TIMEOFF_RULES, PEOPLE_RULES, PROJECT_RULES } from './relatedRecords';

const LINKS: Links<LoggedTime> = {
  people: ({ people_id }, ids) => ids.has(people_id),
  phases: ({ phase_id }, ids) => ids.has(phase_id),
  projects: ({ project_id }, ids) => ids.has(project_id),
};

const RULES = createRules<LoggedTime>(PEOPLE_RULES, PROJECT_RULES, NO_TIMEOFF_RULES, {
  task: (_, value, partial) => (entry) => matchLoggedTaskByName(entry, value, partial),
  taskStatus:
    ({ tasks = {} }, value) =>
    ({ task_id }) => {
      // An entry whose task isn't found has no status to read, so it fails even for
      // "non-billable".
      const task = task_id ? tasks[task_id] : undefined;
      return task !== undefined && matchTaskByStatus(task, value);
    },
});

export class LoggedTimesFilterMatcher extends FilterMatcher<LoggedTime> {
  protected override readonly links = LINKS;
  protected override readonly rules = RULES;
}
