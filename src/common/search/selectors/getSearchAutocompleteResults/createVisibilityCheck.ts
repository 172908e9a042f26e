/*
 * Builds the check that decides whether a suggestion may be offered to a user. Its tests run in a
 * fixed order: the single-user view, admin rights, the right to view others, and last the
 * department filter or the user's own work. Where sources of suggestions differ, such as in how a
 * candidate yields people ids, the rules passed in decide. The returned function keeps no state
 * and reads people from the context on every call.
 */
import { config } from '@/libs/config/config';
import type { MergedUser } from '@/libs/types/currentUser';
import { ViravAzePlatform } from '@/libs/types/environment';
import type { Person } from '@/libs/types/person';
import type { UserPreferences } from '@/libs/types/userPreferences';
import { getUserType, isAdminOrHigher, userCanViewOthers } from '../../../lib/rights/roles';
import type { PeopleState } from '../../../state/people';
import { PROJECT_RELATED_TYPES } from '../../helpers/constants';
import { getPersonStatuses } from './getPersonStatuses';

type Suggestion = { type: string; val: string; id?: number };
type PeopleId = MergedUser['people_id'];

type Rules<Candidate, Context> = {
  getPeopleIds: (candidate: Candidate) => readonly number[];
  isOwnDepartment: (id: number | undefined, person: Person | undefined) => boolean;
  isOwnAccount: (candidate: Candidate, accountId: number | undefined) => boolean;
  /** For those who see only what they work on themselves. */
  isOwnWork: (candidate: Candidate, peopleId: PeopleId, context: Context) => boolean;
};

/** The single-user view of the mobile app. */
const isSingleUserView = ({ mobile_suv }: UserPreferences) =>
  Boolean(mobile_suv) && config.platform === ViravAzePlatform.Mobile;

/** The rules that hold for all suggestions, wherever these come from. */
export const createVisibilityCheck = <
  Candidate extends Suggestion,
  Context extends { people: Pick<PeopleState, 'people'> },
>({
  getPeopleIds,
  isOwnAccount,
  isOwnDepartment,
  isOwnWork,
}: Rules<Candidate, Context>) => {
  /** Nothing for a type that the single-user view doesn't limit. */
  const isOwn = (candidate: Candidate, user: MergedUser, { people: { people } }: Context) => {
    const { account_id, people_id } = user;
    // For a user without a person this is undefined, so tags, job titles and person types below
    // all come out as false.
    const person = people_id ? people[people_id] : undefined;
    switch (candidate.type) {
      case 'projectOwner':
        return isOwnAccount(candidate, account_id);
      case 'person':
        return Boolean(people_id && getPeopleIds(candidate).includes(people_id));
      case 'department':
        return isOwnDepartment(candidate.id, person);
      case 'personTag':
        return Boolean(person?.tags.some(({ name }) => name === candidate.val));
      case 'jobTitle':
        return person?.job_title === candidate.val;
      case 'personType':
        return Boolean(person && getPersonStatuses(person).includes(candidate.val));
      default:
        // Unlike false, undefined sends the caller on to the ordinary rights checks; a project
        // takes this way even in the single-user view.
        return undefined;
    }
  };

  const isInDepartments = (
    candidate: Candidate,
    departments: readonly number[],
    { people: { people } }: Context,
  ) => {
    // A missing id or 0 is never listed, so a person without a department can't make a name
    // visible here.
    const isListed = (id: number | null | undefined) => Boolean(id && departments.includes(id));
    if (candidate.type === 'department') return isListed(candidate.id);
    if (candidate.type !== 'person') return true;
    // One match is enough: a name shared by persons 3 and 8 passes if the department of either is
    // listed.
    return getPeopleIds(candidate).some((id) => isListed(people[id]?.department_id));
  };

  return (
    candidate: Candidate,
    user: MergedUser,
    prefs: UserPreferences,
    context: Context,
  ): boolean => {
    // This comes before the admin test, so in the single-user view an admin, too, is offered only
    // their own names of the limited types.
    const isVisibleAlone = isSingleUserView(prefs) ? isOwn(candidate, user, context) : undefined;
    if (isVisibleAlone !== undefined) return isVisibleAlone;
    if (isAdminOrHigher(getUserType(user))) return true;

    const canViewOthers = userCanViewOthers(user);
    if (canViewOthers && !user.department_filter?.length) return true;
    // Without the right to view others, only project-related types go on to the checks below.
    if (!canViewOthers && !PROJECT_RELATED_TYPES.includes(candidate.type)) {
      return candidate.type === 'savedSearch';
    }
    // Two cases get here: users who view others within a department filter, and users who can't
    // view others, with a project-related type. If no departments are listed, both are judged by
    // their own work.
    const departments = user.department_filter_all;
    return departments?.length
      ? isInDepartments(candidate, departments, context)
      : isOwnWork(candidate, user.people_id, context);
  };
};
