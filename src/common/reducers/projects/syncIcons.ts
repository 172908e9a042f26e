/*
 * Keeps sync icons apart by the action's coIntId, so an event of one integration leaves the
 * entries of the others untouched.
 */
import type { ProjectSyncIconsAction } from '../../actions/projects/actionRecords';
import {
  PROJECTS_LOAD_SYNC_ICON_FAILED,
  PROJECTS_LOAD_SYNC_ICONS,
} from '../../actions/projects/actionTypes';
import type { SyncIcons, SyncIconsByIntegration } from '../../state/projects';

/**
 * Start and failure both empty the data, so icons of an earlier load don't outlast it.
 */
const readSyncIcons = (action: ProjectSyncIconsAction): SyncIcons => {
  if (action.type === PROJECTS_LOAD_SYNC_ICONS) return { loadState: 'LOADING', data: {} };
  if (action.type === PROJECTS_LOAD_SYNC_ICON_FAILED) return { loadState: 'LOAD_FAILED', data: {} };
  // Missing data counts as loaded with no icons; for a repeated projectId the last row wins.
  const rows = (action.data ?? []).map(({ projectId, syncIcon }) => [projectId, syncIcon]);
  return { loadState: 'LOADED', data: Object.fromEntries(rows) };
};

export const changeSyncIcons = (
  icons: SyncIconsByIntegration,
  action: ProjectSyncIconsAction,
): SyncIconsByIntegration => ({ ...icons, [action.coIntId]: readSyncIcons(action) });
