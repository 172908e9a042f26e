import type { DateText } from '@/libs/types/dateText';
import type { FilteredEntities } from '../../../search/helpers/matchFilteredEntity';

type ReportProject = { project_name: string; client_name: string };

export type ReportRequest = {
  /** Both ends are in the report. */
  startDate: DateText;
  endDate: DateText;
  leftHiddenDays: number;
  rightHiddenDays: number;
  /** The active search filters. */
  filters?: readonly unknown[] | null;
  /** What passes them; nothing when it is missing. */
  filteredEntities?: Partial<FilteredEntities> | null;
  projects: Readonly<Record<number, ReportProject>>;
};
