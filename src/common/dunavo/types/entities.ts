import type { DateText } from '@/libs/types/dateText';
import type { DaySpan } from '@/libs/types/daySpan';
import type { Flag } from '@/libs/types/flag';
import type { Holiday } from '@/libs/types/holiday';
import type { LoggedTime } from '@/libs/types/loggedTime';
import type { Milestone } from '@/libs/types/milestone';
import type { OneOff } from '@/libs/types/oneOff';
import type { Phase } from '@/libs/types/phase';
import type { RepeatState } from '@/libs/types/repeatState';
import type { Status } from '@/libs/types/status';
import type { PriorityInfo, Task } from '@/libs/types/task';
import type { Timeoff } from '@/libs/types/timeoff';

/** Numbers of stored records, texts of others. */
export type EntityId = number | string;

/** Read and written through `getEntityMeta` and `setEntityMeta`. */
export type EntityMeta = {
  /** The record is being dragged. */
  isPlaceholder?: boolean;
  temporaryId?: EntityId;
  isSplitting?: boolean;
  isResizingHorizontally?: boolean;
  isResizingVertically?: boolean;
  /** Bounds of the resize under way. */
  min_start_date?: DateText;
  max_start_date?: DateText;
  min_end_date?: DateText;
  max_end_date?: DateText;
  isTaskReference?: boolean;
  /** The later occurrences. */
  repeatInstances?: DaySpan[];
  /** What a re-ordering replaced. */
  _old_priority?: number | null;
  _old_priority_info?: PriorityInfo;
};

/** What the engine writes into the records of the store, and clears when it loads them again. */
export type EngineFields = EntityMeta & {
  /** In work days; in calendar days for milestones, phases and time ranges. */
  length?: number;
  /** In visible days, over all weeks. */
  visibleLength?: number;
  /** The record and one copy for each later occurrence; all of them share the list. */
  allInstances?: ScheduleEntity[];
  /** The `repeatInstances` that `allInstances` was made from. */
  _allInstancesMemoKey?: DaySpan[];
  /** 0 for the record itself, i for its i-th repetition. */
  instanceCount?: number;
  isInLockPeriod?: boolean;
  /** A drag holds the record, so that loads pass it over. */
  _dragInProgress?: boolean;
  isSidebarItem?: boolean;
  preSplitStart?: DateText;
  preSplitEnd?: DateText;
  /** Of a duplicate: the id that it was copied from. */
  originalId?: EntityId;
  /** Belongs in no cell. */
  disabled?: boolean;
};

/** Any record of the schedule, for code that treats all kinds alike. */
export type ScheduleEntity = EngineFields & {
  task_id?: EntityId | null;
  timeoff_id?: EntityId;
  oneoff_id?: EntityId;
  holiday_id?: EntityId;
  milestone_id?: EntityId;
  phase_id?: EntityId | null;
  status_id?: EntityId;
  logged_time_id?: string;
  time_range_id?: number;
  region_holiday_id?: number | null;
  project_id?: number | null;
  people_id?: number | null;
  people_ids?: number[];
  date?: DateText;
  start_date?: DateText;
  end_date?: DateText | null;
  reference_date?: DateText | null;
  start_time?: string | null;
  /** Per day. */
  hours?: number | null;
  full_day?: Flag | boolean | null;
  status?: number;
  repeat_state?: RepeatState | null;
  repeat_end_date?: DateText | null;
  priority?: number | null;
  priority_info?: PriorityInfo | null;
  name?: string;
  phase_name?: string;
  created?: string;
  root_task_id?: EntityId | null;
  parent_task_id?: EntityId | null;
  /** On a task in a form: the tasks that the edit takes from their chain. */
  taskIdsToUnlink?: EntityId[];
  replacesTempId?: EntityId;
  isTimeoff?: boolean;
  range_mode?: string;
  /** Of a selection in a project's row. */
  isProjectRow?: boolean;
};

export type TaskEntity = Task & EngineFields;
export type TimeoffEntity = Timeoff & EngineFields;
export type OneOffEntity = OneOff & EngineFields & Partial<DaySpan>;
export type HolidayEntity = Holiday & EngineFields & Partial<DaySpan>;
export type MilestoneEntity = Milestone & EngineFields & { start_date?: DateText };
export type PhaseEntity = Phase & EngineFields;
export type StatusEntity = Status & EngineFields & { status_type_name?: string; color?: string };
export type LoggedTimeEntity = LoggedTime &
  EngineFields & { priority_info?: PriorityInfo; start_time?: string | null };

/** The offer to log a scheduled task on one of its days, in the form of logged time. */
export type TaskReference = EngineFields &
  DaySpan &
  Pick<Task, 'project_id' | 'phase_id' | 'billable' | 'task_id' | 'hours' | 'start_time'> &
  Partial<Pick<Task, 'task_meta_id' | 'priority_info' | 'notes'>> & {
    isTaskReference?: boolean;
    logged_time_id: string;
    /** Missing while the person has no row. */
    people_id?: number;
    task_name: string;
    date: DateText;
    reference_date: DateText;
    /** Of stored entries alone. */
    created?: undefined;
    data_type?: undefined;
  };

/** The range that is being selected; there is one at most. */
export type SelectionEntity = EngineFields &
  DaySpan & {
    people_id?: number;
    projectViewProjectId?: number;
    project_id?: number;
    isProjectRow?: boolean;
    time_range_id?: number;
    range_mode?: string;
  };

export type TimeRangeEntity = EngineFields &
  DaySpan & { time_range_id: number; range_mode?: string };

/** The records that stand in cells, by data type. */
export type EntityByType = {
  task: TaskEntity;
  timeoff: TimeoffEntity;
  oneOff: OneOffEntity;
  holiday: HolidayEntity;
  milestone: MilestoneEntity;
  phase: PhaseEntity;
  selection: SelectionEntity;
  status: StatusEntity;
  loggedTime: LoggedTimeEntity | TaskReference;
  timeRange: TimeRangeEntity;
};

export type DataType = keyof EntityByType;

/** By the text of the record's id. */
export type EntityMap<Entity = ScheduleEntity> = Record<string, Entity>;

/** References of one task occurrence, by row id, week column and visible index. */
export type TaskReferences = Record<string, TaskReference>;

/** The store's own records, not copies. `maps[type]` fits `EntityMap` for every data type. */
export type EntityMaps = { [Type in DataType]: EntityMap<EntityByType[Type]> } & {
  taskReference: WeakMap<object, TaskReferences>;
  /** These two stay empty. */
  timeoffTypes: EntityMap;
  timer: EntityMap;
};
