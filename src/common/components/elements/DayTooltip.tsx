/*
 * Turns the mixed highlights of one day into a tooltip panel, with milestones first and holidays
 * below. Each milestone that passes the project filter becomes a DayTooltipMilestone, given the
 * project and phase that its ids point to, while holidays go on to HolidaySection. An edit in a
 * row comes back through onEdit, which closes the tooltip and hands the milestone to the caller.
 */
import type { ById } from '@/libs/types/byId';
import { panel } from '@/ui/deprecated/DayMarkers/dayTooltip.css';
import { HighlightSection, HolidaySection } from '@/ui/deprecated/DayMarkers/HighlightSection';
import {
  type Highlight,
  isHoliday,
  isMilestone,
  type MilestoneHighlight,
} from '@/ui/deprecated/DayMarkers/highlight';
import type { RightsUser } from '../../lib/acl/types';
import { DayTooltipMilestone, type TooltipPhase, type TooltipProject } from './DayTooltipMilestone';

type DayTooltipProps = {
  date?: Date | string;
  highlights?: readonly Highlight[] | null;
  onMilestoneClick?: (
    milestone: MilestoneHighlight,
    options: { allowPhaseSelection: boolean },
  ) => void;
  closeTooltip?: () => void;
  /**
   * Without a user no row can be edited.
   */
  user?: RightsUser | null;
  /** When given, milestones of other projects aren't told. */
  projects?: ById<TooltipProject> | null;
  /**
   * Found by phase_id, or under 0 for a milestone without a phase.
   */
  phases?: ById<TooltipPhase> | null;
};

/** The milestones and holidays of a day. Also called as a function, so it may hold no hooks. */
const DayTooltip = ({
  highlights,
  onMilestoneClick,
  closeTooltip,
  user,
  projects,
  phases,
}: DayTooltipProps) => {
  // No highlights means no panel at all, not an empty one.
  if (!highlights?.length) return null;

  const milestones = highlights.filter(isMilestone);
  return (
    <div className={panel}>
      {milestones.length > 0 && (
        <HighlightSection title="Milestones">
          {milestones
            .filter(({ project_id }) => !projects || projects[project_id])
            .map((milestone) => (
              <li key={milestone.milestone_id}>
                <DayTooltipMilestone
                  milestone={milestone}
                  project={projects?.[milestone.project_id]}
                  phase={phases?.[milestone.phase_id ?? 0]}
                  user={user}
                  onEdit={() => {
                    // Told to close before the milestone's handler runs.
                    closeTooltip?.();
                    onMilestoneClick?.(milestone, { allowPhaseSelection: true });
                  }}
                />
              </li>
            ))}
        </HighlightSection>
      )}
      <HolidaySection holidays={highlights.filter(isHoliday)} />
    </div>
  );
};

export default DayTooltip;
