import { deepEqual } from 'fast-equals';
import { type Project, ProjectStatus } from '@/libs/types/project';
import type { ProjectBulkFields } from '../../actions/projects/actionRecords';
import { toAmountText } from './mapProject';

const changeTags = (
  tags: readonly string[],
  { add = [], del = [] }: NonNullable<ProjectBulkFields['tags']>,
): string[] => [...new Set([...tags.filter((tag) => !del.includes(tag)), ...add])];

/** Fields without a name of their own in the store are kept as the service calls them. */
export const applyBulkFields = (project: Project, fields: ProjectBulkFields = {}): Project => {
  const { tags, creator_id, budget, tentative, ...others } = fields;
  const changed = {
    ...project,
    ...(tags && { tags: changeTags(project.tags, tags) }),
    ...(creator_id !== undefined && { project_manager: creator_id }),
    ...(budget !== undefined && { budget_total: toAmountText(budget) }),
    ...(tentative !== undefined && {
      tentative: tentative === 1,
      status: tentative === 1 ? ProjectStatus.Tentative : ProjectStatus.Confirmed,
    }),
    // Among these a status, which says more than the flag does.
    ...others,
  } as Project;
  return deepEqual(project, changed) ? project : changed;
};
