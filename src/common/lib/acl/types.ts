import type { AccountType } from '@/libs/constants/accounts';
import type { MergedUser, MergedUserAccount } from '@/libs/types/currentUser';
import type { PersonDepartment } from '@/libs/types/person';

type Id = number | string | null;

type AccountFields = Partial<
  Pick<
    MergedUserAccount,
    'access' | 'management_group' | 'allManagedDepartments' | 'department_filter_all'
  >
>;

/** What the rules read of an account, and of any record that carries one. */
export type RightsAccount = AccountFields & {
  account_id?: Id;
  account_type?: AccountType | string | null;
  account_type_id?: AccountType | string | null;
  account_tid?: AccountType | string | null;
  department_filter?: number[] | null;
  /** In place of `access` on the account of a shared link. */
  view_rights?: unknown;
  edit_rights?: unknown;
  account?: RightsAccount | null;
};

/** What the rules read of the merged user. */
export type RightsUser = RightsAccount &
  Partial<Pick<MergedUser, 'shared_link_view' | 'timeoff_approvals'>> & {
    admin_id?: Id;
    people_id?: Id;
  };

export type RulePerson = RightsAccount & {
  people_id?: Id;
  department_id?: number | null;
  department?: PersonDepartment | null;
};

export type RuleProject = {
  project_manager?: Id | { account_id?: Id };
  common?: unknown;
  locked_task_list?: unknown;
  people_ids?: readonly (number | string)[];
  /** The people of the project's phases included. */
  all_people_ids?: readonly (number | string)[];
};

/** A scheduled item, a milestone, a phase, a project or a saved view, or a part of one. */
export type RuleEntity = {
  task_id?: unknown;
  timeoff_id?: unknown;
  logged_time_id?: unknown;
  status_id?: unknown;
  milestone_id?: unknown;
  phase_id?: unknown;
  project_id?: unknown;
  people_id?: Id;
  people_ids?: readonly (number | string)[];
  created_by?: Id;
  active?: unknown;
  /** Of time off. */
  status?: unknown;
  personal?: unknown;
  isTaskReference?: unknown;
  isInLockPeriod?: unknown;
};

/** The records that a check is about. */
export type RuleContext = {
  entity?: RuleEntity | null;
  person?: RulePerson | null;
  people?: readonly (RulePerson | null | undefined)[] | null;
  project?: RuleProject | null;
  phase?: { people_ids?: readonly (number | string)[] } | null;
  template?: { creator_id?: Id } | null;
  tag?: { type?: unknown } | null;
  timeoffType?: { active?: unknown } | null;
  account?: RightsAccount | null;
  account_id?: Id;
  /** The fields about to change. */
  changes?: { personal?: unknown; pinned?: unknown; [field: string]: unknown } | null;
  /** Access bits that a user of the same rank must have. */
  accessCheck?: number;
  /** Names of conditions that count as met. */
  ignore?: readonly string[];
};
