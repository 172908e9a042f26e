import type { DateText } from '@/libs/types/dateText';
import { stringCompare } from '../../../../lib/sort';
import type { CellStore, ProjectRowSortData } from '../../../types/engine';
import type { EntityMaps, MilestoneEntity, PhaseEntity } from '../../../types/entities';

type Bar = MilestoneEntity | PhaseEntity;

export const getSortKey = (
  bar: Pick<MilestoneEntity, 'milestone_id'> | Pick<PhaseEntity, 'phase_id'>,
) => ('milestone_id' in bar ? `milestone-${bar.milestone_id}` : `phase-${bar.phase_id}`);

type PlacedBar = {
  key: string;
  isMilestone: boolean;
  start: DateText;
  end: DateText;
  name: string;
  id: number;
};

const toPlacedBar = (bar: Bar): PlacedBar => {
  const isMilestone = 'milestone_id' in bar;
  const start = bar.start_date || (isMilestone && bar.date) || '';
  return {
    key: getSortKey(bar),
    isMilestone,
    start,
    end: bar.end_date || start,
    name: isMilestone ? bar.name : bar.phase_name,
    id: Number(isMilestone ? bar.milestone_id : bar.phase_id),
  };
};

/** Phases before milestones; of those that begin together the longest first. */
const compareBars = (a: PlacedBar, b: PlacedBar): number =>
  Number(a.isMilestone) - Number(b.isMilestone) ||
  stringCompare(a.start, b.start) ||
  stringCompare(b.end, a.end) ||
  stringCompare(a.name, b.name) ||
  a.id - b.id;

/** Gives each bar the highest slot that is free on all of its days. */
export const buildProjectRowSortData = (bars: readonly Bar[]): ProjectRowSortData => {
  const sortData: ProjectRowSortData = {};
  const slots: PlacedBar[][] = [];
  // Phases without dates aren't drawn.
  const placedBars = bars.map(toPlacedBar).filter(({ start }) => start);
  for (const bar of placedBars.sort(compareBars)) {
    const isFree = (slot: readonly PlacedBar[]) =>
      slot.every(({ start, end }) => end < bar.start || bar.end < start);
    const free = slots.findIndex(isFree);
    const place = free < 0 ? slots.length : free;
    slots[place] = [...(slots[place] ?? []), bar];
    sortData[bar.key] = place;
  }
  return sortData;
};

/** The same record until a cell of the project's row is to be built anew. */
export const getProjectRowSortData = (
  { _helperData: { byProject }, _projectRowSortData }: CellStore,
  projectId: string,
  { milestone, phase }: Pick<EntityMaps, 'milestone' | 'phase'>,
): ProjectRowSortData => {
  // An edit that is taken back may have put copies into the maps, and those are drawn.
  _projectRowSortData[projectId] ??= buildProjectRowSortData([
    ...(byProject.phases[projectId] ?? []).map((each) => phase[each.phase_id] ?? each),
    ...(byProject.milestones[projectId] ?? []).map((each) => milestone[each.milestone_id] ?? each),
  ]);
  return _projectRowSortData[projectId];
};
