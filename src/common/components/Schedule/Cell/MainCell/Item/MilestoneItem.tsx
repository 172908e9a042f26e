/*
 * Draws a milestone as a project bar with a dot and, where there is room, its name. The default
 * export puts a tooltip with the dates around the bar and is memoized by areItemPropsEqual. Both
 * layers look up the parents in the records and draw nothing without a project or in a cell where
 * the milestone doesn't start.
 */
import { type ComponentProps, memo } from 'react';
import { getDateString } from '@/libs/dates/formatDate';
import { preventDefaultAndStopPropagation } from '@/libs/web/events';
import { getIsCompactDensity } from '../../../Window/projectRowGeometry';
import type { MilestoneItemProps } from '../ItemProps';
import { BarTooltip } from './BarTooltip';
import { hasRoomInside } from './getProjectBarBox';
import { areItemPropsEqual } from './helpers/areItemPropsEqual';
import { projectItemHoverTooltip, projectItemHoverTooltipContent } from './item.css';
import { MilestoneCircle } from './MilestoneCircle';
import { box, text, textSpan } from './milestoneItem.css';
import { ProjectBar } from './ProjectBar';

export { MilestoneCircle };

/**
 * Kept outside the component so that the bar gets the same object on every drawing.
 */
const LOOK = { className: box };

const getParents = ({ item, reduxData }: MilestoneItemProps) => {
  const { project_id, phase_id } = item.entity;
  return {
    project: reduxData.projects[project_id],
    phase: phase_id ? reduxData.phases[phase_id] : undefined,
  };
};

type BarProps = MilestoneItemProps & Omit<ComponentProps<'div'>, keyof MilestoneItemProps>;

/** The milestone's bar, in the week in which it begins. */
export const MilestoneItem = (props: BarProps) => {
  // Takes the records and the boundary out of what is spread onto ProjectBar.
  const { reduxData: _, boundaryRef: __, ...barProps } = props;
  const { item, dayWidth, hourHeight } = props;
  const { project, phase } = getParents(props);
  if (!project || !item.isStart) return null;

  const { name, visibleLength } = item.entity;
  // The dot is drawn at any width; the name depends on the room for the given days. The bar's
  // title counts visibleLength, while the drag picture counts item.w, so the two can differ.
  const drawName = (days?: number) => (
    <>
      <MilestoneCircle project={project} phase={phase} />
      {hasRoomInside(dayWidth, days) && <span className={textSpan}>{name}</span>}
    </>
  );
  return (
    <ProjectBar
      {...barProps}
      look={LOOK}
      title={{ className: text, content: drawName(visibleLength) }}
      pinnedShift={getIsCompactDensity(hourHeight) ? 0 : 2}
      pictureContent={<div className={text}>{drawName(item.w)}</div>}
    />
  );
};

type TooltipItem = {
  entity: Pick<MilestoneItemProps['item']['entity'], 'name' | 'date' | 'end_date'>;
};

/**
 * The end is added just when it differs from the start, so a milestone of one day shows a single
 * date.
 */
export const getTooltipContent = ({ entity: { name, date, end_date } }: TooltipItem) => (
  // biome-ignore lint/a11y/noStaticElementInteractions: keeps presses from the cell below the bar
  <div className={projectItemHoverTooltip} onMouseDown={preventDefaultAndStopPropagation}>
    <div>
      Milestone: {getDateString(date)}
      {end_date && end_date !== date && ` - ${getDateString(end_date)}`}
    </div>
    <div className={projectItemHoverTooltipContent}>{name}</div>
  </div>
);

const MilestoneItemWithTooltip = (props: MilestoneItemProps) => {
  const { item, actions, boundaryRef } = props;
  // The same check as in the bar, made here as well so that no tooltip is put around an empty bar.
  if (!getParents(props).project || !item.isStart) return null;
  return (
    <BarTooltip
      item={item}
      actions={actions}
      boundaryRef={boundaryRef}
      content={getTooltipContent(item)}
    >
      <MilestoneItem {...props} />
    </BarTooltip>
  );
};

export default memo(MilestoneItemWithTooltip, areItemPropsEqual);
