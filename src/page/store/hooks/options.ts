/*
 * Gives a screen the projects or phases it may offer, chosen by purpose. Each enum value leads
 * through a table to one selector, and the hook subscribes to that selector. The tables are built
 * once for the module, so a type gives the same selector on every render.
 */
import { getNonTentativePhasesOptions, getPhasesOptions } from '@/common/selectors/phases';
import {
  getNonTentativeProjectsOptions,
  getPMLoggableNonTentativeProjectsOptions,
  getProjectsOptions,
} from '@/common/selectors/projects';
import { useAppSelectorStrict } from '@/common/store';

/** What the options are for: planned work, or logged time, which nothing tentative takes. */
export enum ProjectsOptionsType {
  Schedule = 'Schedule',
  LogTimeView = 'LogTimeView',
  LogTimeViewForPM = 'LogTimeViewForPM',
}

/**
 * The strings agree with those of `ProjectsOptionsType`, but TypeScript doesn't accept one enum
 * for the other, and there is no `LogTimeViewForPM` here.
 */
export enum PhasesOptionsType {
  Schedule = 'Schedule',
  LogTimeView = 'LogTimeView',
}

/**
 * The hook looks the selector up without a fallback, so each value of the enum needs an entry.
 */
const PROJECTS_SELECTORS = {
  [ProjectsOptionsType.Schedule]: getProjectsOptions,
  [ProjectsOptionsType.LogTimeView]: getNonTentativeProjectsOptions,
  [ProjectsOptionsType.LogTimeViewForPM]: getPMLoggableNonTentativeProjectsOptions,
};

const PHASES_SELECTORS = {
  [PhasesOptionsType.Schedule]: getPhasesOptions,
  [PhasesOptionsType.LogTimeView]: getNonTentativePhasesOptions,
};

/** By client. */
export const useProjectsOptions = (type: ProjectsOptionsType) =>
  useAppSelectorStrict(PROJECTS_SELECTORS[type]);

/** By project id. */
export const usePhasesOptions = (type: PhasesOptionsType) =>
  useAppSelectorStrict(PHASES_SELECTORS[type]);
