/*
 * Tells FilterMatcher how to filter tasks, whose name and status are tested on the task itself
 * rather than through gathered ids.
 */
import type { Task } from '@/libs/types/task';
import { createRules, FilterMatcher, type Links } from './FilterMatcher';
import { matchTaskByStatus } from './lib/matchStatus';
import { matchTaskByName } from './lib/matchString';
import { NO_TIMEOFF_RULES, PEOPLE_RULES, PROJECT_RULES } from './relatedRecords';

const LINKS: Links<Task> = {
  // One assigned person among the ids is enough, and a task with no people is never linked through
  // them.
  people: ({ people_ids }, ids) => people_ids.some((id) => ids.has(id)),
  phases: ({ phase_id }, ids) => ids.has(phase_id),
  projects: ({ project_id }, ids) => ids.has(project_id),
};

const RULES = createRules<Task>(PEOPLE_RULES, PROJECT_RULES, NO_TIMEOFF_RULES, {
  task: (_, value, partial) => (task) => matchTaskByName(task, value, partial),
  taskStatus: (_, value) => (task) => matchTaskByStatus(task, value),
});

export class TasksFilterMatcher extends FilterMatcher<Task> {
  protected override readonly links = LINKS;
  protected override readonly rules = RULES;
}
