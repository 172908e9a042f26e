export * from './actionTypes';
export { loadLastUpdatedProject, updateLastUpdatedProject } from './lastUpdated';
