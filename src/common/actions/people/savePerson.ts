/*
 * Saves an edited person, new or existing, in a fixed order. A department given by name is created
 * first, because the person's request needs its id; the person is sent next, and the projects
 * follow in chunks under the person's id. The store receives the person only after the account has
 * been fetched. A rejection at an awaited step ends the save there, so the steps after it don't
 * run.
 */
import { getPersonTypeToLabelMap } from '@/libs/constants/people';
import type { RawPerson } from '@/libs/types/person';
import { createPerson, updatePerson } from '../../api3/people';
import { trackEvent } from '../../lib/analytics';
import { awaitAnswer } from '../../lib/answers/awaitAnswer';
import { chunkArray } from '../../lib/chunkArray';
import { sanitizeFetchedPerson } from '../../lib/people/sanitizeFetchedPerson';
import { promiseMap } from '../../lib/promise';
import type { AppThunk } from '../../state/appThunk';
import { addDepartment } from '../departments/departments';
import { assignRoleToJobTitle } from '../roles/assignRoleToJobTitle';
import type { PeopleAction, ProjectsUpdate } from './actionRecords';
import { PEOPLE_UPDATED } from './actionTypes';
import { ensureOnlyOneDirectManager } from './directManagers';
import {
  applyRequestMarFeaturePatch,
  type EditedPerson,
  mapV3PersonToSave,
  type PersonToSave,
} from './mapV3PersonToSave';
import { fetchPersonAccount } from './people';
import { updatePersonProjectsAction } from './personProjects';
import { trackPersonDepartmentChanges } from './trackPersonDepartmentChanges';
import { trackRateChanges } from './trackRateChanges';

// More projects in one request, or more requests at once, run into time-outs on the service.
const PROJECT_UPDATE_CHUNK_SIZE = 35;
const PROJECT_UPDATE_CONCURRENCY = 5;

type PersonRequest = ReturnType<typeof mapV3PersonToSave>;

const settleDepartment =
  ({ department_id: chosen }: EditedPerson): AppThunk<Promise<number | undefined>> =>
  async (dispatch) => {
    // A number is the id of an existing department and passes through, 0 included.
    if (typeof chosen === 'number') return chosen;
    if (!chosen) return undefined;
    // What is left is a name, so the department is created to get an id for it.
    const { payload } = await dispatch(addDepartment({ name: chosen }));
    return payload.department_id;
  };

/**
 * Additions and removals never share a request: 80 projects to add and 1 to remove make three
 * requests and one more.
 */
const saveProjects = (
  personId: number,
  { add = [], del = [] }: { add?: object[]; del?: number[] },
) =>
  promiseMap(
    [
      ...chunkArray(add, PROJECT_UPDATE_CHUNK_SIZE).map((chunk) => ({ add: chunk })),
      ...chunkArray(del, PROJECT_UPDATE_CHUNK_SIZE).map((chunk) => ({ del: chunk })),
    ],
    (projects) => updatePerson({ projects }, personId),
    { concurrency: PROJECT_UPDATE_CONCURRENCY },
  );

/**
 * Splits the projects off, so that the person's own request goes without them, and hands them back
 * with the id that `saveProjects` needs.
 */
const sendPerson = async ({ projects, ...payload }: PersonRequest) => {
  const { people_id } = payload;
  const reply = await (people_id ? updatePerson(payload, people_id) : createPerson(payload));
  // An edit keeps its own id. A new person's comes from the reply, where it can be text: '50'
  // becomes 50.
  const personId = people_id || Number(reply.people_id);
  return { reply, personId, projects };
};

/**
 * Type, e-mail and access are taken from the reply, but the filter from the edited data. An empty
 * filter is reported as null, not as 0.
 */
const trackSave = (reply: RawPerson, { account }: EditedPerson, isNew: boolean) =>
  trackEvent(`Person ${isNew ? 'added' : 'updated'}`, {
    type: getPersonTypeToLabelMap()[reply.people_type_id],
    emailSet: Boolean(reply.email),
    accessSet: Boolean(reply.account_id),
    viewAccessCount: account?.department_filter?.length || null,
  });

/** Creates the person, or saves the changed one, and gives its id. */
export const savePerson =
  (data: EditedPerson, projectsUpdate?: ProjectsUpdate): AppThunk<Promise<number>> =>
  async (dispatch, getState) => {
    // Held from before the first dispatch, since the old department and rate are read from it
    // after the save.
    const earlier = getState();
    const person: PersonToSave = { ...data, department_id: await dispatch(settleDepartment(data)) };
    await dispatch(assignRoleToJobTitle(person));

    const personRequest = mapV3PersonToSave(person, projectsUpdate);
    applyRequestMarFeaturePatch(personRequest);
    const receive = awaitAnswer(dispatch);
    const { reply, personId, projects } = await sendPerson(personRequest);
    // An id of 0 counts as new as well, matching the choice that `sendPerson` makes.
    const isNew = !data.people_id;
    // Takes `person`, not `data`, whose department may still be a name.
    trackPersonDepartmentChanges(person, earlier);
    if (projects) await saveProjects(personId, projects);
    trackSave(reply, data, isNew);
    // A new person has no earlier entry, so a first rate of '60' is reported as a change from
    // null. Without a rate on either side both are null and nothing is sent.
    trackRateChanges({
      from_rate: earlier.people.people[personId]?.default_hourly_rate || null,
      to_rate: reply.default_hourly_rate || null,
      scope: 'person',
      page: 'person modal',
      person_id: personId,
    });

    // The id is set last, to replace the reply's, which may be text.
    const saved = { ...sanitizeFetchedPerson(reply), people_id: personId };
    // The account comes first, so that it can be looked up as soon as the person is there.
    const account = await dispatch(fetchPersonAccount(saved));
    ensureOnlyOneDirectManager(account, dispatch, getState);
    const { regionHolidayIds } = data;
    receive<PeopleAction>({ type: PEOPLE_UPDATED, person: saved, regionHolidayIds, isNew });
    // The project requests have gone out already, so only the store's record is left to make.
    if (projectsUpdate) receive(updatePersonProjectsAction(personId, projectsUpdate));
    return personId;
  };
