export {
  PhasesOptionsType,
  ProjectsOptionsType,
  usePhasesOptions,
  useProjectsOptions,
} from './options';
export {
  useOneOffMutations,
  useStatusMutations,
  useTimeoffMutations,
  useUserPrefsMutations,
} from './recordMutations';
export * from './records';
export { useFetchTask } from './useFetchTask';
export { useLoggedTimeMutations } from './useLoggedTimeMutations';
export { useTaskMutations } from './useTaskMutations';
export { useUserAvatar } from './useUserAvatar';
export { USER_PREFS_DEFAULT_VALUES, useUserPrefs } from './useUserPrefs';
