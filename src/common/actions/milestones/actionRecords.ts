import type { Milestone } from '@/libs/types/milestone';
import type * as types from './actionTypes';

/** Merged into the stored milestone of its `id`, or else of its `milestone_id`. */
export type MilestoneChange = Partial<Milestone>;

export type MilestonesUpdateStartAction = {
  type: typeof types.MILESTONES_UPDATE_START;
  milestone: MilestoneChange;
  milestoneId?: number;
  isLiveUpdate?: boolean;
};

export type MilestonesCreateFinishAction = {
  type: typeof types.MILESTONES_CREATE_FINISH;
  milestone: Milestone;
  /** The unsaved milestone that this one takes the place of. */
  temporaryId?: Milestone['replacesTempId'];
};

export type MilestonesRemoveStartAction = {
  type: typeof types.MILESTONES_REMOVE_START;
  milestoneId?: number;
  milestone?: MilestoneChange;
  isLiveUpdate?: boolean;
};

/** What a refused edit or removal resolves with. */
export type MilestonesFailedAction = {
  type: typeof types.MILESTONES_UPDATE_FAILED | typeof types.MILESTONES_REMOVE_FAILED;
  /** The milestone as it stood before, where the store held it. */
  milestone?: MilestoneChange;
  error: unknown;
};

/** Live updates call a milestone's name `milestone_name` here. */
export type BulkUpdatedMilestone = Milestone & { milestone_name?: string | null };

export type MilestonesBulkUpdateAction = {
  type: typeof types.MILESTONES_BULK_UPDATE;
  result?: BulkUpdatedMilestone[];
  isLiveUpdate?: boolean;
};

export type MilestonesAction =
  | {
      type:
        | typeof types.MILESTONES_LOAD_START
        | typeof types.MILESTONES_LOAD_FAILED
        | typeof types.MILESTONES_REMOVE_FINISH;
    }
  | {
      type: typeof types.MILESTONES_LOAD_FINISH | typeof types.PROJECT_MILESTONES_LOAD_FINISH;
      milestones: Milestone[];
    }
  | { type: typeof types.MILESTONES_UPDATE_FINISH; milestone: Milestone }
  | MilestonesUpdateStartAction
  | MilestonesCreateFinishAction
  | MilestonesRemoveStartAction
  | MilestonesFailedAction
  | MilestonesBulkUpdateAction;
