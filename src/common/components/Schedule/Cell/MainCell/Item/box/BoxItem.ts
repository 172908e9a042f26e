import type { ScheduleEntity } from '@/common/dunavo/types/entities';
import type { ById } from '@/libs/types/byId';
import type { UserPreferences } from '@/libs/types/userPreferences';

/** What a box tells of its record, whatever the kind. */
export type BoxEntity = Pick<
  ScheduleEntity,
  | 'task_id'
  | 'timeoff_id'
  | 'logged_time_id'
  | 'name'
  | 'project_id'
  | 'phase_id'
  | 'hours'
  | 'length'
  | 'full_day'
  | 'start_time'
  | 'repeat_state'
  | 'root_task_id'
  | 'status'
  | 'isResizingHorizontally'
  | 'isResizingVertically'
> & {
  task_name?: string;
  timeoff_type_id?: number;
  notes?: string | null;
  timeoff_notes?: string | null;
  status_request?: unknown;
  integration_status?: number | null;
  ext_calendar_event_name?: string | null;
};

export type BoxItem = {
  type: string;
  entity: BoxEntity;
  y?: number;
  isInLockPeriod?: boolean;
  isTaskReference?: boolean;
  hasActiveTimer?: boolean;
};

export type BoxProject = {
  project_name?: string;
  client_name?: string;
  active?: unknown;
};

export type BoxPhase = { phase_id?: number; phase_name?: string; active?: unknown };
export type BoxTimeoffType = { timeoff_type_name?: string; active?: unknown };

export type BoxUser = {
  timeoff_approvals?: unknown;
  prefs: Pick<UserPreferences, 'duration_display_format'>;
};

/** What boxes read of the schedule's records. */
export type BoxRecords = {
  projects: ById<BoxProject>;
  phases: ById<BoxPhase>;
  timeoffTypes: ById<BoxTimeoffType>;
  user: BoxUser;
};

export type BoxStyles = { color?: string; backgroundColor?: string };

export type BoxView = {
  hourHeight: number;
  suvSingleDay?: string | null;
  logTimeView?: boolean;
};
