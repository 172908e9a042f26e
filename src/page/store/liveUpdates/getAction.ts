/*
 * Turns one activity record into the action that the slices take for a local edit. The item_type
 * of the record picks a builder, the builder shapes the model that getModelFromActivity yields,
 * and the action type and the live mark are added last.
 */
import { PEOPLE_DELETED } from '@/common/actions';
import { getModelFromActivity } from '@/common/activity-format';
import { sanitizeFetchedPerson } from '@/common/lib/people/sanitizeFetchedPerson';
import type { ReduxState } from '@/common/state/reduxState';
import type { ActivityRecord } from '@/libs/types/activityRecord';
import type { RawPerson } from '@/libs/types/person';

type Fields = Record<string, unknown>;

/** Its fields are those that the slices read of a local edit. */
type LiveAction = Fields & { type: string | undefined; isLiveUpdate: true };

type Request = {
  /** None for a change that no slice takes in. */
  actionType?: string;
  afItem?: ActivityRecord;
  fullState: Pick<ReduxState, 'projects' | 'phases'>;
};

type Builder = (model: Fields, request: Request & { afItem: ActivityRecord }) => Fields;

/**
 * For slices that read a payload and an id: a department with the department_id 7 gives { payload:
 * model, id: 7 }.
 */
const buildPayload =
  (idField: string): Builder =>
  (model) => ({ payload: model, id: model[idField] });

const actionByModel: Readonly<Record<string, Builder>> = {
  // A deletion passes on the id alone; otherwise the whole person goes through
  // sanitizeFetchedPerson first.
  people: (model, { actionType }) => ({
    person:
      actionType === PEOPLE_DELETED
        ? { people_id: model.people_id }
        : sanitizeFetchedPerson(model as RawPerson),
  }),
  // The earlier project comes from the state handed in, so that state must be read before the
  // action is dispatched. It is undefined for a project that is not stored.
  project: (project, { fullState }) => ({
    project,
    prevProject: fullState.projects.projects[Number(project.project_id)],
    projectId: project.project_id,
  }),
  phase: (phase, { fullState }) => ({
    phases: [phase],
    prevPhases: [fullState.phases.phases[Number(phase.phase_id)]],
    phaseIds: [phase.phase_id],
  }),
  timeoff_type: buildPayload('timeoff_type_id'),
  timeoff: (item) => ({ item }),
  task: (item) => ({ item }),
  // The id is taken from the record, not from the model as in the other builders.
  status: (response, { afItem }) => ({ response, id: afItem.item_id }),
  status_type_co: (statusType) => ({ statusType }),
  logged_time: (entry) => ({
    loggedTime: [entry],
    id: entry.logged_time_id,
    task_id: entry.task_id,
  }),
  department: buildPayload('department_id'),
  holidays: buildPayload('holiday_id'),
  oneoff_days: (oneOff) => ({ oneOff }),
  milestones: (milestone) => ({ milestone, milestoneId: milestone.milestone_id }),
};

/** The action that applies the change; none for kinds that no builder knows. */
const getAction = (request: Request): LiveAction | undefined => {
  const { actionType, afItem } = request;
  const build = actionByModel[afItem?.item_type ?? ''];
  if (!afItem || !build) return undefined;

  // The model may come alone or in a list; only the first is used, and an empty list gives an
  // empty model.
  const [model = {}] = [getModelFromActivity(afItem)].flat();
  // The type and the mark follow the spread, so no field of a builder can replace them.
  return { ...build(model, { ...request, afItem }), type: actionType, isLiveUpdate: true };
};

export default getAction;
