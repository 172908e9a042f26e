import { differenceInDays, getDayOfYear } from 'date-fns';
import type { AllocationType } from '@/libs/constants/tasks';
import { parseTavroDate } from '@/libs/dates/dateText';
import type { DateText } from '@/libs/types/dateText';
import type { Flag } from '@/libs/types/flag';
import type { PersonType } from '@/libs/types/person';
import { RepeatState } from '@/libs/types/repeatState';
import type { PriorityInfo } from '@/libs/types/task';
import { type TaskStatus, TaskStatusEnum } from '@/libs/types/taskStatus';
import type { WorkDaysHours } from '@/libs/types/workDaysHours';
import { isPlaceholder } from './people/isPlaceholder';

type PersonWithHours = {
  people_id: number;
  name: string;
  employee_type?: Flag;
  people_type_id?: PersonType;
  work_days_hours?: WorkDaysHours;
};

type UserWithHours = {
  id?: number;
  name?: string;
  work_days_hours?: WorkDaysHours | null;
};

type TaskModelOptions = {
  start_date?: DateText;
  end_date?: DateText;
  [field: string]: unknown;
};

const DEFAULT_HOURS_PER_DAY = 8;

const getWorkDaysHours = (person?: PersonWithHours | null, user?: UserWithHours | null) => {
  const hasOwnHours = person && Number(person.employee_type) === 0 && !isPlaceholder(person);
  return (hasOwnHours ? person : user)?.work_days_hours;
};

/** The shortest of the range's work days. */
const getHoursPerDay = (start: Date, end: Date, hoursByWeekday: WorkDaysHours | null = null) => {
  const days = end < start ? 0 : differenceInDays(end, start) + 1;
  const hours = Array.from(
    { length: Math.min(days, 7) },
    (_, index) => hoursByWeekday?.[(start.getDay() + index) % 7] ?? 0,
  ).filter((hoursOfDay) => hoursOfDay > 0);
  return hours.length ? Math.min(...hours) : DEFAULT_HOURS_PER_DAY;
};

/** The task that stands for an item dropped on a person's row. */
const getTaskModel = <Options extends TaskModelOptions>(
  person: PersonWithHours | null | undefined,
  user: UserWithHours | null | undefined,
  options: Options = {} as Options,
) => {
  const now = new Date();
  const hours = getHoursPerDay(
    options.start_date ? parseTavroDate(options.start_date) : now,
    options.end_date ? parseTavroDate(options.end_date) : now,
    getWorkDaysHours(person, user),
  );
  return {
    archived: 0,
    billable: null as Flag | null,
    created: now,
    creation_doy: getDayOfYear(now),
    creator_id: user?.id,
    is_owner: false,
    overtime: 0,
    sked_admin: true,
    start_time: null as string | null,
    end_time: null as string | null,
    start_yr: now.getFullYear(),
    task_cal_days: 1,
    task_days: 1,
    name: '',
    notes: '',
    tentative: 0,
    length: 0,
    id: null,
    task_id: null,
    titles: [],
    total_hours: hours,
    client_name: null,
    client_id: null,
    hours_pd: hours,
    start_date: now,
    end_date: now,
    project: null,
    project_name: null,
    project_id: null,
    project_color: null,
    person_name: person?.name,
    created_by: user?.name,
    repeat_state: RepeatState.None,
    status: TaskStatusEnum.Scheduled as TaskStatus,
    repeat_end_date: null,
    people_ids: person ? [person.people_id] : [],
    allocation_type: null as AllocationType | null,
    priority_info: {} as PriorityInfo,
    ...options,
  };
};

export default { getTaskModel };
