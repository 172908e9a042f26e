import { getNameById } from '../getNameById';
import type { NamesById } from '../types';

const defaultAliases = {
  create: 'added',
  update: 'updated',
  delete: 'deleted',
  split: 'split',
  insert: 'inserted',
  replace: 'replaced',
  import: 'imported',
  bulk_update: 'updated',
  bulk_delete: 'deleted',
};

const SCHEDULED = {
  create: 'scheduled',
  split: 'scheduled',
  insert: 'scheduled',
  replace: 'scheduled',
};

/** By item type, what differs from the verbs that hold for all. */
const typedAliases: Partial<Record<string, NamesById>> = {
  holidays: { create: 'scheduled', import: 'scheduled' },
  milestones: { create: 'scheduled' },
  timeoff: {
    ...SCHEDULED,
    delete: 'unscheduled',
    request: 'requested',
    decline: 'declined',
    approve: 'approved',
    confirm: 'confirmed',
  },
  task: SCHEDULED,
  status: { create: 'scheduled' },
  task_import: { create: 'imported' },
  co_int_import: { create: 'imported' },
};

/** The verb, in the past tense, for what happened to an item of the type. */
export const refineActionName = (action: string, type: string): string =>
  getNameById(typedAliases[type], action) ?? getNameById(defaultAliases, action) ?? `${action}d`;
