import { AccountType } from '@/libs/types/account';
import type { RawCompanyPreferences } from '@/libs/types/companyPreferences';
import type { DateText } from '@/libs/types/dateText';
import { createCalendar } from './calendar';
import type { Company } from './company';
import { makeLoggedTime } from './loggedTime';
import { ACCOUNTS, DEPARTMENTS, EMAIL_HOST, PEOPLE, ROLES, TAGS } from './people';
import { CLIENTS, makeMilestones, makePhases, makeProjects, TASK_NAMES } from './projects';
import {
  makeHolidays,
  makeLock,
  makeOneOffs,
  makeStatuses,
  makeTasks,
  makeTimeoffs,
  STATUS_TYPES,
  TIMEOFF_TYPES,
} from './schedule';

const PREFERENCES: RawCompanyPreferences = {
  company_name: 'Harbour Lane',
  company_hostname: 'harbourlane',
  start_work_week: 1,
  work_days_hours: [0, 8, 8, 8, 8, 8, 0],
  hide_non_wk_days: 0,
  timeoff_approvals: 1,
  time_format_24h: 1,
  timezone: 'Europe/London',
  currency: 'GBP',
  currency_symbol: '£',
  sso_required: null,
  saml_sso_enabled: 0,
  domains: EMAIL_HOST,
  share_link_enabled: 0,
  share_link_all_members_enabled: 0,
  prompts: [],
  time_tracking: 1,
};

/** A small studio whose records lie around `today`; the ids are always the same. */
export const makeCompany = (today: DateText): Company => {
  const days = createCalendar(today);
  return structuredClone({
    company_id: 1,
    company_name: 'Harbour Lane',
    uuid: '7d5b5c0e-6d0f-4a53-9d3a-0d5f0c1e4a11',
    preferences: PREFERENCES,
    accounts: ACCOUNTS,
    userPreferences: {},
    people: PEOPLE,
    departments: DEPARTMENTS,
    roles: ROLES,
    tags: TAGS,
    tagGroups: [],
    clients: CLIENTS,
    projects: makeProjects(days),
    phases: makePhases(days),
    milestones: makeMilestones(days),
    taskMetas: TASK_NAMES,
    tasks: makeTasks(days),
    timeoffTypes: TIMEOFF_TYPES,
    timeoffs: makeTimeoffs(days),
    holidays: makeHolidays(days),
    statusTypes: STATUS_TYPES,
    statuses: makeStatuses(days),
    oneOffs: makeOneOffs(days),
    ...makeLoggedTime(days),
    lock: makeLock(days),
    activities: [],
    seenNotifications: new Set<string>(),
  });
};

/** The owner's second company: one person, one project, one task of today. */
export const makeSecondCompany = (today: DateText): Company => {
  const { accounts, people, projects, taskMetas, tasks, ...company } = makeCompany(today);
  const isHers = ({ name }: { name?: unknown }) => name === 'Olivia Marsh';
  return {
    ...company,
    company_id: 2,
    company_name: 'Pier Nine',
    uuid: '2f1f0f3c-2a0c-4f7a-8b55-9c2f3d1b7e22',
    preferences: {
      ...company.preferences,
      company_name: 'Pier Nine',
      company_hostname: 'piernine',
    },
    accounts: accounts.filter(isHers).map((account) => ({
      ...account,
      account_id: 201,
      account_type: AccountType.Admin,
      account_type_id: AccountType.Admin,
    })),
    people: people.filter(isHers).map((person) => ({ ...person, account_id: 201 })),
    projects: projects.filter(({ project_id }) => project_id === 6),
    phases: [],
    milestones: [],
    taskMetas: taskMetas.filter(({ project_id }) => project_id === 6),
    tasks: tasks
      .filter(({ task_id }) => task_id === 1011)
      .map((task) => ({ ...task, people_ids: [1] })),
    timeoffs: [],
    statuses: [],
    loggedTimes: [],
    timers: [],
  };
};
