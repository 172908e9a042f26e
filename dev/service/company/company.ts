import type { Account } from '@/libs/types/account';
import type { ActivityRecord } from '@/libs/types/activityRecord';
import type { RawClient } from '@/libs/types/client';
import type { RawCompanyPreferences } from '@/libs/types/companyPreferences';
import type { DaySpan } from '@/libs/types/daySpan';
import type { RawDepartment } from '@/libs/types/department';
import type { Holiday } from '@/libs/types/holiday';
import type { RawLoggedTime } from '@/libs/types/loggedTime';
import type { LoggedTimeLock } from '@/libs/types/loggedTimeLock';
import type { Milestone } from '@/libs/types/milestone';
import type { OneOff } from '@/libs/types/oneOff';
import type { RawPerson } from '@/libs/types/person';
import type { RawPhase } from '@/libs/types/phase';
import type { RawProject } from '@/libs/types/project';
import type { Role } from '@/libs/types/role';
import type { RawStatus } from '@/libs/types/status';
import type { StatusType } from '@/libs/types/statusType';
import type { Tag } from '@/libs/types/tag';
import type { TagGroup } from '@/libs/types/tagGroup';
import type { RawTask } from '@/libs/types/task';
import type { RawTaskMeta } from '@/libs/types/taskMeta';
import type { RawTimeoff } from '@/libs/types/timeoff';
import type { TimeoffType } from '@/libs/types/timeoffType';
import type { Timer } from '@/libs/types/timer';
import type { RawUserPreferences } from '@/libs/types/userPreferences';

/** All records of one company, in the service's own forms. */
export type Company = {
  company_id: number;
  company_name: string;
  uuid: string;
  preferences: RawCompanyPreferences;
  accounts: Account[];
  /** By account id. */
  userPreferences: Record<number, RawUserPreferences>;
  people: RawPerson[];
  departments: RawDepartment[];
  roles: Role[];
  tags: Tag[];
  tagGroups: TagGroup[];
  clients: RawClient[];
  projects: RawProject[];
  phases: RawPhase[];
  milestones: Milestone[];
  taskMetas: RawTaskMeta[];
  tasks: RawTask[];
  timeoffTypes: TimeoffType[];
  timeoffs: RawTimeoff[];
  holidays: Holiday[];
  statusTypes: StatusType[];
  statuses: RawStatus[];
  oneOffs: OneOff[];
  loggedTimes: RawLoggedTime[];
  timers: Timer[];
  lock: LoggedTimeLock;
  /** The cycles of an issue tracker. */
  timeframes: (DaySpan & { id: number; name: string })[];
  /** Every change since the service began, the latest last. */
  activities: ActivityRecord[];
  /** Ids of notifications. */
  seenNotifications: Set<string>;
};
