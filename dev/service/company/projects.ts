/*
 * Defines the clients, projects, phases, milestones and task names that the rest of the sample
 * company refers to by id. Small helpers supply defaults, and the makers take a calendar so that
 * dates move with the chosen day while ids stay fixed. Ids carry a pattern: phase 12 and task
 * names 101 to 105 belong to project 1. Names repeat on purpose-free terms of data alone, so
 * lookups have to go by id.
 */
import { BudgetPriority, BudgetType } from '@/libs/constants/budgets';
import type { RawClient } from '@/libs/types/client';
import type { Milestone } from '@/libs/types/milestone';
import type { RawPhase } from '@/libs/types/phase';
import { ProjectStatus, type RawProject } from '@/libs/types/project';
import type { RawTaskMeta } from '@/libs/types/taskMeta';
import type { Calendar } from './calendar';

/**
 * Two projects belong to the first client and three to the second, while the studio's own project
 * has none.
 */
export const CLIENTS: RawClient[] = [
  { client_id: 1, name: 'Alder Books' },
  { client_id: 2, name: 'Copper Kettle' },
  { client_id: 3, name: 'Northfield Museum' },
];

/**
 * The default manager 103 is an account id, whereas `people_ids` holds people's ids. Fields in
 * `rest` replace the defaults.
 */
const project = (
  project_id: number,
  name: string,
  client_id: number | null,
  color: string,
  rest: Partial<RawProject> = {},
): RawProject => ({
  project_id,
  name,
  client_id,
  color,
  active: 1,
  project_manager: 103,
  notes: '',
  notes_meta: null,
  all_pms_schedule: 0,
  start_date: null,
  end_date: null,
  budget_type: BudgetType.Disabled,
  budget_priority: BudgetPriority.Project,
  budget_total: null,
  default_hourly_rate: null,
  locked_task_list: 0,
  ext_calendar_count: 0,
  status: ProjectStatus.Confirmed,
  tentative: 0,
  non_billable: 0,
  people_ids: [],
  tags: [],
  created: '2024-01-08 09:00:00',
  modified: '2024-01-08 09:00:00',
  ...rest,
});

/**
 * Numbers passed to the calendar are weeks from the current one. The first project runs from week
 * -4 to week 8, exactly as far as its phases reach, so changes to either belong together.
 */
export const makeProjects = ({ monday, friday }: Calendar): RawProject[] => [
  project(1, 'Website relaunch', 1, '2e5fe8', {
    people_ids: [3, 4, 7, 8, 9],
    tags: ['Launch'],
    budget_type: BudgetType.TotalHours,
    budget_total: 640,
    start_date: monday(-4),
    end_date: friday(8),
  }),
  project(2, 'Ordering app', 2, 'd24023', {
    people_ids: [3, 4, 6, 9],
    // Some rows have it as text.
    project_manager: '107',
    budget_type: BudgetType.HourlyFee,
    default_hourly_rate: 110,
  }),
  project(3, 'Audio guide', 3, '067a6f', {
    people_ids: [6, 7, 10],
    status: ProjectStatus.Tentative,
    tentative: 1,
  }),
  project(4, 'Brand refresh', 2, 'ffb224', {
    people_ids: [1, 2, 3, 4, 7],
    tags: ['Retainer'],
    locked_task_list: 1,
  }),
  // Shares its name with another client's project.
  project(5, 'Website relaunch', 2, '793aaf', {
    people_ids: [3],
    status: ProjectStatus.Draft,
  }),
  project(6, 'Studio', null, '344765', {
    people_ids: [1, 2, 3, 4, 6, 7, 8],
    project_manager: 101,
    all_pms_schedule: 1,
    non_billable: 1,
  }),
  project(7, 'Spring campaign', 1, 'd23197', {
    people_ids: [4],
    active: 0,
    all_pms_schedule: 1,
  }),
];

