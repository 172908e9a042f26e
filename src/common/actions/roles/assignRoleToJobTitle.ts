import { isAnswerLost } from '../../lib/answers/isAnswerLost';
import { getRoles } from '../../selectors/roles';
import type { AppThunk } from '../../state/appThunk';
import { addRole } from './roles';

type PersonWithRole = {
  /** An id, or the typed name of a new role. */
  role_id?: number | string | null;
  job_title?: string | null;
};

/** Whether the service never judged the name. */
const isUnrelatedToName = (failure: unknown) => {
  const { status }: { status?: number } = Object(failure);
  return isAnswerLost(failure) || [401, 403].includes(status ?? 0) || (status ?? 0) >= 500;
};

/** Builds the operation over the one that creates a role. */
export const assignRoleToJobTitleWithDeps =
  (add: typeof addRole) =>
  (person: PersonWithRole): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { role_id } = person;
    if (role_id === null) {
      person.job_title = null;
    } else if (typeof role_id === 'number') {
      const role = getRoles(getState())[role_id];
      if (!role) throw new Error(`There is no role ${role_id}`);
      person.job_title = role.name;
    } else if (role_id !== undefined) {
      try {
        await dispatch(add({ name: role_id, from: 'people-modal' }));
      } catch (failure) {
        throw isUnrelatedToName(failure)
          ? failure
          : new Error(`Error: "${role_id}" already exists`);
      }
      person.job_title = role_id;
    }
  };

/** Makes the chosen or typed role the person's job title, in place; a typed one is created. */
export const assignRoleToJobTitle = assignRoleToJobTitleWithDeps(addRole);
