/*
 * Finds the colour to show for a record by looking up what it belongs to in the maps handed in.
 * The phase comes before the project, then the time off type or status type; the first that
 * applies is the only one looked up. If that gives no colour, the record's own new or old one is
 * used.
 */
import type { ActivityRecord } from '@/libs/types/activityRecord';
import { getField } from '@/libs/utils/records';
import { getFromAfterOrBeforeData } from './getFromAfterOrBeforeData';

type Colored = { color?: string | null | undefined };

/** The store's records by id; their colours have no "#". */
export type ColorMaps = {
  projectsMap?: Record<string | number, Colored>;
  phasesMap?: Record<string | number, Colored>;
  timeOffTypesMap?: Record<string | number, Colored>;
  statusTypesMap?: Record<string | number, Colored>;
};

type Arguments = ColorMaps & { item: ActivityRecord };

const getRelatedRecord = ({ item, ...maps }: Arguments): unknown => {
  const { item_type, phase_id, project_id } = item;
  const find = (map: ColorMaps[keyof ColorMaps], id: unknown) => getField(map, String(id));
  const read = (field: string) => getFromAfterOrBeforeData(item, field);

  // The record's own id goes first; a phase without one is found through its changed data.
  if (phase_id || item_type === 'phase') return find(maps.phasesMap, phase_id || read('phase_id'));
  if (project_id || item_type === 'project') {
    return find(maps.projectsMap, project_id || read('project_id'));
  }
  if (item_type === 'timeoff') return find(maps.timeOffTypesMap, read('timeoff_type_id'));
  if (item_type === 'status') return find(maps.statusTypesMap, read('status_type_id'));
  return undefined;
};

/** The colour of what the record belongs to, else the record's own; null for neither. */
export const getItemColor = (args: Arguments): string | null => {
  const color =
    getField(getRelatedRecord(args), 'color') || getFromAfterOrBeforeData(args.item, 'color');
  // Adds the "#" that stored colours lack: "ff0000" becomes "#ff0000".
  return color ? `#${color}` : null;
};
