import type { MilestoneEntity, PhaseEntity } from '../types/entities';
import type { TestEngine } from './createTestEngine';

type Bars = { milestone?: readonly MilestoneEntity[]; phase?: readonly PhaseEntity[] };

/** Loads milestones and phases of project 1, and has its row place them. */
export const loadProjectRows = (
  { cells, dispatch, load }: TestEngine,
  { milestone = [], phase = [] }: Bars,
): void => {
  const byProject = { milestones: { 1: milestone }, phases: { 1: phase } };
  dispatch({ type: 'LOAD_HELPER_DATA', data: { ...cells._helperData, byProject } });
  load('milestone', milestone);
  load('phase', phase);
};
