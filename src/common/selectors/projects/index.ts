export {
  getProjectFilteredPhasesMap,
  getSearchFilteredActiveProjectsIds,
} from '../../search/selectors/filteredProjects';
export { getAccessibleProjects } from './accessibleProjects';
export { userCanSeeBudgets, userCanSeeProjectBudget } from './budgetRights';
export { getDefaultDropdownProject, getLastProject } from './defaultProject';
export { getAssignablePmOptions, getClientOptions, getProjectTagOptions } from './formOptions';
export { getProjects, getProjectsMap, selectEnhancedProjectById } from './projects';
export { getProjectsByClient, getProjectsByClientId } from './projectsByClient';
export {
  getAllProjectsOptions,
  getNonTentativeProjectsOptions,
  getNonTentativeUnlockedTaskListProjectsOptions,
  getPMLoggableNonTentativeProjectsOptions,
  getProjectsOptions,
  getUnlockedTaskListProjectsOptions,
} from './projectsOptions';
export {
  getArchivedProjectsIdsSet,
  getHaveProjectsBeenLoaded,
  getHaveProjectsWithContextBeenLoaded,
  getProjectById,
  getProjectIsFullyLoaded,
  getProjectsIdsSet,
  getProjectsMapRaw,
  getProjectsRawList,
  getProjectsSortedByCreation,
  getRecentProjectColors,
  getSyncIcon,
  getTemplateById,
} from './projectsSlice';
export { getAccessibleTemplates, getTemplates } from './templates';
