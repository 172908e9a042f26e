/*
 * Loads phases into the store: all of them, those with given ids, a single one or a project's.
 * Only the load of all phases dispatches the start, finish and failure actions; the partial ones
 * dispatch `PHASES_UPDATED` instead. The first two handle repeated or outdated loads themselves,
 * while the last two send a request at every call and reject when it fails.
 */
import type { Phase, RawPhase } from '@/libs/types/phase';
import { api3 } from '../../api3/api3';
import { awaitAnswer } from '../../lib/answers/awaitAnswer';
import { loadUnchanged } from '../../lib/answers/createSliceLoader';
import { fetchByIds, fetchSingly } from '../../lib/answers/fetchByIds';
import type { AppThunk } from '../../state/appThunk';
import type { PhasesAction } from './actionRecords';
import {
  PHASES_LOAD_FAILED,
  PHASES_LOAD_FINISH,
  PHASES_LOAD_START,
  PHASES_UPDATED,
} from './actionTypes';

/** Never rejects; a failure shows in the slice's load state. */
export const ensurePhasesLoaded =
  ({ forceLoad = false, includeArchived = false } = {}): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { loadState, archivedPhasesLoaded } = getState().phases;
    // Returns at once without waiting for the running load, so a resolved promise doesn't prove
    // that the phases are there.
    if (loadState === 'LOADING') return;
    const needsActive = forceLoad || loadState !== 'LOADED';
    // `forceLoad` has no say here: archived phases that are loaded aren't fetched again. If only
    // these are lacking, the active list isn't requested and stays null.
    const needsArchived = includeArchived && !archivedPhasesLoaded;
    if (!needsActive && !needsArchived) return;

    dispatch<PhasesAction>({ type: PHASES_LOAD_START });
    try {
      const load = () =>
        Promise.all([
          needsActive ? api3.getAllPhases({ active: true }) : null,
          needsArchived ? api3.getAllPhases({ archived: true }) : null,
        ]);
      const [phases, archivedPhases] = await loadUnchanged(load, () => getState().phases);
      dispatch<PhasesAction>({ type: PHASES_LOAD_FINISH, phases, archivedPhases, isWhole: true });
    } catch {
      dispatch<PhasesAction>({ type: PHASES_LOAD_FAILED });
    }
  };

// Those below load a part, which must not pass for a load of all phases.

const fetchPhase = (id: number) => api3.getPhase({ id, query: { expand: 'phase_team' } });

/** Brings in phases that the list lacks, or gives without their colour. Never rejects. */
export const loadPhasesByIds =
  (ids: readonly number[]): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isListed = (id: number) => Boolean(getState().phases.phases[id]?.active);
    // Worked out once, so that both requests divide the ids alike even if the store changes
    // meanwhile. Of 1, 2 and 3 with only 1 active in the store, 1 is fetched singly and the others
    // go to `fetchByIds`.
    const listed = ids.filter(isListed);
    const load = () =>
      Promise.all([
        fetchSingly(listed, fetchPhase),
        fetchByIds(
          ids.filter((id) => !listed.includes(id)),
          {
            getId: ({ phase_id }) => phase_id,
            fetchOne: fetchPhase,
            fetchArchived: () => api3.getAllPhases({ archived: true }),
          },
        ),
      ]);
    const phases = (await loadUnchanged(load, () => getState().phases)).flat();
    // A sign-out has emptied the store, or a load of all phases knows better.
    if (getState().phases.loadState !== 'LOADED') return;
    dispatch<PhasesAction>({ type: PHASES_UPDATED, phases });
  };

export const ensurePhaseLoaded =
  (phaseId: number): AppThunk<Promise<Phase | undefined>> =>
  async (dispatch, getState) => {
    const receive = awaitAnswer(dispatch);
    const phase = await fetchPhase(phaseId);
    receive<PhasesAction>({ type: PHASES_UPDATED, phases: [phase] });
    // Read back from the store, so the caller gets the stored form and not the raw answer, or
    // undefined if the store doesn't hold the phase.
    return getState().phases.phases[phaseId];
  };

export const ensureProjectPhasesLoaded =
  (projectId: number): AppThunk<Promise<RawPhase[]>> =>
  async (dispatch) => {
    const receive = awaitAnswer(dispatch);
    const phases = await api3.getAllPhases({ project_id: projectId });
    receive<PhasesAction>({ type: PHASES_UPDATED, phases });
    // Unlike `ensurePhaseLoaded`, this gives the service's raw records.
    return phases;
  };
