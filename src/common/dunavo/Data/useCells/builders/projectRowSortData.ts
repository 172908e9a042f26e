import type { DateText } from '@/libs/types/dateText';
import { stringCompare } from '@/libs/utils/stringCompare';
import type { CellStore, ProjectRowSortData } from '../../../types/engine';
import type { EntityMaps, MilestoneEntity, PhaseEntity } from '../../../types/entities';

type Bar = MilestoneEntity | PhaseEntity;

export const getSortKey = (
  bar: Pick<MilestoneEntity, 'milestone_id'> | Pick<PhaseEntity, 'phase_id'>,
) => ('milestone_id' in bar ? `milestone-${bar.milestone_id}` : `phase-${bar.phase_id}`);

type PlacedBar = { start: DateText; end: DateText; name: string; id: number };

const toPlacedBar = (bar: Bar): PlacedBar => {
  const isMilestone = 'milestone_id' in bar;
  const start = bar.start_date || (isMilestone && bar.date) || '';
  return {
    start,
    end: bar.end_date || start,
    name: isMilestone ? bar.name : bar.phase_name,
    id: Number(isMilestone ? bar.milestone_id : bar.phase_id),
  };
};

/** Phases before milestones; of those that begin together the longest first. */
const compareBars = (barA: Bar, barB: Bar): number => {
  const a = toPlacedBar(barA);
  const b = toPlacedBar(barB);
  return (
    Number('milestone_id' in barA) - Number('milestone_id' in barB) ||
    stringCompare(a.start, b.start) ||
    stringCompare(b.end, a.end) ||
    stringCompare(a.name, b.name) ||
    a.id - b.id
  );
};

/** Puts the bars in order, and gives each the highest slot that is free on all of its days. */
export const buildProjectRowSortData = (bars: Bar[]): ProjectRowSortData => {
  const sortData: ProjectRowSortData = {};
  const slots: PlacedBar[][] = [];
  for (const bar of bars.sort(compareBars)) {
    const placed = toPlacedBar(bar);
    // Phases without dates aren't drawn.
    if (!placed.start) continue;
    const isFree = (slot: readonly PlacedBar[]) =>
      slot.every(({ start, end }) => end < placed.start || placed.end < start);
    const free = slots.findIndex(isFree);
    const place = free < 0 ? slots.length : free;
    slots[place] = [...(slots[place] ?? []), placed];
    sortData[getSortKey(bar)] = place;
  }
  return sortData;
};

/** The same record until a cell of the project's row is to be built anew. */
export const getProjectRowSortData = (
  { _helperData: { byProject }, _projectRowSortData }: CellStore,
  projectId: string,
  { milestone = {}, phase = {} }: Partial<Pick<EntityMaps, 'milestone' | 'phase'>> = {},
): ProjectRowSortData => {
  // An edit that is taken back may have put copies into the maps, and those are drawn.
  _projectRowSortData[projectId] ??= buildProjectRowSortData([
    ...(byProject.phases[projectId] ?? []).map((each) => phase[each.phase_id] ?? each),
    ...(byProject.milestones[projectId] ?? []).map((each) => milestone[each.milestone_id] ?? each),
  ]);
  return _projectRowSortData[projectId];
};
