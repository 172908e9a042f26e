import type { LoadState } from '@/libs/types/loadState';
import type { ProjectSyncIconsAction } from '../../actions/projects/actionRecords';
import {
  PROJECTS_LOAD_SYNC_ICON_FAILED,
  PROJECTS_LOAD_SYNC_ICONS,
} from '../../actions/projects/actionTypes';

type SyncIcons = {
  loadState: LoadState;
  /** By project. */
  data: Record<number, string>;
};

const readSyncIcons = (action: ProjectSyncIconsAction): SyncIcons => {
  if (action.type === PROJECTS_LOAD_SYNC_ICONS) return { loadState: 'LOADING', data: {} };
  if (action.type === PROJECTS_LOAD_SYNC_ICON_FAILED) return { loadState: 'LOAD_FAILED', data: {} };
  const rows = (action.data ?? []).map(({ projectId, syncIcon }) => [projectId, syncIcon]);
  return { loadState: 'LOADED', data: Object.fromEntries(rows) };
};

/** The icons of the projects, by the company integration that they come from. */
export type SyncIconsByIntegration = Record<number, SyncIcons>;

export const changeSyncIcons = (
  icons: SyncIconsByIntegration,
  action: ProjectSyncIconsAction,
): SyncIconsByIntegration => ({ ...icons, [action.coIntId]: readSyncIcons(action) });
