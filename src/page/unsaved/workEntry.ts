import type { LoggedTimeEntity, TaskReference } from '@/common/dunavo/types/entities';

type Entry = LoggedTimeEntity | TaskReference;

/** What names an entry or a planned task, and what it could be made anew from. */
export type WorkEntry = Pick<
  Entry,
  | 'logged_time_id'
  | 'isTaskReference'
  | 'people_id'
  | 'project_id'
  | 'phase_id'
  | 'task_id'
  | 'task_meta_id'
  | 'task_name'
  | 'date'
>;

/** Items of the schedule refer to each other, so that they can't be stored whole. */
export const toWorkEntry = ({
  logged_time_id,
  isTaskReference,
  people_id,
  project_id,
  phase_id,
  task_id,
  task_meta_id,
  task_name,
  date,
}: WorkEntry): WorkEntry => ({
  logged_time_id,
  isTaskReference,
  people_id,
  project_id,
  phase_id,
  task_id,
  task_meta_id,
  task_name,
  date,
});
