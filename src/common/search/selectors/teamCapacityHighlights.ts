/*
 * Builds a map from day to the things worth pointing out on that day. Milestones are kept only if
 * their project passes the search and is active, and they take on its name and a color; holidays
 * go in regardless of projects. The three loops run in a fixed order, and that alone gives the
 * order within a day.
 */
import { createSelector } from 'reselect';
import { getDatesFromRange } from '@/libs/dates/dateRanges';
import { formatToTavroDate } from '@/libs/dates/dateText';
import type { DateText } from '@/libs/types/dateText';
import type { Holiday } from '@/libs/types/holiday';
import type { Milestone } from '@/libs/types/milestone';
import type { Timeoff } from '@/libs/types/timeoff';
import { getHolidaysRawList } from '../../selectors/holidays/holidays';
import { getMilestones } from '../../selectors/milestones/milestones';
import { getPhasesMapRaw } from '../../selectors/phases/phases';
import { getFullTimeoffsList } from '../../selectors/timeoffs';
import { getSearchFilteredProjects } from './projects';

type HighlightedMilestone = Milestone & { project_name: string; color?: string | null };
type Highlight = HighlightedMilestone | Holiday | Timeoff;

/**
 * An entry counts as a public holiday if it has a truthy region_holiday_id, so null, undefined and
 * 0 are left out.
 */
const getRegionalHolidays = createSelector([getFullTimeoffsList], (timeoffs) =>
  timeoffs.filter(({ region_holiday_id }) => region_holiday_id),
);

/** What each day has to show: its milestones, then company holidays, then public holidays. */
export const getTeamCapacityHighlights = createSelector(
  [
    getHolidaysRawList,
    getRegionalHolidays,
    getMilestones,
    getSearchFilteredProjects,
    getPhasesMapRaw,
  ],
  (holidays, regionalHolidays, milestones, projects, phases) => {
    const byDay: Record<DateText, Highlight[]> = {};
    // The same object is put under each day of its range, so a change made to it through one day
    // would show on the others.
    const add = (item: Highlight, start: DateText, end: DateText) =>
      getDatesFromRange(start, end, (date) => {
        const day = formatToTavroDate(date);
        // Lists are made on first use: a day with nothing to show has no key, and readers must
        // expect undefined.
        byDay[day] ??= [];
        byDay[day].push(item);
      });

    // Ids are compared as text, so a project_id of 12 is found whether the milestone holds 12 or
    // '12'.
    const projectsById = new Map(projects.map((project) => [String(project.project_id), project]));
    for (const milestone of milestones) {
      const project = projectsById.get(String(milestone.project_id));
      // A missing project is one that the search filtered out or that is unknown. Its milestones
      // are skipped just like those of an inactive one.
      if (!project?.active) continue;
      const phase = milestone.phase_id ? phases[milestone.phase_id] : undefined;
      const { project_name } = project;
      // The phase stands in for the project as a whole: a phase whose color is null gives null,
      // and the project's color is used only when no phase was found.
      const item = { ...milestone, project_name, color: (phase ?? project).color };
      // A milestone without an end, or with an empty one, starts and ends on the same day.
      add(item, milestone.date, milestone.end_date || milestone.date);
    }
    for (const holiday of holidays) add(holiday, holiday.date, holiday.end_date);
    for (const timeoff of regionalHolidays) add(timeoff, timeoff.start_date, timeoff.end_date);
    return byDay;
  },
);
