/*
 * Passes on the shared project selectors, but wraps three lists of options so that the page gets
 * them without colours. Each wrapper is memoized on the shared result, so the groups are copied
 * only when that result changes.
 */
import { createSelector } from 'reselect';
import {
  getProjectsOptions as selectAll,
  getNonTentativeUnlockedTaskListProjectsOptions as selectNonTentativeUnlocked,
  getUnlockedTaskListProjectsOptions as selectUnlocked,
} from '@/common/selectors/projects';
import type { ProjectOptionGroup } from '@/common/selectors/projects/projectsOptions';

export * from '@/common/selectors/projects';

/**
 * Fields are picked by name: one added to the shared options stays out until it is listed here.
 */
const withoutColors = (groups: readonly ProjectOptionGroup[]) =>
  groups.map((group) => ({
    ...group,
    options: group.options.map(({ label, value, client_name, selectedLabel }) => ({
      label,
      value,
      client_name,
      selectedLabel,
    })),
  }));

// These take the place of the shared selectors of the same names.
export const getProjectsOptions = createSelector([selectAll], withoutColors);

export const getUnlockedTaskListProjectsOptions = createSelector([selectUnlocked], withoutColors);

export const getNonTentativeUnlockedTaskListProjectsOptions = createSelector(
  [selectNonTentativeUnlocked],
  withoutColors,
);
