import type { Project } from '@/libs/types/project';

export type ReportSettings = {
  /** A text in the form "YYYY-MM-DD" is that day in every time zone. */
  startDate: Date | string;
  endDate: Date | string;
  /** Names of the allocation statuses that the report shows. */
  taskStatus?: readonly string[];
  /** Names of the time-off statuses that the report shows. */
  timeOffStatus?: readonly string[];
  /** Whether time off can be declined. */
  timeoffApprovalsEnabled?: boolean;
  /** The people shown: 0 for employees, 1 for contractors, 2 for placeholders. */
  activeTeamModes?: readonly number[];
  /** 0 for inactive people, 1 for active ones, anything else for both. */
  activeMode?: number;
  /** Of a report on a single project. */
  project?: Pick<Project, 'status'> | null;
};

export type ReportQueryCondition = {
  field: string;
  operator: 'in' | 'nin';
  /** -1 stands for the lack of a department, a project or a role. */
  value: readonly (number | string)[] | boolean | number | 'me';
};

export type ConditionsByName = Partial<Record<string, ReportQueryCondition>>;

/** A record has to meet all conditions of one of the blocks. */
export type ReportQuery = ReportQueryCondition[][];

export type QueryPair = [name: string, value: string];
