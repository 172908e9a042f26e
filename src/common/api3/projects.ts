import type { DateSpan, RawProject } from '@/libs/types/project';
import type { TeamChange, TeamMember } from '@/libs/types/teamMember';
import { getShiftedDates } from './helpers/getShiftedDates';
import { operationsOf } from './operationsOf';
import type { ShiftReply } from './phases';
import { recordOperations } from './recordOperations';

export type ProjectRequest = Omit<Partial<RawProject>, 'project_team'> & {
  project_team?: TeamChange | TeamMember[] | null;
};

type Identified = { id: number };
type ProjectCopy = DateSpan & { attributes: ProjectRequest };

/** What the service makes in the background goes by the id of the job. */
type JobId = number | string;

type ProjectOperations = {
  getAllProjects: (filter?: { archived?: boolean }) => Promise<RawProject[]>;
  createProjectFromTemplate: (params: { data: object }) => Promise<JobId>;
  /** The copies, by the id of their source. */
  cloneProject: (
    params: Identified,
  ) => Promise<{ result: Record<string, Pick<RawProject, 'project_id'>[]> }>;
  shiftProject: (params: Identified & { data: DateSpan }) => Promise<ShiftReply>;
  duplicateProject: (params: Identified & { data: ProjectCopy }) => Promise<JobId>;
  /** Offsets and durations of the project's dated records. */
  getOffsets: (projectId: number) => Promise<unknown>;
};

const records = recordOperations<RawProject, ProjectRequest>('projects');

export const projects = {
  getProject: records.get,
  getProjects: records.getAll,
  createProject: records.create,
  updateProject: records.update,
  deleteProject: records.delete,
  ...operationsOf<ProjectOperations>({
    getAllProjects: {
      verb: 'get',
      at: 'v3',
      path: ({ archived } = {}) =>
        `projects/all?expand=people_ids&lean=1${archived ? '&archived=1' : ''}`,
    },
    createProjectFromTemplate: {
      verb: 'post',
      at: 'v3',
      path: 'projects/from-template',
      payload: ({ data }) => data,
    },
    cloneProject: {
      verb: 'post',
      at: 'v3',
      path: 'projects/bulk-clone',
      payload: ({ id }) => ({ project_ids: [id], count: 1 }),
    },
    shiftProject: {
      verb: 'post',
      at: 'v3',
      path: ({ id }) => `projects/${id}/shift`,
      payload: ({ data }) => getShiftedDates(data),
    },
    duplicateProject: {
      verb: 'post',
      at: 'v3',
      path: ({ id }) => `projects/duplicate/${id}`,
      payload: ({ data }) => data,
    },
    getOffsets: {
      verb: 'get',
      at: 'v3',
      path: (projectId) => `projects/${projectId}/template-data`,
    },
  }),
};
