/*
 * Decides whether an item from the search service may be offered, using the shared visibility
 * check. Such an item brings a single id instead of the lists of people that a local name has, so
 * the rules look up teams, tags and clients in the store. The whole directory state therefore
 * serves as the context.
 */
import { selectPeopleIdsByClientMap } from '../../../selectors/clients/selectPeopleIdsByClientMap';
import { getUser } from '../../../selectors/currentUser/getUser';
import { getPhaseById } from '../../../selectors/phases/phases';
import { selectEnhancedProjectById } from '../../../selectors/projects/projects';
import { getProjectsMapRaw } from '../../../selectors/projects/projectsSlice';
import { selectProjectsTagsSearchTokensMap } from '../../../selectors/tags/tagsInUse';
import type { RemoteQueryItem } from '../../api/types';
import { createVisibilityCheck } from './createVisibilityCheck';
import { isOnSomeProject, isOnTeam } from './isOnTeam';
import type { DirectoryState } from './types';

const isVisible = createVisibilityCheck<RemoteQueryItem, DirectoryState>({
  getPeopleIds: ({ id }) => (id ? [id] : []),
  isOwnAccount: ({ id }, accountId) => id !== undefined && id === accountId,
  // An item without an id is never the user's own department, not even for a person who has none.
  isOwnDepartment: (id, person) => id !== undefined && id === person?.department_id,
  isOwnWork: ({ id, type, val }, peopleId, state) => {
    switch (type) {
      case 'project':
        return isOnTeam(selectEnhancedProjectById(state, id)?.all_people_ids, peopleId);
      case 'phase':
        return isOnTeam(getPhaseById(state, id)?.people_ids, peopleId);
      case 'projectTag': {
        // Tags are looked up by name, not by id; one that isn't in the map has no projects and is
        // hidden.
        const tag = selectProjectsTagsSearchTokensMap(state).get(val);
        return isOnSomeProject(getProjectsMapRaw(state), tag?.projectIds, peopleId);
      }
      case 'client': {
        const people = id ? selectPeopleIdsByClientMap(state).get(id) : undefined;
        // False if the user has no person, the item has no id or the map doesn't list the client.
        return Boolean(peopleId && people?.has(peopleId));
      }
      default:
        return true;
    }
  },
});

/** Whether the search bar may offer what the service found. */
export const isRemoteResultVisibleForUser = (
  candidate: RemoteQueryItem,
  state: DirectoryState,
): boolean => {
  const user = getUser(state);
  return isVisible(candidate, user, user.prefs, state);
};
