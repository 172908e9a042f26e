import type { Milestone } from '@/libs/types/milestone';
import { operationsOf } from './operationsOf';

type MilestoneOperations = {
  fetchMilestones: (params?: object) => Promise<Milestone[]>;
  createMilestone: (milestone: Partial<Milestone>) => Promise<Milestone>;
  updateMilestone: (changes: Partial<Milestone>, id: number) => Promise<Milestone>;
  deleteMilestone: (id: number, force_skip_af?: boolean | number) => Promise<unknown>;
};

export const { fetchMilestones, createMilestone, updateMilestone, deleteMilestone } =
  operationsOf<MilestoneOperations>({
    fetchMilestones: {
      verb: 'get',
      at: 'v3',
      path: 'milestones',
      payload: (params) => ({ ...params, 'per-page': 8000 }),
      answer: 'list',
    },
    createMilestone: { verb: 'post', at: 'v3', path: 'milestones', payload: (fields) => fields },
    updateMilestone: {
      verb: 'put',
      at: 'v3',
      path: (_changes, id) => `milestones/${id}`,
      payload: (changes) => changes,
    },
    deleteMilestone: {
      verb: 'del',
      at: 'v3',
      path: (id) => `milestones/${id}`,
      payload: (_id, force_skip_af) => (force_skip_af ? { force_skip_af } : undefined),
    },
  });
