/** The density that is worked out from the height of an hour, in pixels. */
export const COMPACT_HOUR_HEIGHT = 8;

/** Bars of milestones and phases lie in lanes of this height. */
export const PROJECT_ROW_ENTITY_HEIGHT_PX = 28;
export const COMPACT_PROJECT_ROW_ENTITY_HEIGHT_PX = 23;

/** The card beside the row has to show project, client and budget. */
const MIN_LANES = 3;
const GAP = 2;
const SHORT_ROW_GAP = 3;

export const getIsCompactDensity = (hourHeight: number): boolean =>
  hourHeight === COMPACT_HOUR_HEIGHT;

export type Density = 'compact' | 'default';

export const getDensity = (hourHeight: number): Density =>
  getIsCompactDensity(hourHeight) ? 'compact' : 'default';

const getLaneHeight = (hourHeight: number): number =>
  getIsCompactDensity(hourHeight)
    ? COMPACT_PROJECT_ROW_ENTITY_HEIGHT_PX
    : PROJECT_ROW_ENTITY_HEIGHT_PX;

type Bar = { hourHeight: number; margin?: number };

export const getProjectRowEntityHeight = ({ hourHeight, margin = 0 }: Bar): number =>
  getLaneHeight(hourHeight) - margin;

type Lane = { hourHeight: number; y?: number };

/** One lane stays free above the first, for the project's dates. */
export const getProjectRowEntityTop = ({ hourHeight, y = 0 }: Lane): number =>
  (y + 1) * getLaneHeight(hourHeight) + GAP;

/** Both sizes are in lanes. */
type ProjectRowSizes = { hourHeight: number; maxCellSize: number; minRowSize: number };

export const getProjectRowHeight = (sizes: ProjectRowSizes): number => {
  const { maxCellSize, minRowSize } = sizes;
  const laneHeight = getLaneHeight(sizes.hourHeight);
  const buffer = maxCellSize > minRowSize ? laneHeight + GAP : SHORT_ROW_GAP;
  return Math.max(maxCellSize, MIN_LANES) * laneHeight + buffer;
};
