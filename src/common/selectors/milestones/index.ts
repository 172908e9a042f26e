export {
  selectMilestonesGroupedByProjectId,
  selectProjectFilteredMilestones,
  selectProjectFilteredMilestonesIds,
  selectSearchFilteredMilestonesMap,
} from '../../search/selectors/filteredMilestones';
export {
  getAllMilestonesByProjectId,
  getMilestones,
  getMilestonesByPhaseId,
  getMilestonesMap,
  getProjectMilestonesByProjectId,
} from './milestones';
