/*
 * Translates between the search bar's names for things and those of the service. Filters and
 * categories are mapped to remote types for requests, and remote types and result keys are mapped
 * back for answers. The two directions are not exact inverses, as several filters may share one
 * remote type.
 */
import type { RemoteType, SearchResolveResult } from '@/libs/types/remoteSearch';
import { fastObjectSpread } from '../../lib/fast-object-spread';
import type { FoundIds } from '../../store/searchResults/searchResults.selectors';
import type { FilterCategory, FilterType } from '../helpers/constants';

/** Looked up with texts from outside, so only its own rows are found. */
type RemoteTypes = Readonly<Partial<Record<string, RemoteType>>>;

/**
 * Both `jobTitle` and `role` ask for `role`, and both `me` and `person` for `people`. The
 * `satisfies` check rejects a misspelt key but, being partial, does not report a missing one.
 */
export const FILTER_TYPE_TO_REMOTE_TYPE = fastObjectSpread<RemoteTypes>({
  client: 'client',
  department: 'department',
  jobTitle: 'role',
  manager: 'manager',
  me: 'people',
  person: 'people',
  personTag: 'peopleTag',
  personType: 'peopleType',
  phase: 'phase',
  project: 'project',
  projectOwner: 'projectOwner',
  projectStatus: 'projectStatus',
  projectTag: 'projectTag',
  role: 'role',
  task: 'task',
  taskStatus: 'taskStatus',
  timeoff: 'timeOffType',
  timeoffStatus: 'timeOffStatus',
} satisfies Partial<Record<FilterType | 'me', RemoteType>>);

export const CATEGORY_TYPE_TO_REMOTE_TYPE = fastObjectSpread<RemoteTypes>({
  clients: 'client',
  departments: 'department',
  jobTitles: 'role',
  managers: 'manager',
  people: 'people',
  personTags: 'peopleTag',
  personTypes: 'peopleType',
  phases: 'phase',
  projectOwners: 'projectOwner',
  projectStatuses: 'projectStatus',
  projectTags: 'projectTag',
  projects: 'project',
  roles: 'role',
  taskStatuses: 'taskStatus',
  tasks: 'task',
  timeoffStatuses: 'timeOffStatus',
  timeoffs: 'timeOffType',
} satisfies Partial<Record<FilterCategory, RemoteType>>);

/**
 * Has to cover every remote type, so a new one fails to compile until it gets a row. `role` comes
 * back as `jobTitle`, so a filter of type `role` does not survive the round trip.
 */
export const REMOTE_TYPE_TO_FILTER = {
  client: 'client',
  department: 'department',
  manager: 'manager',
  people: 'person',
  peopleTag: 'personTag',
  peopleType: 'personType',
  phase: 'phase',
  project: 'project',
  projectOwner: 'projectOwner',
  projectStatus: 'projectStatus',
  projectTag: 'projectTag',
  role: 'jobTitle',
  task: 'task',
  taskStatus: 'taskStatus',
  timeOffStatus: 'timeoffStatus',
  timeOffType: 'timeoff',
} as const satisfies Record<RemoteType, FilterType>;

/**
 * The values are the store's keys, and the check on them catches a renamed one at compile time.
 */
export const RESOLVE_RESULT_TO_SEARCH_RESULT = {
  loggedTime: 'loggedTimes',
  people: 'people',
  project: 'projects',
  task: 'tasks',
  timeOff: 'timeoffs',
} as const satisfies Record<keyof SearchResolveResult, keyof FoundIds>;
