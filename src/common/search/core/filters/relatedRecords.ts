import {
  getPeopleIdsByDepartment,
  getPeopleIdsByJobTitle,
  getPeopleIdsByManager,
  getPeopleIdsByName,
  getPeopleIdsByTag,
  getPeopleIdsByType,
  getPeopleIdsOfUser,
} from './lib/extractors/peopleIds';
import {
  getPhasesIdsByName,
  getProjectsIdsByClient,
  getProjectsIdsByName,
  getProjectsIdsByOwner,
  getProjectsIdsByStatus,
  getProjectsIdsByTag,
} from './lib/extractors/projectIds';

/** Filters that pick people, and with them whatever belongs to those people. */
export const PEOPLE_RULES = {
  department: ['people', getPeopleIdsByDepartment],
  jobTitle: ['people', getPeopleIdsByJobTitle],
  manager: ['people', getPeopleIdsByManager],
  me: ['people', getPeopleIdsOfUser],
  person: ['people', getPeopleIdsByName],
  personTag: ['people', getPeopleIdsByTag],
  personType: ['people', getPeopleIdsByType],
} as const;

/** Filters that pick projects or phases, and with them whatever belongs to those. */
export const PROJECT_RULES = {
  client: ['projects', getProjectsIdsByClient],
  phase: ['phases', getPhasesIdsByName],
  project: ['projects', getProjectsIdsByName],
  projectOwner: ['projects', getProjectsIdsByOwner],
  projectStatus: ['projects', getProjectsIdsByStatus],
  projectTag: ['projects', getProjectsIdsByTag],
} as const;

const matchNothing = () => undefined;

/** For work, which a filter on time off never finds. */
export const NO_TIMEOFF_RULES = { timeoff: matchNothing, timeoffStatus: matchNothing } as const;
