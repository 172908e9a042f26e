/*
 * Shows the hours a person has left to log, or the logged ones when none are left, with both in a
 * tooltip. The outer component draws nothing without an insight, so the tooltip's state lives in
 * the inner one and goes away with it.
 */
import type { InsightsEntry } from '@/common/dunavo/Data/insights/createInsightsEntry';
import type { TimeFormat } from '@/libs/constants/time';
import { Tooltip } from '@/ui/components/Tooltip';
import { useTooltipState } from '../hooks/useTooltipState';
import { formatInsightHours } from './formatInsightHours';
import { InsightBadge } from './InsightBadge';
import { InsightForLogTeamTooltipContent } from './InsightForLogTeamTooltipContent';
import { tooltipTrigger } from './insightTooltip.css';

type LogTeamBadgeProps = {
  insight: InsightsEntry;
  hoursDisplayFormat: TimeFormat;
  isLoading?: boolean;
  /** Logs what is left to log. */
  onClick?: () => void;
};

/**
 * The badge takes the first figure that isn't zero: 6 to log and 2 logged give 6h, 0 and 3.25 give
 * 3.25 hours, in the chosen format.
 */
const LogTeamBadge = ({
  insight,
  hoursDisplayFormat,
  isLoading = false,
  onClick,
}: LogTeamBadgeProps) => {
  const { h: toLog, logged } = insight;
  // Loading takes the handler away, which disables the badge, so a second press can't log the same
  // hours again.
  const isPressable = !isLoading && toLog > 0 && typeof onClick === 'function';
  // With both figures at zero the tooltip would be an empty box.
  const tooltip = useTooltipState(!isLoading && (logged > 0 || toLog > 0));

  return (
    <Tooltip
      {...tooltip}
      placement="right"
      content={
        <InsightForLogTeamTooltipContent
          logged={logged}
          toLog={toLog}
          hoursDisplayFormat={hoursDisplayFormat}
        />
      }
    >
      <span className={tooltipTrigger}>
        <InsightBadge
          {...formatInsightHours(toLog || logged, hoursDisplayFormat)}
          state={toLog > 0 ? 'info' : 'neutral'}
          isLoading={isLoading}
          onClick={isPressable ? () => onClick() : undefined}
        />
      </span>
    </Tooltip>
  );
};

type InsightForLogTeamProps = Omit<LogTeamBadgeProps, 'insight'> & {
  insight?: InsightsEntry | null;
};

/** What a person has still to log in a time range, or has logged. */
export const InsightForLogTeam = ({ insight, ...rest }: InsightForLogTeamProps) =>
  insight ? <LogTeamBadge {...rest} insight={insight} /> : null;
