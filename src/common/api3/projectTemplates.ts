import type { DateText } from '@/libs/types/dateText';
import type { RawProjectTemplate } from '@/libs/types/projectTemplate';
import { operationsOf } from './operationsOf';
import { recordOperations } from './recordOperations';

type ListField = 'team_people' | 'milestones' | 'phases' | 'task_metas';

/** Its lists travel as JSON texts. */
export type ProjectTemplateRequest = Omit<Partial<RawProjectTemplate>, ListField> & {
  [Field in ListField]?: string | null;
};

type ProjectTemplateOperations = {
  getAllTemplates: () => Promise<RawProjectTemplate[]>;
  /** The dates that the template's offsets and durations give a project that starts then. */
  getDatesFromOffsets: (templateId: number, startDate: DateText) => Promise<unknown>;
};

const records = recordOperations<RawProjectTemplate, ProjectTemplateRequest>('project-templates');

export const projectTemplates = {
  getProjectTemplate: records.get,
  createProjectTemplate: records.create,
  updateProjectTemplate: records.update,
  deleteProjectTemplate: records.delete,
  ...operationsOf<ProjectTemplateOperations>({
    getAllTemplates: { verb: 'get', at: 'v3', path: 'project-templates', answer: 'list' },
    getDatesFromOffsets: {
      verb: 'post',
      at: 'v3',
      path: (templateId) => `project-templates/${templateId}/calculate-dates`,
      payload: (_templateId, startDate) => ({
        anchor_entity: {
          type: 'project',
          anchor_date_type: 'start_date',
          anchor_date_value: startDate,
        },
      }),
    },
  }),
};
