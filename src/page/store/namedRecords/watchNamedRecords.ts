import { loadPhasesByIds } from '@/common/actions/phases/loadPhases';
import { loadProjectsByIds } from '@/common/actions/projects/loadProjects';
import { getPhasesMapRaw } from '@/common/selectors/phases/phases';
import { getProjectsMapRaw } from '@/common/selectors/projects/projectsSlice';
import type { ById } from '@/libs/types/byId';
import type { TimerAppState } from '@/page/state/timerAppState';
import type { TimerAppStore } from '../createTimerAppStore';
import { selectNamedIds } from './selectNamedIds';

/** Lets the day be drawn first. */
const DELAY = 300;
/** Doubled each time, as the service may never give what it has refused. */
const FIRST_RETRY_DELAY = 60_000;

type Kind = 'projects' | 'phases';

const LOADERS = { projects: loadProjectsByIds, phases: loadPhasesByIds };

const getStored = (state: TimerAppState, kind: Kind): ById<{ active: unknown }> =>
  kind === 'projects' ? getProjectsMapRaw(state) : getPhasesMapRaw(state);

const watch = (kind: Kind, { dispatch, getState, subscribe }: TimerAppStore) => {
  // Since the last load of the whole list, which vouches for the active ones alone.
  const asked = new Set<number>();
  const timeouts = new Set<ReturnType<typeof setTimeout>>();
  let isDue = false;
  let isLoading = false;
  let retryDelay = FIRST_RETRY_DELAY;

  const wait = (milliseconds: number, then: () => void) => {
    const timeout = setTimeout(() => {
      timeouts.delete(timeout);
      then();
    }, milliseconds);
    timeouts.add(timeout);
  };

  const load = async () => {
    isDue = false;
    const state = getState();
    if (isLoading || state[kind].loadState !== 'LOADED') return;
    // They are about to name more, and the day is still to be drawn.
    if (state.tasks.isLoading || state.loggedTimes.loadState === 'LOADING') return;
    const stored = getStored(state, kind);
    // The list of phases leaves out their colours.
    const isWhole = (id: number) => kind === 'projects' && stored[id]?.active;
    const ids = selectNamedIds(state)[kind].filter((id) => !asked.has(id) && !isWhole(id));
    if (ids.length === 0) return;

    isLoading = true;
    for (const id of ids) asked.add(id);
    await dispatch(LOADERS[kind](ids));
    isLoading = false;
    const missing = ids.filter((id) => !getStored(getState(), kind)[id]);
    if (missing.length > 0) {
      wait(retryDelay, () => {
        for (const id of missing) asked.delete(id);
        schedule();
      });
      retryDelay *= 2;
    }
    schedule();
  };

  const schedule = () => {
    if (getState()[kind].loadState !== 'LOADED') {
      asked.clear();
      retryDelay = FIRST_RETRY_DELAY;
    }
    if (isDue) return;
    isDue = true;
    wait(DELAY, () => void load());
  };

  const unsubscribe = subscribe(schedule);
  return () => {
    unsubscribe();
    for (const timeout of timeouts) clearTimeout(timeout);
  };
};

/**
 * Loads what the lists lack of the projects and phases that the user's records name, whatever
 * brought those records or has changed them. Gives the function that ends it.
 */
export const watchNamedRecords = (store: TimerAppStore): (() => void) => {
  const ends = [watch('projects', store), watch('phases', store)];
  return () => {
    for (const end of ends) end();
  };
};
