export { _getAccessiblePhases } from './accessiblePhases';
export {
  getNonTentativePhasesOptions,
  getPhasesOptions,
  phaseToGroupOption,
} from './phaseOptions';
export {
  getPhaseById,
  getPhases,
  getPhasesByProjectId,
  getPhasesMapRaw,
  getProjectPhases,
} from './phases';
