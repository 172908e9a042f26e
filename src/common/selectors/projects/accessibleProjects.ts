import { createSelector } from 'reselect';
import { type EnrichedProject, ProjectStatus } from '@/libs/types/project';
import { Access } from '../../lib/acl/acl';
import { createRecordFilter } from '../../lib/records/createRecordFilter';
import { getRecords } from '../../lib/records/recordMap';
import { getUser } from '../currentUser/getUser';
import { getPeopleMap } from '../people/people';
import { getProjects, getProjectsMap } from './projects';

/** The person that the user is, where there is one. */
const selectUserPerson = createSelector([getUser, getPeopleMap], ({ people_id }, people) =>
  people_id ? people[people_id] : undefined,
);

const isUnderWay = ({ active, status }: EnrichedProject) =>
  Boolean(active) && status !== ProjectStatus.Draft;

const selectAccessFilter = createSelector([getUser, selectUserPerson], (user, person) =>
  createRecordFilter(
    (project: EnrichedProject) =>
      isUnderWay(project) &&
      (project.canEdit || Access.canAssignProject(user, { project, person })),
  ),
);

/** The projects that the user may pick for planned work. */
export const getAccessibleProjects = createSelector(
  [selectAccessFilter, getProjectsMap],
  (filter, projects) => getRecords(filter(projects)),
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
