import { type MouseEvent, memo } from 'react';
import DayDots from '@/common/components/elements/DayDots';
import DayTooltip from '@/common/components/elements/DayTooltip';
import LockIndicator from '@/common/components/elements/LockIndicator';
import { DAY_WIDTH } from '@/common/dunavo/view/viewPreferences';
import { AccountType } from '@/libs/constants/accounts';
import type { DateText } from '@/libs/types/dateText';
import { capitalize } from '@/libs/utils/string';
import { Tooltip } from '@/ui/components/Tooltip';
import { useTooltipState } from '../../hooks/useTooltipState';
import type { DrawnCell } from '../../Window/renderers';
import { isInside } from '../isInside';
import { LoggedHours } from './LoggedHours';
import type { TopCellInnerProps } from './TopCellInnerProps';
import { day, dayNumber, dots, lock } from './topCell.css';
import { useDayData } from './useTopCellDunavoData';

type InnerComponentWithTooltipProps = Pick<
  TopCellInnerProps,
  | 'dayWidth'
  | 'dates'
  | 'actions'
  | 'suvPersonCell'
  | 'disableTooltips'
  | 'logMyTimeView'
  | 'logTimeView'
> & {
  date: DateText;
  isToday: boolean;
  /** Among the visible days of the week. */
  dayIndex: number;
  highlights: DrawnCell['highlights'];
};

const TOOLTIP_DELAY = 250;

const getDateViewType = (dayWidth: number) => {
  if (dayWidth === DAY_WIDTH.MONTH) return 'monthly';
  return dayWidth === DAY_WIDTH.WEEK ? 'weekly' : 'daily';
};

/** The head of one day. */
const DayHead = ({
  date,
  isToday,
  dayIndex,
  highlights,
  dayWidth,
  dates,
  actions,
  suvPersonCell,
  disableTooltips,
  logMyTimeView,
  logTimeView,
}: InnerComponentWithTooltipProps) => {
  const { user, projects, phases, loggedTimeLockPeriodDates } = useDayData();
  const dayHighlights = highlights?.[dayIndex];
  const { showEditMilestoneModal } = actions;

  const tooltip = useTooltipState(!disableTooltips && Boolean(dayHighlights));
  const tooltipContent = DayTooltip({
    date,
    highlights: dayHighlights,
    onMilestoneClick: showEditMilestoneModal,
    closeTooltip: () => tooltip.onOpenChange(false),
    user,
    projects,
    phases,
  });

  const addMilestone = (event: MouseEvent) => {
    if (!isInside(event)) return;
    if (logMyTimeView || user.account_type_id === AccountType.Member) return;
    showEditMilestoneModal(
      { name: '', date, end_date: date },
      { allowProjectSelection: true, allowPhaseSelection: true, event },
    );
  };

  const isMonthly = dayWidth === DAY_WIDTH.MONTH && !logMyTimeView;
  const number = <span className={dayNumber}>{dates.extractDay(date)}</span>;
  const drawLock = (alternateRendering?: typeof number) =>
    logTimeView ? (
      <LockIndicator
        className={lock}
        currentDate={date}
        lockPeriodLatest={loggedTimeLockPeriodDates.latest}
        lockPeriodNext={loggedTimeLockPeriodDates.next}
        alternateRendering={alternateRendering}
      />
    ) : (
      alternateRendering
    );
  const dayDots = (
    <DayDots
      highlights={dayHighlights}
      dayWidth={dayWidth}
      projects={projects}
      phases={phases}
      logMyTimeView={logMyTimeView}
    />
  );

  return (
    // biome-ignore lint/a11y: the schedule's forms make milestones, too
    <div
      className={day}
      style={{ width: isToday ? dayWidth - 1 : dayWidth }}
      data-date-view-type={getDateViewType(dayWidth)}
      data-is-today={isToday || undefined}
      onClick={addMilestone}
    >
      {isMonthly ? (
        drawLock(number)
      ) : (
        <span>
          {capitalize(dates.toDayString(date).toLowerCase())}&nbsp;{number}
        </span>
      )}
      <div className={dots}>
        {tooltipContent ? (
          <Tooltip
            {...tooltip}
            content={tooltipContent}
            placement="bottom"
            distance={0}
            delay={TOOLTIP_DELAY}
          >
            {dayDots}
          </Tooltip>
        ) : (
          dayDots
        )}
      </div>
      {!isMonthly && drawLock()}
      {logMyTimeView && <LoggedHours items={suvPersonCell?.items} dayIndex={dayIndex} />}
    </div>
  );
};

/** The rows' height, which scrolling changes, is nothing to a day. */
export const InnerComponentWithTooltip = memo(DayHead);
