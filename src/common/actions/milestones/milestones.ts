import type { Milestone } from '@/libs/types/milestone';
import * as service from '../../api3/milestones';
import { awaitAnswer } from '../../lib/answers/awaitAnswer';
import { createSliceLoader } from '../../lib/answers/createSliceLoader';
import { followEdit } from '../../lib/answers/followEdit';
import { sendDeletion } from '../../lib/answers/sendDeletion';
import { trackEvent } from '../../lib/gtm';
import { getAllMilestonesByProjectId } from '../../selectors/milestones/milestones';
import type { AppThunk } from '../../state/appThunk';
import type { MilestoneChange, MilestonesAction, MilestonesFailedAction } from './actionRecords';
import {
  MILESTONES_CREATE_FINISH,
  MILESTONES_LOAD_FAILED,
  MILESTONES_LOAD_FINISH,
  MILESTONES_LOAD_START,
  MILESTONES_REMOVE_FAILED,
  MILESTONES_REMOVE_FINISH,
  MILESTONES_REMOVE_START,
  MILESTONES_UPDATE_FAILED,
  MILESTONES_UPDATE_FINISH,
  MILESTONES_UPDATE_START,
  PROJECT_MILESTONES_LOAD_FINISH,
} from './actionTypes';
import { type MilestoneInput, mapMilestoneToPayload } from './mapMilestoneToPayload';

export const ensureMilestonesLoaded = createSliceLoader<MilestonesAction, Milestone[]>(
  'milestones',
  {
    start: { type: MILESTONES_LOAD_START },
    load: () => service.fetchMilestones(),
    finish: (milestones) => ({ type: MILESTONES_LOAD_FINISH, milestones }),
    fail: { type: MILESTONES_LOAD_FAILED },
  },
);

/** Asks the service only while no load of all milestones has begun. */
export const fetchMilestonesForProject =
  (projectId: number): AppThunk<Promise<Milestone[]>> =>
  async (dispatch, getState) => {
    const { loadState } = getState().milestones;
    if (loadState === 'LOADED' || loadState === 'LOADING') {
      return getAllMilestonesByProjectId(getState(), projectId);
    }
    const receive = awaitAnswer(dispatch);
    const milestones = await service.fetchMilestones({ project_id: projectId });
    receive<MilestonesAction>({ type: PROJECT_MILESTONES_LOAD_FINISH, milestones });
    return milestones;
  };

export const createMilestone =
  (input: MilestoneInput): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const receive = awaitAnswer(dispatch);
    const milestone = await service.createMilestone(mapMilestoneToPayload(input));
    const { temporaryId } = input;
    receive<MilestonesAction>({ type: MILESTONES_CREATE_FINISH, milestone, temporaryId });
    trackEvent('Milestone added', { inPhase: Number(milestone.phase_id) ? 1 : 0 });
  };

/** The change that makes one milestone the other; the store merges changes. */
const getChangeTo = (next: Milestone, stored: Milestone): MilestoneChange => ({
  ...Object.fromEntries(Object.keys(stored).map((field) => [field, undefined])),
  ...next,
});

/**
 * Shows the change at once. Never rejects: when the service refuses, the change is taken back and
 * the promise resolves with the record that did so.
 */
export const updateMilestone =
  (
    input: MilestoneInput,
    /** The milestone before an edit that has changed the stored record in place. */
    { originalEntity }: { originalEntity?: Milestone } = {},
  ): AppThunk<Promise<MilestonesFailedAction | undefined>> =>
  async (dispatch, getState) => {
    const id = input.id || input.milestone_id || 0;
    const milestone = mapMilestoneToPayload(input);
    const getStored = () => getState().milestones.milestones[id];
    const replaced = getStored();

    dispatch<MilestonesAction>({ type: MILESTONES_UPDATE_START, milestone });
    const previous = replaced && (originalEntity ?? replaced);
    const edit = followEdit({ previous, replaced, shown: getStored() });
    try {
      const reply = await service.updateMilestone(milestone, id);
      edit.save();
      dispatch<MilestonesAction>({ type: MILESTONES_UPDATE_FINISH, milestone: reply });
      return undefined;
    } catch (error) {
      const stored = getStored();
      const kept = edit.refuse(stored);
      if (stored && !kept)
        dispatch<MilestonesAction>({ type: MILESTONES_REMOVE_START, milestoneId: id });
      return dispatch<MilestonesFailedAction>({
        type: MILESTONES_UPDATE_FAILED,
        milestone: kept && stored && kept !== stored ? getChangeTo(kept, stored) : undefined,
        error,
      });
    }
  };

/** The milestone disappears at once. Never rejects, as `updateMilestone`. */
export const removeMilestone =
  ({
    milestone_id,
    force_skip_af,
  }: Pick<Milestone, 'milestone_id'> & { force_skip_af?: boolean | number }): AppThunk<
    Promise<MilestonesFailedAction | undefined>
  > =>
  async (dispatch, getState) => {
    const stored = getState().milestones.milestones[milestone_id];
    const previous = stored && { ...stored };

    dispatch<MilestonesAction>({ type: MILESTONES_REMOVE_START, milestoneId: milestone_id });
    const receive = awaitAnswer(dispatch);
    try {
      await sendDeletion(`milestone ${milestone_id}`, () =>
        service.deleteMilestone(milestone_id, force_skip_af),
      );
      dispatch<MilestonesAction>({ type: MILESTONES_REMOVE_FINISH });
      return undefined;
    } catch (error) {
      return receive<MilestonesFailedAction>({
        type: MILESTONES_REMOVE_FAILED,
        milestone: previous,
        error,
      });
    }
  };