/**
 * Starts out active, confirmed and without a colour or budget of its own. Both dates are required,
 * unlike those of a project.
 */
export const phase = (
  phase_id: number,
  project_id: number,
  name: string,
  [start_date, end_date]: [string, string],
  rest: Partial<RawPhase> = {},
): RawPhase => ({
  phase_id,
  project_id,
  name,
  start_date,
  end_date,
  active: 1,
  notes: '',
  notes_meta: null,
  color: null,
  budget_type: BudgetType.Disabled,
  budget_total: null,
  default_hourly_rate: null,
  status: ProjectStatus.Confirmed,
  tentative: 0,
  non_billable: 0,
  people_ids: [],
  ...rest,
});

/**
 * Neighbouring phases of the first project overlap by a week: Discovery ends on the Friday of week
 * -1, and Design begins on the Monday before it. Phase 71 is inactive, like its project.
 */
export const makePhases = ({ monday, friday }: Calendar): RawPhase[] => [
  phase(11, 1, 'Discovery', [monday(-4), friday(-1)], { color: '5eb0ef', people_ids: [3, 8] }),
  phase(12, 1, 'Design', [monday(-1), friday(2)], { color: '2e5fe8', people_ids: [4, 7, 8] }),
  phase(13, 1, 'Build', [monday(2), friday(8)], { color: '173074', people_ids: [4, 9] }),
  phase(21, 2, 'First release', [monday(-2), friday(3)], { people_ids: [4, 6, 9] }),
  phase(71, 7, 'Launch', [monday(-30), friday(-28)], { active: 0, people_ids: [4] }),
];

/**
 * The first falls on the last day of phase 12 and has to move with it. The second spans Monday to
 * Wednesday and has phase 0, which stands for no phase.
 */
export const makeMilestones = ({ friday, monday, wednesday }: Calendar): Milestone[] => [
  {
    milestone_id: 1,
    name: 'Designs signed off',
    project_id: 1,
    phase_id: 12,
    date: friday(2),
    end_date: friday(2),
  },
  {
    milestone_id: 2,
    name: 'Beta week',
    project_id: 2,
    phase_id: 0,
    date: monday(1),
    end_date: wednesday(1),
  },
];

/**
 * The counts are fixed at 0 and do not follow the tasks or entries that use the name.
 */
const taskName = (
  task_meta_id: number,
  project_id: number,
  phase_id: number,
  task_name: string,
  billable: 0 | 1 = 1,
): RawTaskMeta => ({
  task_meta_id,
  project_id,
  phase_id,
  task_name,
  billable,
  budget: null,
  count_tasks: 0,
  count_logged_time: 0,
  min_integration_status: 0,
  max_integration_status: 0,
});

/**
 * Tasks, stints and logged rows name their work by these ids, and `makeEntry` copies project,
 * phase and billing from here. "Prototype" stands under both 103 and 301, so the text alone does
 * not identify a row. The three names of the studio's own project are not billable.
 */
export const TASK_NAMES: RawTaskMeta[] = [
  taskName(101, 1, 11, 'User interviews'),
  taskName(102, 1, 12, 'Page templates'),
  taskName(103, 1, 12, 'Prototype'),
  taskName(104, 1, 12, 'Usability test'),
  taskName(105, 1, 13, 'Accessibility audit'),
  taskName(201, 2, 21, 'Checkout'),
  taskName(202, 2, 21, 'Release plan'),
  taskName(203, 2, 0, 'Support'),
  taskName(204, 2, 21, 'Children’s menu – round 2…'),
  taskName(205, 2, 21, 'قائمة الطعام'),
  taskName(301, 3, 0, 'Prototype'),
  taskName(401, 4, 0, 'Design review'),
  taskName(402, 4, 0, 'Logo sketches'),
  taskName(601, 6, 0, 'Stand-up', 0),
  taskName(602, 6, 0, 'Budget planning', 0),
  taskName(603, 6, 0, 'Hiring', 0),
];
