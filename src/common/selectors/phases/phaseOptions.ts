/*
 * Turns the accessible phases into options grouped by project id. Both selectors share one
 * grouping function and differ just in the predicate, which runs on the phases before they are
 * mapped and sorted.
 */
import { createSelector } from 'reselect';
import { groupBy } from '../../lib/records/groupBy';
import { collate } from '../../lib/sort';
import { _getAccessiblePhases, type AccessiblePhase } from './accessiblePhases';

export const phaseToGroupOption = (phase: AccessiblePhase) => ({
  phase_id: phase.phase_id,
  phase_name: phase.phase_name,
  start_date: phase.start_date,
  end_date: phase.end_date,
  project_id: phase.project_id,
  color: phase.color,
  tentative: phase.tentative,
  value: phase.phase_id,
  label: phase.phase_name,
  sortKey: phase.phase_name.toLowerCase(),
});

export type PhaseOption = ReturnType<typeof phaseToGroupOption>;

/** By name; to have no phase is the last choice. */
const compareOptions = (a: PhaseOption, b: PhaseOption) =>
  Number(a.phase_id === 0) - Number(b.phase_id === 0) || collate(a.sortKey, b.sortKey);

const groupOptions = (
  phases: readonly AccessiblePhase[],
  predicate: (phase: AccessiblePhase) => boolean = () => true,
) => {
  const options = phases.filter(predicate).map(phaseToGroupOption);
  const byProject = groupBy(options, ({ project_id }) => project_id);
  // Sorts each group in place. For "No phase" against "Alpha" the first term is 1 - 0 = 1, so the
  // names aren't compared.
  for (const options of Object.values(byProject)) options.sort(compareOptions);
  return byProject;
};

export const getPhasesOptions = createSelector([_getAccessiblePhases], (phases) =>
  groupOptions(phases),
);

/**
 * The "No phase" entry has no tentative field, so it passes this filter too.
 */
export const getNonTentativePhasesOptions = createSelector([_getAccessiblePhases], (phases) =>
  groupOptions(phases, ({ tentative }) => !tentative),
);
