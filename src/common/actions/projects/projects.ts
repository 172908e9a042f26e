/*
 * Creates, changes, deletes, copies and shifts single projects through the service, and stores the
 * outcome. Where a reply goes into the store, `awaitAnswer` is called before the request that
 * brings it, and the function it returns dispatches the action afterwards. Creating reports a
 * refusal to the user and gives undefined, whereas updates, deletions and shifts reject, so their
 * callers have to handle it.
 */
import { asDateText } from '@/libs/dates/asDateText';
import type { GivenDate } from '@/libs/types/dateText';
import type { RawProject } from '@/libs/types/project';
import { api3 } from '../../api3/api3';
import type { ProjectRequest } from '../../api3/projects';
import { awaitAnswer } from '../../lib/answers/awaitAnswer';
import { logFailure } from '../../lib/logFailure';
import { batch } from '../../lib/pageStore/batch';
import { omit } from '../../lib/records/omit';
import { getErrorKey, handleFail } from '../../lib/request/handleFail';
import { rememberSession } from '../../lib/request/sessionCaches';
import type { AppThunk } from '../../state/appThunk';
import { ensureBudgetsLoaded } from '../../store/budgets/budgets.actions';
import { sanitizeFetchedProject } from '../projects.helpers';
import type { ProjectsAction, ProjectUpdatedAction } from './actionRecords';
import { PROJECTS_DELETED, PROJECTS_UPDATED } from './actionTypes';
import { fetchProject } from './loadProjects';
import { mapProjectToV3, type ProjectForm } from './mapProjectToV3';
import { saveProject } from './saveProject';
import { storeShifted } from './storeShifted';
import { trackProjectAdded, trackProjectUpdated } from './trackProject';

/** Gives nothing when the service refuses; the user has been told then. */
const reportRefusal = async <Answer>(ask: () => Promise<Answer>): Promise<Answer | undefined> => {
  // Taken before the request, so that a failure can be matched with the session that asked. If the
  // session has changed by then, the failure is logged but no dialog opens.
  const isSameSession = rememberSession();
  try {
    return await ask();
  } catch (error) {
    logFailure(error);
    // Only the service's own words are worth a dialog.
    const message = getErrorKey(error, 'Error');
    if (message && isSameSession()) handleFail(null, message);
    return undefined;
  }
};

export const createProject =
  (
    newProject: ProjectForm,
    { fromTemplate }: { fromTemplate?: unknown } = {},
  ): AppThunk<Promise<RawProject | undefined>> =>
  (dispatch) =>
    reportRefusal(async () => {
      const receive = awaitAnswer(dispatch);
      const reply = await api3.createProject({
        data: mapProjectToV3(newProject),
        query: { expand: 'project_team,project_dates,set_dates' },
      });
      const project = sanitizeFetchedProject(reply);
      receive<ProjectsAction>({ type: PROJECTS_UPDATED, project });
      trackProjectAdded(project, fromTemplate);
      return project;
    });

/** The service makes the project in the background; gives the id of that job. */
export const createProjectAsync =
  (data: object): AppThunk<Promise<number | string | undefined>> =>
  () =>
    reportRefusal(() => api3.createProjectFromTemplate({ data }));

/** A patch holds the service's own fields, anything else a whole form. */
type Changes = [changes: ProjectRequest, isPatch?: true] | [form: ProjectForm, isPatch: false];

/**
 * Only an explicit false has the changes mapped as a form; leaving `isPatch` out means a patch.
 * The mapping fills in what a form lacks, for example `active` 0 and no manager, so a form with
 * just a few fields would reset the others.
 */
export const updateProject = (
  id: number,
  ...[changes, isPatch]: Changes
): AppThunk<Promise<RawProject>> =>
  saveProject(id, isPatch === false ? mapProjectToV3(changes) : changes, trackProjectUpdated);

export const deleteProjectV2 =
  (id: number | string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    // The project leaves the store only after the service has agreed; a refusal rejects here and
    // keeps it.
    await api3.deleteProject({ id });
    dispatch<ProjectsAction>({ type: PROJECTS_DELETED, projectId: Number(id) });
  };

/** Gives false when the service made no copy. */
export const cloneProject =
  (id: number): AppThunk<Promise<ProjectUpdatedAction | false>> =>
  async (dispatch) => {
    const { result } = await api3.cloneProject({ id });
    // The reply lists copies under the id of their source: `{ 7: [{ project_id: 9 }] }` gives 9
    // for project 7.
    const cloneId = result?.[id]?.[0]?.project_id;
    if (!cloneId) return false;
    // Called after the copying, because the answer to be stored is that of the fetch below.
    const receive = awaitAnswer(dispatch);
    const project = await fetchProject(cloneId);
    return receive<ProjectUpdatedAction>({ type: PROJECTS_UPDATED, project });
  };

/** The copy reaches the store as a live update; gives the id of the job that makes it. */
export const duplicateProject = (
  newProject: ProjectForm & Required<Pick<ProjectForm, 'source_project_id'>>,
  initialProject: ProjectForm,
): Promise<number | string> => {
  const { source_project_id: id, durationInDays, start_date, end_date } = newProject;
  // A length of 0 counts as set, as only null and undefined are excluded. With a length of 31 and
  // an end date moved from the 30th to the 31st, both dates are sent; with unchanged dates both
  // are null.
  const areDatesSet =
    durationInDays != null &&
    (start_date !== initialProject.start_date || end_date !== initialProject.end_date);
  const dates = areDatesSet ? { start_date, end_date } : { start_date: null, end_date: null };
  const attributes = omit(mapProjectToV3(newProject), ['all_pms_schedule', 'project_team']);
  return api3.duplicateProject({ id, data: { ...dates, attributes } });
};

/** Moves the project together with its tasks, milestones and phases that aren't completed. */
export const shiftProject = (
  id: number,
  startDate?: GivenDate | null,
  endDate?: GivenDate | null,
): AppThunk<Promise<void>> => {
  // A date that isn't given is sent as null. The dates become text when the action is created,
  // before it is dispatched.
  const data = {
    start_date: startDate ? asDateText(startDate) : null,
    end_date: endDate ? asDateText(endDate) : null,
  };
  return async (dispatch) => {
    const receive = awaitAnswer(dispatch);
    const moved = await api3.shiftProject({ id, data });
    // The shift and the fetch are separate requests, so each has its own receiver, called just
    // before it.
    const receiveProject = awaitAnswer(dispatch);
    const project = await fetchProject(id);
    // Both answers are stored in one batch, so subscribers hear of it once and don't see moved
    // tasks beside a project with its old dates.
    batch(() => {
      receive(storeShifted(moved));
      receiveProject<ProjectsAction>({ type: PROJECTS_UPDATED, project });
    });
  };
};

type BudgetOptions = Parameters<typeof ensureBudgetsLoaded>[1];

/**
 * `forceLoad` comes after the caller's options and so overrides theirs.
 */
export const fetchBudget =
  (projectIds: number | number[], options?: BudgetOptions): AppThunk<Promise<void>> =>
  (dispatch) =>
    dispatch(ensureBudgetsLoaded(projectIds, { ...options, forceLoad: true }));

/** Offsets and durations of the project's dated records, as a template takes them. */
export const fetchOffsets = (projectId: number): Promise<unknown> => api3.getOffsets(projectId);
