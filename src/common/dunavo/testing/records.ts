/*
 * Makes complete records for schedule tests, so that a test spells out only the fields it is
 * about. Except for holidays, the given `fields` are spread last and replace whole defaults: a
 * `priority_info` or `people_ids` passed in is not merged with the one here. The defaults share
 * one person and one week, which are also those that the test engine reads when it is given no
 * others. Each call returns a new object, so an engine that writes into its records does not
 * affect those of another call.
 */
import { ProjectStatus } from '@/libs/types/project';
import { RepeatState } from '@/libs/types/repeatState';
import { TaskStatusEnum } from '@/libs/types/taskStatus';
import { TimeoffStatuses } from '@/libs/types/timeoffStatus';
import type {
  HolidayEntity,
  LoggedTimeEntity,
  MilestoneEntity,
  OneOffEntity,
  PhaseEntity,
  StatusEntity,
  TaskEntity,
  TimeoffEntity,
} from '../types/entities';

/** The person whom all records belong to, unless their fields say otherwise. */
export const PERSON_ID = 7;

/** The Monday of the week that the tests look at; it begins on Sunday 2024-05-05. */
export const MONDAY = '2024-05-06';
/**
 * The days are written as year, month and day, so comparing them as text also orders them by date.
 */
export const TUESDAY = '2024-05-07';
export const WEDNESDAY = '2024-05-08';
export const THURSDAY = '2024-05-09';
export const FRIDAY = '2024-05-10';
/**
 * The last day of a week that begins on Sunday; with Monday as the first day, Sunday 2024-05-12
 * would still follow.
 */
export const SATURDAY = '2024-05-11';

/** Monday to Friday, 4 hours a day. */
export const makeTask = (task_id: string, fields: Partial<TaskEntity> = {}): TaskEntity => ({
  task_id,
  project_id: 1,
  name: `Task ${task_id}`,
  phase_id: 0,
  people_ids: [PERSON_ID],
  start_date: MONDAY,
  end_date: FRIDAY,
  start_time: '',
  hours: 4,
  status: TaskStatusEnum.Scheduled,
  billable: 1,
  priority_info: {},
  repeat_state: RepeatState.None,
  repeat_end_date: null,
  integration_status: 0,
  notes: '',
  data_type: 'full',
  instanceCount: 0,
  ...fields,
});

/** The whole Wednesday, approved. */
export const makeTimeoff = (
  timeoff_id: number,
  fields: Partial<TimeoffEntity> = {},
): TimeoffEntity => ({
  timeoff_id,
  timeoff_type_id: 1,
  people_ids: [PERSON_ID],
  start_date: WEDNESDAY,
  end_date: WEDNESDAY,
  start_time: '',
  hours: null,
  full_day: 1,
  status: TimeoffStatuses.APPROVED,
  repeat_state: RepeatState.None,
  data_type: 'full',
  ...fields,
});

/**
 * Has no default day, as the caller must say which day becomes an extra one for the person.
 */
export const makeOneOff = (
  oneoff_id: number | string,
  date: string,
  fields: Partial<OneOffEntity> = {},
): OneOffEntity => ({ oneoff_id, date, people_id: PERSON_ID, ...fields });

/** A team holiday. */
export const makeHoliday = (holiday_id: number, date: string, end_date = date): HolidayEntity => ({
  holiday_id,
  name: `Holiday ${holiday_id}`,
  date,
  end_date,
});

/** Monday to Friday. */
export const makeStatus = (
  status_id: number,
  fields: Partial<StatusEntity> = {},
): StatusEntity => ({
  status_id,
  status_type_id: 1,
  people_id: PERSON_ID,
  start_date: MONDAY,
  end_date: FRIDAY,
  ...fields,
});

/** 2 hours on Tuesday, for no scheduled task. */
export const makeLoggedTime = (
  logged_time_id: string,
  fields: Partial<LoggedTimeEntity> = {},
): LoggedTimeEntity => ({
  logged_time_id,
  people_id: PERSON_ID,
  project_id: 1,
  phase_id: 0,
  task_name: '',
  billable: 1,
  date: TUESDAY,
  hours: 2,
  data_type: 'full',
  ...fields,
});

/**
 * Lasts just the Wednesday. The two dates are separate defaults, so a test that moves `date` has
 * to pass `end_date` as well, or the milestone still ends on Wednesday.
 */
export const makeMilestone = (
  milestone_id: number,
  fields: Partial<MilestoneEntity> = {},
): MilestoneEntity => ({
  milestone_id,
  name: `Milestone ${milestone_id}`,
  project_id: 1,
  date: WEDNESDAY,
  end_date: WEDNESDAY,
  ...fields,
});

/** Monday to Friday. */
export const makePhase = (phase_id: number, fields: Partial<PhaseEntity> = {}): PhaseEntity => ({
  phase_id,
  project_id: 1,
  phase_name: `Phase ${phase_id}`,
  start_date: MONDAY,
  end_date: FRIDAY,
  active: true,
  budget_total: null,
  default_hourly_rate: null,
  status: ProjectStatus.Confirmed,
  people_ids: [],
  ...fields,
});
