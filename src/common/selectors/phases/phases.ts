import { createSelector } from 'reselect';
import type { Phase } from '@/libs/types/phase';
import { sortByDateAndName } from '../../lib/itemSort';
import { createRecordGrouper } from '../../lib/records/createRecordGrouper';
import { getRecords } from '../../lib/records/recordMap';
import type { ReduxState } from '../../state/reduxState';

type PhasesPart = Pick<ReduxState, 'phases'>;

const selectId = (_state: PhasesPart, id: number | null | undefined) => id;

export const getPhasesMapRaw = (state: PhasesPart) => state.phases.phases;

/** In ascending id, as all lists made of them. */
export const getPhases = createSelector([getPhasesMapRaw], (phases) => getRecords(phases));

export const getPhaseById = (state: PhasesPart, id: number | null | undefined): Phase | null =>
  (id && getPhasesMapRaw(state)[id]) || null;

/** All phases of each project, archived ones and drafts included. */
export const getProjectPhases = createSelector(
  [getPhasesMapRaw],
  createRecordGrouper<Phase>(
    ({ phase_id }) => phase_id,
    ({ project_id }) => project_id,
  ),
);

/** By start date, then by name. */
export const getPhasesByProjectId = createSelector([getProjectPhases, selectId], (phases, id) =>
  sortByDateAndName(id ? phases[id] : undefined, 'start_date', 'phase_name'),
);
