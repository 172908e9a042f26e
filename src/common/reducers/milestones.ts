/*
 * Keeps the milestones by id together with the state of their load. Each action passes through
 * reduce, which either merges a partial change into a stored record, stores whole records or drops
 * some. The states before and after then go to the change log's follow along with the milestones
 * that the action tells of, and what follow returns is the next state. The helpers hand back the
 * state they were given when there is nothing to store or remove, so that unchanged state keeps
 * its identity.
 */
import type { Milestone } from '@/libs/types/milestone';
import type {
  BulkUpdatedMilestone,
  MilestoneChange,
  MilestonesAction,
} from '../actions/milestones/actionRecords';
import {
  MILESTONES_BULK_UPDATE,
  MILESTONES_CREATE_FINISH,
  MILESTONES_LOAD_FAILED,
  MILESTONES_LOAD_FINISH,
  MILESTONES_LOAD_START,
  MILESTONES_REMOVE_FAILED,
  MILESTONES_REMOVE_START,
  MILESTONES_UPDATE_FAILED,
  MILESTONES_UPDATE_START,
  PROJECT_MILESTONES_LOAD_FINISH,
} from '../actions/milestones/actionTypes';
import type {
  ProjectDeletedAction,
  ProjectsBulkDeletedAction,
} from '../actions/projects/actionRecords';
import { PROJECTS_BULK_DELETED, PROJECTS_DELETED } from '../actions/projects/actionTypes';
import { createChangeLog } from '../lib/answers/createChangeLog';
import { keyBy } from '../lib/keyBy';
import { omit } from '../lib/records/omit';
import { keepRecords, withRecords } from '../lib/records/recordMap';
import type { MilestonesState } from '../state/milestones';
import { isOfProjects } from './projects/isOfProjects';

type HandledAction = MilestonesAction | ProjectDeletedAction | ProjectsBulkDeletedAction;

const DEFAULT_STATE: MilestonesState = { milestones: {}, loadState: 'UNLOADED' };

/** What the schedule engine keeps on the stored records, and derives anew where it is missing. */
const DERIVED_FIELDS = ['start_date', 'allInstances', '_allInstancesMemoKey'];

/**
 * An empty list gives the same state, not a copy. Milestones outside the list stay, which lets the
 * load of one project add to those of the others.
 */
const store = (state: MilestonesState, milestones: readonly Milestone[]): MilestonesState =>
  milestones.length > 0
    ? { ...state, milestones: withRecords(state.milestones, keyBy(milestones, 'milestone_id')) }
    : state;

/**
 * Lays a partial change over the stored milestone. Later spreads win: the stored record, then the
 * change, then what the confirmation adds, and last the id that was used for the lookup. With {
 * id: 1, milestone_id: 2, name: 'Beta' } record 1 is renamed and keeps milestone_id 1. A change
 * without an id, or with 0 for both, does nothing. An id that isn't stored starts a new record
 * from the change alone.
 */
const merge = (
  state: MilestonesState,
  change: MilestoneChange | undefined,
  confirmed?: Pick<Milestone, 'replacesTempId'>,
): MilestonesState => {
  const milestone_id = change?.id || change?.milestone_id;
  if (!milestone_id) return state;
  const merged = { ...state.milestones[milestone_id], ...change, ...confirmed, milestone_id };
  // The derived fields come in with the stored record. Left there, they would still describe the
  // milestone as it was before the change, for instance with its old dates.
  return store(state, [omit(merged, DERIVED_FIELDS) as Milestone]);
};

const keepOnly = (
  state: MilestonesState,
  isKept: (milestone: Milestone) => boolean,
): MilestonesState => {
  const milestones = keepRecords(state.milestones, isKept);
  // An unchanged map means that no milestone was dropped, so the state keeps its identity too.
  return milestones === state.milestones ? state : { ...state, milestones };
};

const removeOfProjects = (state: MilestonesState, ids: readonly (number | string)[]) => {
  const isRemoved = isOfProjects(ids);
  return keepOnly(state, (milestone) => !isRemoved(milestone));
};

/**
 * Makes a whole record, not a change to merge: fields that the result lacks are gone afterwards.
 * An empty milestone_name falls back to name, and milestone_name itself isn't stored.
 */
const fromBulkUpdate = ({ milestone_name, ...milestone }: BulkUpdatedMilestone): Milestone => ({
  ...milestone,
  name: milestone_name || milestone.name,
  id: milestone.milestone_id,
});

const reduce = (state: MilestonesState, action: HandledAction): MilestonesState => {
  switch (action.type) {
    case MILESTONES_LOAD_START:
      return { ...state, loadState: 'LOADING' };
    case MILESTONES_LOAD_FINISH:
      // A full load replaces the map, so milestones that aren't in the answer disappear.
      return { milestones: keyBy(action.milestones, 'milestone_id'), loadState: 'LOADED' };
    case MILESTONES_LOAD_FAILED:
      return { milestones: {}, loadState: 'LOAD_FAILED' };
    case PROJECT_MILESTONES_LOAD_FINISH:
      return store(state, action.milestones);
    case MILESTONES_CREATE_FINISH:
      // Ties the confirmed milestone to the temporary id it was shown under. Later merges keep
      // replacesTempId unless the change brings its own.
      return merge(state, action.milestone, { replacesTempId: action.temporaryId });
    case MILESTONES_UPDATE_START:
    case MILESTONES_UPDATE_FAILED:
    case MILESTONES_REMOVE_FAILED:
      // After a failed removal the record may be gone from the map already. The merge then has
      // nothing to start from, and the milestone in the action becomes the whole record.
      return merge(state, action.milestone);
    case MILESTONES_REMOVE_START:
      // Both ids are compared as text, so 2 and '2' match. A missing id becomes 'undefined', which
      // equals no stored id, and nothing is removed.
      return keepOnly(state, ({ milestone_id }) => `${milestone_id}` !== `${action.milestoneId}`);
    case MILESTONES_BULK_UPDATE:
      return store(state, (action.result ?? []).map(fromBulkUpdate));
    case PROJECTS_DELETED:
      return removeOfProjects(state, [action.projectId]);
    case PROJECTS_BULK_DELETED:
      return removeOfProjects(state, action.ids ?? []);
    default:
      return state;
  }
};

/** A deletion is news even where the milestone has disappeared already. */
const getBrought = (action: HandledAction): readonly MilestoneChange[] => {
  switch (action.type) {
    case MILESTONES_CREATE_FINISH:
    case MILESTONES_UPDATE_START:
      return action.milestone ? [action.milestone] : [];
    case MILESTONES_REMOVE_START:
      return action.milestoneId ? [{ milestone_id: action.milestoneId }] : [];
    case MILESTONES_BULK_UPDATE:
      return action.result ?? [];
    default:
      return [];
  }
};

/**
 * getId must prefer id over milestone_id just as merge does. Otherwise a change with two different
 * ids would be logged under one record and stored under the other.
 */
const { follow } = createChangeLog('milestones', {
  getId: ({ id, milestone_id }: MilestoneChange) => String(id || milestone_id),
  getStored: (state, id): Milestone | undefined => state.milestones[id],
});

export const milestones = (
  state: MilestonesState = DEFAULT_STATE,
  action: HandledAction,
): MilestonesState => follow(state, reduce(state, action), action, getBrought(action));

export default milestones;
