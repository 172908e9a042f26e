import { asDateText } from '@/libs/dates/asDateText';
import type { GivenDate } from '@/libs/types/dateText';
import type { Milestone } from '@/libs/types/milestone';
import { omitBy } from '../../lib/records/omit';

/** A milestone as the schedule and the editors hold it. Of several start dates the first counts. */
export type MilestoneInput = Partial<Omit<Milestone, 'project_id' | 'date' | 'end_date'>> & {
  project_id?: number | string;
  startDate?: GivenDate;
  start_date?: GivenDate;
  date?: GivenDate;
  endDate?: GivenDate | null;
  end_date?: GivenDate | null;
  /** Of an unsaved milestone. */
  temporaryId?: Milestone['replacesTempId'];
};

const toProjectId = (id: number | string | undefined) =>
  typeof id === 'string' ? Number.parseInt(id, 10) : id;

export const mapMilestoneToPayload = (milestone: MilestoneInput): Partial<Milestone> => {
  const start = milestone.startDate || milestone.start_date || milestone.date;
  // An end that was emptied has to reach the service, too.
  const end = milestone.endDate || (milestone.end_date ?? milestone.endDate);
  const payload: Partial<Milestone> = {
    id: milestone.id,
    milestone_id: milestone.milestone_id,
    name: milestone.name,
    project_id: toProjectId(milestone.project_id),
    phase_id: milestone.phase_id,
    date: start && asDateText(start),
    end_date: end && asDateText(end),
  };
  // Laid over the stored milestone, an absent field would empty it.
  return omitBy(payload, (value) => value === undefined);
};
