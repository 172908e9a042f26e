/*
 * Draws the row of small colored dots that marks a day's milestones and holidays. `getDotsLayout`
 * turns the number of highlights and the day's width into sizes and a limit, and the first
 * highlights up to that limit become absolutely or fixedly placed spans. Colors come from the
 * phases and projects handed in, with the highlight's own color and `HOLIDAY_COLOR` behind them.
 */
import type { ComponentPropsWithRef } from 'react';
import type { ById } from '@/libs/types/byId';
import { joinClasses } from '@/ui/helpers/joinClasses';
import { dot, fixedDot, group, turnedGroup } from './dayDots.css';
import { getDotsLayout } from './getDotsLayout';
import { type Highlight, isMilestone } from './highlight';

/** Without its "#". */
export const HOLIDAY_COLOR = '9B9B9B';

type ColorsById = ById<{ color?: string | null }>;

type DayDotsProps = ComponentPropsWithRef<'div'> & {
  highlights?: readonly Highlight[] | null;
  /** In pixels. */
  dayWidth: number;
  projects?: ColorsById | null;
  phases?: ColorsById | null;
  large?: boolean;
  reportsView?: boolean;
  logMyTimeView?: boolean;
};

/** A dot for each milestone and holiday of a day, as far as there is room. */
const DayDots = ({
  highlights,
  dayWidth,
  projects,
  phases,
  large,
  reportsView,
  logMyTimeView,
  className,
  style,
  ...attributes
}: DayDotsProps) => {
  // An empty list would still give a group as wide as its two offsets, so nothing is drawn for it.
  if (!highlights?.length) return null;

  const count = highlights.length;
  // Seven highlights in a day 100 wide get five dots, 6 apart, in a group 46 wide; the last two
  // get no dot.
  const layout = getDotsLayout({ count, dayWidth, large, reportsView });
  const { dots, dotSize, spacing, offset, width } = layout;

  // The first color that isn't empty wins: with a phase color of null and a project color of
  // "FF0000" the dot is "#FF0000". For a highlight that is no milestone both ids are undefined,
  // which skips the two lookups.
  const getColor = (highlight: Highlight) => {
    const { phase_id, project_id } = isMilestone(highlight) ? highlight : {};
    const phaseColor = phase_id && phases?.[phase_id]?.color;
    const projectColor = project_id && projects?.[project_id]?.color;
    return `#${phaseColor || projectColor || highlight.color || HOLIDAY_COLOR}`;
  };

  return (
    <div
      {...attributes}
      className={joinClasses(logMyTimeView ? turnedGroup : group, className)}
      style={{ width, ...style }}
    >
      {highlights.slice(0, dots).map((highlight, index) => (
        <span
          // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place
          key={index}
          className={reportsView ? fixedDot : dot}
          style={{
            right: offset + index * spacing,
            width: dotSize,
            height: dotSize,
            backgroundColor: getColor(highlight),
          }}
        />
      ))}
    </div>
  );
};

export default DayDots;
