/** Six hexadecimal digits. */
type Color = { color?: string | null };

export type MilestoneHighlight = Color & {
  milestone_id: number;
  name: string;
  project_id: number;
  phase_id?: number | null;
  project_name?: string | null;
};

/** A holiday of the team, or the time off that stands for a public one. */
export type HolidayHighlight = Color &
  (
    | { holiday_id: number | string; name: string }
    | { region_holiday_id?: number | string | null; timeoff_notes?: string | null }
  );

/** What marks a day. */
export type Highlight = MilestoneHighlight | HolidayHighlight;

export const isMilestone = (highlight: Highlight): highlight is MilestoneHighlight =>
  'milestone_id' in highlight && Boolean(highlight.milestone_id);

export const isHoliday = (highlight: Highlight): highlight is HolidayHighlight =>
  ('holiday_id' in highlight && Boolean(highlight.holiday_id)) ||
  ('region_holiday_id' in highlight && Boolean(highlight.region_holiday_id));
