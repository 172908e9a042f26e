/*
 * Creates, changes, shifts and deletes phases as thunks that report to the store only once the
 * service has answered. New phases go through saveNew and changes through saveChanges; the
 * exported functions differ mainly in how they map their input to a request body. What gets stored
 * is the service's reply, not the caller's input. A refused request rejects to the caller before
 * the phase action is dispatched, so no early change has to be undone.
 */
import type { Phase, RawPhase } from '@/libs/types/phase';
import type { TeamMember } from '@/libs/types/teamMember';
import { api3 } from '../../api3/api3';
import type { PhaseRequest, ShiftReply } from '../../api3/phases';
import { awaitAnswer } from '../../lib/answers/awaitAnswer';
import { getBudgetTypeText } from '../../lib/budget';
import { trackEvent } from '../../lib/gtm';
import { batch } from '../../lib/pageStore/batch';
import type { AppThunk } from '../../state/appThunk';
import type { ReduxState } from '../../state/reduxState';
import { toFlag, toTentative } from '../projects/requestFields';
import { storeShifted } from '../projects/storeShifted';
import type { PhasesAction } from './actionRecords';
import { PHASES_DELETED, PHASES_UPDATED, SHIFT_PHASE_TIMELINE } from './actionTypes';
import type { PhaseRecord } from './phaseRecords';
import {
  mapChangesToPhasePayload,
  mapPhaseRecordToPhasePayload,
  mapPhaseToV3,
  type PhaseChanges,
  type PhaseInput,
  type PhaseTeam,
} from './phaseRequests';

export * from './actionTypes';

const WITH_TEAM = { expand: 'phase_team' };

const saveNew =
  (data: PhaseRequest): AppThunk<Promise<RawPhase>> =>
  async (dispatch) => {
    const receive = awaitAnswer(dispatch);
    const phase = await api3.createPhase({ data, query: WITH_TEAM });
    receive<PhasesAction>({ type: PHASES_UPDATED, phases: [phase] });
    return phase;
  };

/**
 * The action carries the phase before the edit along with the reply, so that others can work out
 * what changed; a caller who has that phase passes it as originalEntity.
 */
const saveChanges =
  (id: number, data: PhaseRequest, originalEntity?: Phase): AppThunk<Promise<RawPhase>> =>
  async (dispatch, getState) => {
    // Read before the request: the live update of this change may come before its answer.
    const previous = originalEntity ?? getState().phases.phases[id];
    const receive = awaitAnswer(dispatch);
    const phase = await api3.updatePhase({ id, data, query: WITH_TEAM });
    receive<PhasesAction>({ type: PHASES_UPDATED, phases: [phase], prevPhases: [previous] });
    return phase;
  };

export const createPhase =
  (newPhase: PhaseInput): AppThunk<Promise<RawPhase>> =>
  async (dispatch) => {
    const phase = await dispatch(saveNew(mapPhaseToV3(newPhase)));
    // Reached after a successful save, so a refused phase isn't counted. The flags come from the
    // reply, since the input may leave them out.
    trackEvent('Phase added', {
      budgetType: getBudgetTypeText({ budget_type: newPhase.budget_type }),
      nonBillable: phase.non_billable,
      tentative: phase.tentative,
    });
    return phase;
  };

type EditOptions = {
  /** The phase before the edit. */
  originalEntity?: Phase;
  /**
   * With isResize the request holds the id and the two dates alone, so a resize made from an older
   * copy of the phase leaves its other fields as they are.
   */
  opts?: { isResize?: boolean };
};

export const updatePhase = (
  newPhase: PhaseInput & Pick<Phase, 'phase_id'>,
  { originalEntity, opts }: EditOptions = {},
): AppThunk<Promise<RawPhase>> =>
  saveChanges(newPhase.phase_id, mapPhaseToV3(newPhase, opts), originalEntity);

/** Moves the phase to its new start, and with it what of its tasks and milestones isn't done. */
export const shiftPhaseTimeline =
  (
    newPhase: Phase,
    { originalEntity }: Pick<EditOptions, 'originalEntity'> = {},
  ): AppThunk<Promise<ShiftReply>> =>
  async (dispatch) => {
    // Other edits in newPhase are not saved here: the service gets the start alone, and the new
    // end is the one in its reply.
    const { phase_id: id, start_date } = newPhase;
    const receive = awaitAnswer(dispatch);
    const moved = await api3.shiftPhase({ id, data: { start_date } });
    // As one batch, subscribers are told once, when the phase and its milestones have both moved,
    // and never see one without the other.
    batch(() => {
      receive(storeShifted(moved));
      receive<PhasesAction>({ type: PHASES_UPDATED, phases: moved.phase ? [moved.phase] : [] });
      dispatch<PhasesAction>({ type: SHIFT_PHASE_TIMELINE, newPhase, originalEntity });
    });
    return moved;
  };

export const deletePhase =
  (id: number): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await api3.deletePhase({ id });
    dispatch<PhasesAction>({ type: PHASES_DELETED, phaseIds: [id] });
  };

/** Whether a new phase is billable and tentative follows from its project. */
const getProjectFields = ({ projects }: ReduxState, { project_id }: PhaseRecord): PhaseRequest => {
  // With no project id, or a project that isn't stored, nothing is added and the record's own
  // values stand.
  const project = project_id ? projects.projects[project_id] : undefined;
  if (!project) return {};
  const { non_billable, status } = project;
  return {
    // The list of all projects comes without this flag.
    ...(non_billable !== undefined && { non_billable: toFlag(non_billable) }),
    status,
    tentative: toTentative(status),
  };
};

/** Saves what a phase editor holds; a new phase takes over the given team. */
export const storePhaseRecord =
  (phaseRecord: PhaseRecord, projectTeam?: Partial<TeamMember>[]): AppThunk<Promise<RawPhase>> =>
  (dispatch, getState) => {
    const payload = mapPhaseRecordToPhasePayload(phaseRecord);
    // An id of 0 means the phase is new. For a saved phase the given team and the project's fields
    // are left aside.
    if (phaseRecord.phase_id) return dispatch(saveChanges(phaseRecord.phase_id, payload));
    // Members without a person are dropped: person 4 at '80' and a lone rate of '90' give a team
    // of person 4.
    const phase_team = projectTeam?.flatMap(({ people_id, hourly_rate }) =>
      people_id ? [{ people_id, hourly_rate }] : [],
    );
    // The project's fields are spread last so that they win over those of the payload.
    return dispatch(
      saveNew({
        ...payload,
        ...(phase_team && { phase_team }),
        ...getProjectFields(getState(), phaseRecord),
      }),
    );
  };

/**
 * Sends just the changed fields: phase_name 'Echo' with status 2 goes out as name 'Echo', status 2
 * and tentative 0. Without `team` the body has no phase_team key.
 */
export const updatePhaseFromSidePanel = (
  id: number,
  input: PhaseChanges,
  team?: PhaseTeam,
): AppThunk<Promise<RawPhase>> =>
  saveChanges(id, { ...mapChangesToPhasePayload(input), ...(team && { phase_team: team }) });
