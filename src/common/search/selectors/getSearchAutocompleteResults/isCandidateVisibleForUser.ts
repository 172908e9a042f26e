import type { MergedUser } from '@/libs/types/currentUser';
import type { SetsById } from '@/libs/types/searchTokens';
import type { UserPreferences } from '@/libs/types/userPreferences';
import type { PeopleState } from '../../../state/people';
import type { ProjectsState } from '../../../state/projects';
import { PERSON_RELATED_TYPES } from '../../helpers/constants';
import { createVisibilityCheck } from './createVisibilityCheck';
import { isOnSomeProject, isOnTeam } from './isOnTeam';
import type { LocalCandidate } from './types';

type Context = {
  people: Pick<PeopleState, 'people'>;
  projects: Pick<ProjectsState, 'projects'>;
  /** The task names of each person. */
  peopleTasks: SetsById<string>;
  userPrefs: UserPreferences;
};

const isVisible = createVisibilityCheck<LocalCandidate, Context>({
  getPeopleIds: ({ ids = [] }) => ids,
  isOwnAccount: ({ accountIds }, accountId) =>
    accountId !== undefined && Boolean(accountIds?.includes(accountId)),
  // "None" is the department of those who have none.
  isOwnDepartment: (id, person) => (id || undefined) === (person?.department_id || undefined),
  isOwnWork: (candidate, peopleId, { peopleTasks, projects }) => {
    switch (candidate.type) {
      case 'project':
      case 'phase':
        return isOnTeam(candidate.allPeopleIds, peopleId);
      case 'projectTag':
        return isOnSomeProject(projects.projects, candidate.projectIds, peopleId);
      case 'client':
        return isOnTeam(candidate.peopleIds, peopleId);
      case 'task':
        return Boolean(peopleId && peopleTasks[peopleId]?.has(candidate.val));
      default:
        // Whoever may see only some departments sees nobody until these are known.
        return !PERSON_RELATED_TYPES.includes(candidate.type);
    }
  },
});

/** Whether the search bar may offer the name, which stands for all records that share it. */
export const isCandidateVisibleForUser = (
  candidate: LocalCandidate,
  user: MergedUser | null | undefined,
  context: Context,
): boolean => Boolean(user && isVisible(candidate, user, context.userPrefs, context));
