/*
 * Lists a day's highlights in words, first the milestones and then the holidays, each group under
 * its own heading. The two type guards sort them by their ids, so a highlight without a truthy id
 * of either kind gets no row.
 */
import { HOLIDAY_COLOR } from './DayDots';
import { panel } from './dayTooltip.css';
import { HighlightRow, HighlightSection, HolidaySection } from './HighlightSection';
import { type Highlight, isHoliday, isMilestone } from './highlight';

type DayHighlightsProps = { highlights: readonly Highlight[] };

/** What the dots of a day stand for, to be read alone; also as static markup. */
export const DayHighlights = ({ highlights }: DayHighlightsProps) => {
  // A row takes the milestone's own color, not that of its phase or project, which the dots
  // prefer.
  const milestones = highlights.filter(isMilestone);
  return (
    <div className={panel}>
      {milestones.length > 0 && (
        <HighlightSection title="Milestones">
          {milestones.map(({ milestone_id, name, project_name, color }) => (
            <HighlightRow key={milestone_id} color={color || HOLIDAY_COLOR}>
              {project_name ? `${name} / ${project_name}` : name}
            </HighlightRow>
          ))}
        </HighlightSection>
      )}
      <HolidaySection holidays={highlights.filter(isHoliday)} />
    </div>
  );
};
