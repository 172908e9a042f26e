export {
  selectMilestonesGroupedByProjectId,
  selectProjectFilteredMilestones,
  selectProjectFilteredMilestonesIds,
  selectSearchFilteredMilestonesMap,
} from './filteredMilestones';
export {
  getAllMilestonesByProjectId,
  getMilestones,
  getMilestonesByPhaseId,
  getMilestonesMap,
  getProjectMilestonesByProjectId,
} from './milestones';
