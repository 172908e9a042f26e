import type { ById } from '@/libs/types/byId';
import type { RightsUser } from '../../lib/acl/types';
import { HOLIDAY_COLOR } from './DayDots';
import { DayTooltipMilestone, type TooltipPhase, type TooltipProject } from './DayTooltipMilestone';
import { header, holidayCircle, list, panel, row, words } from './dayTooltip.css';
import {
  type Highlight,
  type HolidayHighlight,
  isHoliday,
  isMilestone,
  type MilestoneHighlight,
} from './highlight';

type DayTooltipProps = {
  date?: Date | string;
  highlights?: readonly Highlight[] | null;
  onMilestoneClick?: (
    milestone: MilestoneHighlight,
    options: { allowPhaseSelection: boolean },
  ) => void;
  closeTooltip?: () => void;
  user?: RightsUser | null;
  /** When given, milestones of other projects aren't told. */
  projects?: ById<TooltipProject> | null;
  phases?: ById<TooltipPhase> | null;
};

const getHolidayName = (holiday: HolidayHighlight) =>
  'region_holiday_id' in holiday && holiday.region_holiday_id
    ? holiday.timeoff_notes
    : 'name' in holiday && holiday.name;

/** The milestones and holidays of a day. Also called as a function, so it may hold no hooks. */
const DayTooltip = ({
  highlights,
  onMilestoneClick,
  closeTooltip,
  user,
  projects,
  phases,
}: DayTooltipProps) => {
  if (!highlights?.length) return null;

  const milestones = highlights.filter(isMilestone);
  const holidays = highlights.filter(isHoliday);
  return (
    <div className={panel}>
      {milestones.length > 0 && (
        <section>
          <div className={header}>Milestones</div>
          <ul className={list}>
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
                      closeTooltip?.();
                      onMilestoneClick?.(milestone, { allowPhaseSelection: true });
                    }}
                  />
                </li>
              ))}
          </ul>
        </section>
      )}
      {holidays.length > 0 && (
        <section>
          <div className={header}>Holidays</div>
          <ul className={list}>
            {holidays.map((holiday, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: the rows hold nothing that could mix up
              <li key={index} className={row}>
                <span className={holidayCircle} style={{ backgroundColor: `#${HOLIDAY_COLOR}` }} />
                <span className={words}>{getHolidayName(holiday)}</span>
              </li>
            ))}
          </ul>
        </section>
      )}
    </div>
  );
};

export default DayTooltip;
