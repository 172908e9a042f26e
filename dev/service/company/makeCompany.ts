/*
 * Assembles a complete company record from fixed tables and from records dated around one day. A
 * single calendar is made from `today` and handed to the makers, so that projects, tasks, time off
 * and logged time agree on what the current week is. The result is a plain starting state that
 * other fillers can extend in place.
 */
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

/**
 * Daily hours run from Sunday to Saturday. They and the people's hours pass through the same
 * `withToday`, so both treat the chosen day alike.
 */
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
  // The fixed tables are module constants. Without the deep copy, an edit to one company would
  // show up in the next one made. It also means that values in here must be cloneable: a Set is, a
  // function is not.
  return structuredClone({
    company_id: 1,
    company_name: 'Harbour Lane',
    uuid: '7d5b5c0e-6d0f-4a53-9d3a-0d5f0c1e4a11',
    preferences: days.withToday(PREFERENCES),
    accounts: ACCOUNTS,
    userPreferences: {},
    people: PEOPLE.map(days.withToday),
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
    timeframes: [],
    activities: [],
    seenNotifications: new Set<string>(),
  });
};
