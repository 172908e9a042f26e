/*
 * Keeps milestones under string keys, beside their load state.
 */
import type { LoadState } from '@/libs/types/loadState';
import type { Milestone } from '@/libs/types/milestone';

export type MilestonesState = {
  milestones: Record<string, Milestone>;
  loadState: LoadState;
};
