/*
 * Holds the vocabulary of the search filters: categories, filter types, labels, older names and
 * key codes. The category table is the source of both unions and of the lookups in either
 * direction, so a new row reaches them all. The lists of person and project types decide elsewhere
 * which filters are skipped or may be negated, and have to be kept in step by hand where they
 * aren't derived.
 */
import { fastObjectSpread } from '../../lib/fast-object-spread';

/** Categories as the search bar lists them, with the filter type of each. */
const TYPES_BY_CATEGORY = {
  clients: 'client',
  contains: 'contains',
  departments: 'department',
  jobTitles: 'jobTitle',
  roles: 'role',
  people: 'person',
  managers: 'manager',
  personTags: 'personTag',
  personTypes: 'personType',
  projectStatuses: 'projectStatus',
  projectTags: 'projectTag',
  projects: 'project',
  projectOwners: 'projectOwner',
  tasks: 'task',
  taskStatuses: 'taskStatus',
  timeoffs: 'timeoff',
  timeoffStatuses: 'timeoffStatus',
  phases: 'phase',
  savedSearches: 'savedSearch',
} as const;

export type FilterCategory = keyof typeof TYPES_BY_CATEGORY;
export type FilterType = (typeof TYPES_BY_CATEGORY)[FilterCategory];

/** Looked up with texts from outside, so only its own rows are found. */
type Table<Value extends string = string> = Readonly<Partial<Record<string, Value>>>;

/**
 * Swaps keys and values. When two keys share a value the later one wins, as Object.fromEntries
 * overwrites.
 */
const invert = <Value extends string>(table: Readonly<Record<Value, string>>): Table<Value> => {
  const entries = Object.entries<string>(table).map(([key, value]) => [value, key]);
  return fastObjectSpread<Table<Value>>(Object.fromEntries(entries));
};

/**
 * From category to type, such as "jobTitles" to "jobTitle".
 */
export const CATEGORY_TO_TYPE = fastObjectSpread(TYPES_BY_CATEGORY);

/**
 * The way back, such as "person" to "people". No row is lost, since each type occurs once in the
 * source table.
 */
export const TYPE_TO_CATEGORY = invert<FilterCategory>(TYPES_BY_CATEGORY);

/** The filter types that a page address may name. */
export const TYPES: readonly FilterType[] = Object.values(TYPES_BY_CATEGORY).filter(
  (type) => type !== 'savedSearch',
);

/** In the order in which the search bar offers them. */
export const FILTERABLE_KEYS = [
  'savedSearches',
  'departments',
  'people',
  'managers',
  'jobTitles',
  'personTags',
  'personTypes',
  'timeoffs',
  'clients',
  'projects',
  'phases',
  'projectTags',
  'projectOwners',
  'projectStatuses',
  'tasks',
  'taskStatuses',
  'timeoffStatuses',
] as const satisfies readonly FilterCategory[];

/**
 * A lookup can come back undefined: the category "roles" has no row here, and the label "Roles"
 * belongs to jobTitles.
 */
export const FRIENDLY_NAMES: Table = fastObjectSpread<Table>({
  savedSearches: 'Saved',
  departments: 'Departments',
  people: 'People',
  managers: 'Managers',
  jobTitles: 'Roles',
  personTags: 'Person tag',
  personTypes: 'Person type',
  timeoffs: 'Time offs',
  clients: 'Clients',
  projects: 'Projects',
  phases: 'Phases',
  projectTags: 'Project tags',
  projectOwners: 'Project owners',
  projectStatuses: 'Project status',
  tasks: 'Tasks',
  taskStatuses: 'Allocation status',
  timeoffStatuses: 'Time off status',
  contains: 'Contains',
});

export const PERSON_RELATED_KEYS = [
  'departments',
  'people',
  'managers',
  'personTags',
  'personTypes',
  'jobTitles',
  'roles',
] as const satisfies readonly FilterCategory[];

/**
 * Typed as plain strings so that includes accepts a token type of any text.
 */
export const PERSON_RELATED_TYPES: readonly string[] = PERSON_RELATED_KEYS.map(
  (category) => TYPES_BY_CATEGORY[category],
);

/**
 * Written out by hand, and time off counts as project-related here. "contains" and "savedSearch"
 * are neither in this list nor among the person types.
 */
export const PROJECT_RELATED_TYPES: readonly string[] = [
  'project',
  'projectTag',
  'projectStatus',
  'projectOwner',
  'phase',
  'taskStatus',
  'client',
  'task',
  'timeoff',
  'timeoffStatus',
] satisfies FilterType[];

/** Names of earlier days, which old addresses, saved searches and saved views still carry. */
export const OLD_TYPE_TO_TYPE = fastObjectSpread<Table<FilterType>>({
  contains: 'contains',
  people: 'person',
  project: 'project',
  'person tag': 'personTag',
  person_type: 'personType',
  department: 'department',
  'job title': 'jobTitle',
  client: 'client',
  timeoff: 'timeoff',
  task: 'task',
  task_status: 'taskStatus',
  'task status': 'taskStatus',
  timeoffStatus: 'timeoffStatus',
  tag: 'projectTag',
  project_status: 'projectStatus',
  projectOnwer: 'projectOwner',
});

/**
 * Some of these, such as "project" and "client", are current types too, so being in this list
 * doesn't prove that a name is outdated.
 */
export const OLD_TYPES: readonly string[] = Object.keys(OLD_TYPE_TO_TYPE);

/**
 * Where several old names lead to one type, the last is used: taskStatus gives "task status", not
 * "task_status". The cast is needed because Table allows missing values and invert doesn't.
 */
export const TYPE_TO_OLD_TYPE = invert<string>(OLD_TYPE_TO_TYPE as Record<string, string>);

/** Key codes of keyboard events. */
export const KEYS = {
  enter: 13,
  backspace: 8,
  del: 46,
  tab: 9,
  escape: 27,
  up: 38,
  down: 40,
  left: 37,
  right: 39,
  modifiers: [16, 17, 18, 91, 92, 224],
} as const;
