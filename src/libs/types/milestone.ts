import type { DateText } from './dateText';

export type Milestone = {
  milestone_id: number;
  name: string;
  project_id: number;
  /** 0 or absent for a milestone of the project itself. */
  phase_id?: number | null;
  date: DateText;
  /** The last day, for a milestone of more than one day. */
  end_date?: DateText | null;
  /** The same as `milestone_id`, after a bulk update or an edit. */
  id?: number;
  /** The unsaved milestone that this one takes the place of. */
  replacesTempId?: string | number;
};
