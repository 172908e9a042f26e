import type { Milestone } from '@/libs/types/milestone';
import type { RawPhase } from '@/libs/types/phase';
import type { DateSpan } from '@/libs/types/project';
import type { RawTask } from '@/libs/types/task';
import type { TeamChange, TeamMember } from '@/libs/types/teamMember';
import { fetchAllPages } from './fetchAllPages';
import { getShiftedDates } from './helpers/getShiftedDates';
import { readList } from './helpers/readAnswer';
import { operationsOf } from './operationsOf';
import { recordOperations } from './recordOperations';

export type PhaseRequest = Omit<Partial<RawPhase>, 'phase_team'> & {
  phase_team?: TeamChange | TeamMember[] | null;
};

/** What a shift of a project or phase moved along with it. */
export type ShiftReply = { task?: RawTask[]; milestone?: Milestone[]; phase?: RawPhase };

type PhaseFilter = { archived?: boolean; active?: boolean; project_id?: number };

const getAllPhases = async ({ archived, active, project_id }: PhaseFilter = {}) => {
  const phases = await fetchAllPages<RawPhase>('phases/all', {
    lean: '1',
    ...(archived && { archived: '1' }),
    ...(active && { active: '1' }),
    ...(project_id && { project_id: String(project_id) }),
  });
  return readList(phases, 'phases/all');
};

const records = recordOperations<RawPhase, PhaseRequest>('phases');

type PhaseOperations = {
  getPhaseRangeLimit: (id: number) => Promise<DateSpan>;
  shiftPhase: (params: { id: number; data: DateSpan }) => Promise<ShiftReply>;
};

export const phases = {
  getPhase: records.get,
  getAllPhases,
  createPhase: records.create,
  updatePhase: records.update,
  deletePhase: records.delete,
  ...operationsOf<PhaseOperations>({
    getPhaseRangeLimit: { verb: 'get', at: 'v3', path: (id) => `phases/${id}/rangelimit` },
    shiftPhase: {
      verb: 'post',
      at: 'v3',
      path: ({ id }) => `phases/${id}/shift`,
      payload: ({ data }) => getShiftedDates(data),
    },
  }),
};
