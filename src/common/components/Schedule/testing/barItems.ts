/*
 * Makes milestone, phase and time range items as a cell holds them, along with the store records
 * and colours that bars need. Each maker merges `fields` into a default entity, derives the item's
 * place, and lets `placing` override it last.
 */
import type { CellItemOf } from '@/common/dunavo/types/cell';
import type { MilestoneEntity, PhaseEntity, TimeRangeEntity } from '@/common/dunavo/types/entities';
import { cellColorsCache } from '@/common/lib/cellColors/cache/cellColorsCache';
import { generateColors } from '@/common/lib/cellColors/worker/cellColors';
import type { ReduxState } from '@/common/state/reduxState';
import { ProjectStatus } from '@/libs/types/project';
import type { MilestoneItemProps } from '../Cell/MainCell/ItemProps';

/** Of the made-up company: a project of each status. */
export const PROJECT_IDS = { draft: 5, tentative: 3, confirmed: 1 };

type Records = MilestoneItemProps['reduxData'];

/** What bars read of the store. */
export const getBarRecords = ({ projects, phases }: Pick<ReduxState, 'projects' | 'phases'>) =>
  ({ projects: projects.projects, phases: phases.phases }) as Partial<Records> as Records;

/** Bars in the colours of these projects and of the sample phases then have them at once. */
export const loadBarColors = () => {
  // A sample that uses another colour needs it added here, or its bar won't find it in the cache
  // beforehand.
  for (const color of ['#2e5fe8', '#067a6f', '#793aaf', '#d24023']) {
    cellColorsCache.set(color, generateColors(color));
  }
};

/**
 * A bar at the cell's top left corner, `days` wide, that both starts and ends there.
 */
const place = (key: string, days: number) => ({
  cellKey: 'project-1:0' as const,
  ...{ key, x: 0, w: days, y: 0, isStart: true, isEnd: true },
});

type Placing = { key?: string; x?: number; w?: number; y?: number; isStart?: boolean };

export const makeMilestoneItem = (
  fields: Partial<MilestoneEntity> = {},
  placing: Placing = {},
): CellItemOf<'milestone'> => {
  // Lengths aren't worked out from the dates: whoever changes the dates through `fields` should
  // pass `length` and `visibleLength` too.
  const entity: MilestoneEntity = {
    ...{ milestone_id: 1, project_id: 1, name: 'First templates' },
    ...{ date: '2024-03-05', end_date: '2024-03-07', length: 3, visibleLength: 3 },
    ...fields,
  };
  // The default gives a bar 3 days wide; an explicit undefined in `fields` removes that length and
  // gives 1.
  const days = entity.visibleLength ?? 1;
  return { ...place('milestone', days), type: 'milestone', entityId: 1, entity, ...placing };
};

export const makePhaseItem = (
  fields: Partial<PhaseEntity> = {},
  placing: Placing = {},
): CellItemOf<'phase'> => {
  const entity = {
    ...{ phase_id: 12, project_id: 1, phase_name: 'Design', active: true },
    ...{ start_date: '2024-03-04', end_date: '2024-03-08', length: 5, visibleLength: 5 },
    ...{ status: ProjectStatus.Confirmed, people_ids: [] },
    ...fields,
  } as PhaseEntity;
  const days = entity.visibleLength ?? 1;
  return { ...place('phase', days), type: 'phase', entityId: 12, entity, ...placing };
};

export const makeTimeRangeItem = (
  fields: Partial<TimeRangeEntity> = {},
  placing: Placing = {},
): CellItemOf<'timeRange'> => {
  const entity: TimeRangeEntity = {
    ...{ time_range_id: 1, start_date: '2024-03-06', end_date: '2024-03-13' },
    ...{ length: 8, visibleLength: 8 },
    ...fields,
  };
  // The width stays 5 whatever `visibleLength` says. The default range has 8 days from a
  // Wednesday, of which 5 fit before the week ends on Sunday; give `w` in `placing` for another
  // width.
  return { ...place('timeRange', 5), type: 'timeRange', entityId: 1, entity, ...placing };
};
