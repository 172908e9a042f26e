/** One condition of a filter expression. */
export type FilterToken = {
  /** A filter type, or "me". */
  type: string;
  /** As the user chose it; a list holds alternatives. */
  val: string | string[];
  /** Empty or absent for none, else one or two of "-", "+" and "|". */
  operator?: string;
  /** Tells the tokens of a list apart. */
  key?: string;
};

/** A filter of a saved search; one that was saved long ago can have a type that is gone. */
export type SavedFilterToken = Omit<FilterToken, 'type' | 'key'> & {
  type?: string;
  normalizedVal?: string | string[];
};

/** A name that the search bar can offer. */
export type SearchToken = {
  val: string;
  /** The name as searches compare it. */
  normalizedVal: string;
  /** The filter type that choosing the token gives. */
  type: string;
  /** Whether the list of suggestions draws a line below the token. */
  showSeparatorAfter?: true;
};

export type SavedSearchFilterToken = SearchToken & {
  type: 'savedSearch';
  filters: SavedFilterToken[];
};

/** All people of one name. */
export type PersonSearchToken = SearchToken & { ids: number[]; isActive: boolean };

/** All projects of one name; "None" stands for no project and says nothing of being active. */
export type ProjectSearchToken = SearchToken & {
  ids: number[];
  allPeopleIds: number[];
  isActive?: boolean;
};

export type PhaseSearchToken = SearchToken & { ids: number[]; allPeopleIds: number[] };

export type TimeoffSearchToken = SearchToken & { allPeopleIds: number[]; isActive: boolean };

export type ProjectOwnerSearchToken = SearchToken & {
  accountIds: number[];
  allPeopleIds: number[];
};

export type ClientSearchToken = SearchToken & { id: number; peopleIds: number[] };

/** "None" has neither an id nor a parent. */
export type DepartmentSearchToken = SearchToken & {
  id?: number;
  name?: string;
  parent_id?: number | null;
};

export type ManagerSearchToken = SearchToken & { account_id: number };

export type ProjectTagToken = SearchToken & { projectIds: number[] };

type IdSet = ReadonlySet<number>;

/** Sets by record id. */
export type SetsById<Member> = Readonly<Record<number, ReadonlySet<Member>>>;

/** What searches need to know of the whole store; built anew as a whole, never changed. */
export type SearchDerivedContext = {
  clients: readonly ClientSearchToken[];
  departments: readonly DepartmentSearchToken[];
  jobTitles: readonly SearchToken[];
  managers: readonly ManagerSearchToken[];
  people: readonly PersonSearchToken[];
  personTags: readonly SearchToken[];
  personTypes: readonly SearchToken[];
  phases: readonly PhaseSearchToken[];
  projectOwners: readonly ProjectOwnerSearchToken[];
  projects: readonly ProjectSearchToken[];
  projectStatuses: readonly SearchToken[];
  projectTags: readonly ProjectTagToken[];
  savedSearches: readonly SavedSearchFilterToken[];
  tasks: readonly SearchToken[];
  taskStatuses: readonly SearchToken[];
  timeoffs: readonly TimeoffSearchToken[];
  timeoffStatuses: readonly SearchToken[];
  /** The task names of each person. */
  peopleTasks: SetsById<string>;
  projectTaskIds: SetsById<string>;
  projectPhaseIds: SetsById<number>;
  /** The team of each project and of its phases. */
  projectAllPeople: SetsById<number>;
  /** "billable", "draft" and the like, of each person's tasks. */
  peopleTaskStatuses: SetsById<string>;
  /** Who is on any project. */
  peopleWithProjects: IdSet;
  /** The people whom each account manages. */
  accountManagedPeople: Readonly<Record<number, number[]>>;
  accurateNameByAccountId: Readonly<Record<number, string>>;
  /** The projects with tasks or logged time. */
  projectsWithTasks: IdSet;
};
