/*
 * Lists the milestones and finds those of a project or a phase. The stored map becomes a list, and
 * each look-up groups that list by parent in an index of its own, rebuilt on the first call after
 * the map changes.
 */
import { createSelector } from 'reselect';
import type { Milestone } from '@/libs/types/milestone';
import { getOrCreate } from '@/libs/utils/getOrCreate';
import { getRecords } from '../../lib/records/recordMap';
import type { ReduxState } from '../../state/reduxState';

type MilestonesPart = Pick<ReduxState, 'milestones'>;

/**
 * One shared array, so that repeated misses return the same reference; callers mustn't change it.
 */
const NONE: Milestone[] = [];

export const getMilestonesMap = (state: MilestonesPart) => state.milestones.milestones;

export const getMilestones = createSelector([getMilestonesMap], (milestones) =>
  getRecords(milestones),
);

/** Looks the parent's milestones up in an index that is made once for each change. */
const createLookUp = (
  parentKey: 'project_id' | 'phase_id',
  isIncluded: (milestone: Milestone) => boolean = () => true,
) => {
  const selectByParent = createSelector([getMilestones], (milestones) => {
    const byParent = new Map<unknown, Milestone[]>();
    for (const milestone of milestones.filter(isIncluded)) {
      getOrCreate(byParent, milestone[parentKey], () => []).push(milestone);
    }
    return byParent;
  });
  // Milestones without a phase are grouped too, under 0 or undefined, but a falsy id never reaches
  // the index.
  return (state: MilestonesPart, parentId: number | null | undefined): Milestone[] =>
    (parentId && selectByParent(state).get(parentId)) || NONE;
};

export const getAllMilestonesByProjectId = createLookUp('project_id');

/** Without those of the project's phases. */
export const getProjectMilestonesByProjectId = createLookUp(
  'project_id',
  ({ phase_id }) => !phase_id,
);

export const getMilestonesByPhaseId = createLookUp('phase_id');
