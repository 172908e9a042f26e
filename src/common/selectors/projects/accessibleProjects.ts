import { createSelector } from 'reselect';
import { type EnrichedProject, ProjectStatus } from '@/libs/types/project';
import { Access } from '../../lib/acl/acl';
import { getUser } from '../currentUser/getUser';
import { createListMapper } from '../lib/createListMapper';
import { memoizePerRecord } from '../lib/memoizePerRecord';
import { getPeopleMap } from '../people/people';
import { getProjects } from './projects';

/** The person that the user is, where there is one. */
const selectUserPerson = createSelector([getUser, getPeopleMap], ({ people_id }, people) =>
  people_id ? people[people_id] : undefined,
);

const isUnderWay = ({ active, status }: EnrichedProject) =>
  Boolean(active) && status !== ProjectStatus.Draft;

const selectAccessCheck = createSelector([getUser, selectUserPerson], (user, person) =>
  createListMapper(
    memoizePerRecord(
      (project: EnrichedProject) =>
        isUnderWay(project) &&
        (project.canEdit || Access.canAssignProject(user, { project, person })),
    ),
  ),
);

/** The projects that the user may pick for planned work. */
export const getAccessibleProjects = createSelector(
  [getProjects, selectAccessCheck],
  (projects, checkAccess) => {
    const isAccessible = checkAccess(projects);
    return projects.filter((_project, index) => isAccessible[index]);
  },
);

/** The projects on which the user may log time, whoever plans them. */
export const getPMLoggableProjects = createSelector(
  [getProjects, selectUserPerson],
  (projects, person) => {
    const own = new Set(person?.project_ids);
    return projects.filter(
      (project) => isUnderWay(project) && (project.canEdit || own.has(project.project_id)),
    );
  },
);
