/** What a record is to the service's search. */
export type RemoteType =
  | 'client'
  | 'department'
  | 'manager'
  | 'people'
  | 'peopleTag'
  | 'peopleType'
  | 'phase'
  | 'project'
  | 'projectOwner'
  | 'projectStatus'
  | 'projectTag'
  | 'role'
  | 'task'
  | 'taskStatus'
  | 'timeOffStatus'
  | 'timeOffType';

/** A record that the service's search found by name. */
export type RemoteItem = {
  id: number;
  name: string;
  type: RemoteType;
  meta?: {
    /** 0 for an inactive person, project or type of time off. */
    isActive?: number;
    /** Of a department. */
    parent_department_id?: number | null;
  };
};

export type SearchResolveCondition = {
  /** Null for a text that may stand anywhere. */
  field: RemoteType | null;
  operator: 'is' | 'isNot' | 'contains';
  /** Ids, the user's own person, or the text. */
  value: number[] | number | string;
};

type GroupOf<Filter, Operator> = { filters: Filter[]; logicalOperator: Operator };

export type SearchResolveAndGroup = GroupOf<SearchResolveCondition, 'and'>;

export type SearchResolveGroup = SearchResolveAndGroup | GroupOf<SearchResolveAndGroup, 'or'>;

export type SearchResolveContext = 'schedule' | 'logged_time';

/** Ids of what the filters match; a kind may be missing. */
export type SearchResolveResult = {
  people?: number[];
  project?: number[];
  task?: (number | string)[];
  timeOff?: (number | string)[];
  loggedTime?: string[];
};
