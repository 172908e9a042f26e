/*
 * Draws a phase as a coloured bar with a tooltip that gives its dates, name and budget. The
 * default export lets only items with `isStart` through to StartingPhase, which reads the user,
 * the budget and the project from the store and wraps PhaseItem in a BarTooltip. PhaseItem works
 * out colours and title, and leaves placing, dragging and resizing to ProjectBar. A phase whose
 * project isn't in the store is not drawn.
 */
import { type ComponentProps, type CSSProperties, memo } from 'react';
import type { RightsUser } from '@/common/lib/acl/types';
import { getUser } from '@/common/selectors/currentUser/getUser';
import { getProjectById } from '@/common/selectors/projects';
import { useAppSelectorStrict } from '@/common/store';
import { selectPhaseBudget } from '@/common/store/budgets/budgets.selectors';
import { DEFAULT_COLOR } from '@/libs/constants/colors';
import { getDateString } from '@/libs/dates/formatDate';
import type { Project } from '@/libs/types/project';
import { preventDefaultAndStopPropagation } from '@/libs/web/events';
import { useProjectColor } from '../../../hooks/useProjectColor';
import { getIsCompactDensity } from '../../../Window/projectRowGeometry';
import type { PhaseItemProps } from '../ItemProps';
import { BarTooltip } from './BarTooltip';
import { hasRoomInside, MARGIN } from './getProjectBarBox';
import {
  projectItemHoverTooltip,
  projectItemHoverTooltipBudget,
  projectItemHoverTooltipContent,
  projectItemHoverTooltipHeader,
} from './item.css';
import { ProjectBar, textStyles } from './ProjectBar';
import { getBudgetInfo, isOverBudget, type PhaseBudget } from './phaseBudget';
import {
  box,
  phaseBorderColorVar,
  phaseCircle,
  phaseColorVar,
  phaseTransparentBgColorVar,
  text,
} from './phaseItem.css';

/**
 * MARGIN and isOverBudget are imported only to be passed on here; the other two are used below as
 * well.
 */
export { getBudgetInfo, isOverBudget, MARGIN, textStyles };

/**
 * The shade of a project's dates, but opaque: the feet of a bar without a colour of its own hide
 * what lies below them.
 */
const TRANSPARENT_BACKGROUND = '#F2F2F2';

/**
 * In px; ProjectBar adds it to the title's top only while the title is pinned, so a negative value
 * lifts it.
 */
const COMPACT_PINNED_SHIFT = -2.5;

/**
 * A missing colour becomes an empty string, which leaves its variable undeclared on the element.
 * The cast is needed because CSSProperties doesn't know these keys.
 */
export const phaseColorStyles = (background?: string, border?: string) =>
  ({
    [phaseColorVar]: background ?? '',
    [phaseBorderColorVar]: border ?? '',
    [phaseTransparentBgColorVar]: TRANSPARENT_BACKGROUND,
  }) as CSSProperties;

type BarProps = PhaseItemProps & Omit<ComponentProps<'div'>, keyof PhaseItemProps>;

const useProjectOf = ({ entity }: PhaseItemProps['item']) =>
  useAppSelectorStrict((state) => getProjectById(state, entity.project_id));

/** The phase's bar, in the week in which it begins. */
export const PhaseItem = ({ boundaryRef: _, ...props }: BarProps) => {
  // `boundaryRef` is taken out above because ProjectBar spreads the props it doesn't know onto its
  // div.
  const { item, dayWidth, hourHeight } = props;
  const { entity: phase } = item;
  const project = useProjectOf(item);
  const { backgroundColor, borderColor, textColor } = useProjectColor(project, phase);
  // Stands below the hooks, which have to run in the same order on every render. `isStart` is
  // checked here too, since PhaseItem is exported and can be rendered without the wrapper.
  if (!project || !item.isStart) return null;

  const { phase_name } = phase;
  const title = {
    className: text,
    color: textColor,
    content: phase.active ? phase_name : `${phase_name} (Archived)`,
  };
  // Room is judged twice: by the phase's own length for the title, by the item's `w` for the
  // picture that is dragged. A press with Shift starts no drag, but ProjectBar still keeps it from
  // the cell.
  return (
    <ProjectBar
      {...props}
      look={{
        className: box({ status: phase.status }),
        style: phaseColorStyles(backgroundColor, borderColor),
      }}
      title={hasRoomInside(dayWidth, phase.length) ? title : undefined}
      pinnedShift={getIsCompactDensity(hourHeight) ? COMPACT_PINNED_SHIFT : 0}
      pictureContent={
        hasRoomInside(dayWidth, item.w) && (
          <div className={text} style={textStyles({ color: textColor })}>
            {phase_name}
          </div>
        )
      }
      ignoresShift
    />
  );
};

type TooltipPhase = Pick<
  PhaseItemProps['item']['entity'],
  'phase_name' | 'color' | 'start_date' | 'end_date'
>;

export const getTooltipContent = (
  { entity: phase }: { entity: TooltipPhase },
  project: Pick<Project, 'color' | 'budget_type'>,
  phaseBudgetData: PhaseBudget | null | undefined,
  currentUser: RightsUser | null | undefined,
) => {
  const budget = getBudgetInfo(project, phaseBudgetData, currentUser);
  // Falls through on an empty string as well as on null: a phase with '' in a project with
  // 'AA0000' gets '#AA0000'. The bar itself takes its colours from useProjectColor instead.
  const color = `#${phase.color || project.color || DEFAULT_COLOR}`;
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: keeps presses from the cell below the bar
    <div className={projectItemHoverTooltip} onMouseDown={preventDefaultAndStopPropagation}>
      <div className={projectItemHoverTooltipHeader}>
        Phase: {getDateString(phase.start_date)} - {getDateString(phase.end_date)}
      </div>
      <div className={projectItemHoverTooltipContent}>
        <span className={phaseCircle} style={{ background: color }} />
        <span>{phase.phase_name}</span>
        {budget?.text && (
          <span
            className={projectItemHoverTooltipBudget({
              budget: budget.overBudget ? 'over' : 'default',
            })}
          >
            ({budget.text})
          </span>
        )}
      </div>
    </div>
  );
};

type PhaseItemWithTooltipProps = PhaseItemProps & {
  /** In ms. */
  tooltipDelay?: number;
};

/**
 * A component of its own because hooks can't be called conditionally: the check of `isStart` has
 * to come before this one is rendered.
 */
const StartingPhase = ({ tooltipDelay, ...props }: PhaseItemWithTooltipProps) => {
  // `tooltipDelay` is left out of `props`, or it would travel through PhaseItem and ProjectBar to
  // the div.
  const { item, actions, boundaryRef } = props;
  const user = useAppSelectorStrict(getUser);
  const budget = useAppSelectorStrict((state) => selectPhaseBudget(state, item.entity.phase_id));
  const project = useProjectOf(item);
  if (!project) return null;
  return (
    <BarTooltip
      item={item}
      actions={actions}
      boundaryRef={boundaryRef}
      content={getTooltipContent(item, project, budget, user)}
      delay={tooltipDelay}
    >
      <PhaseItem {...props} />
    </BarTooltip>
  );
};

/** Later weeks lie under the bar of the first one: they don't even listen to the store. */
const PhaseItemWithTooltip = (props: PhaseItemWithTooltipProps) =>
  props.item.isStart ? <StartingPhase {...props} /> : null;

/**
 * Compares props shallowly, so a change made inside the same `item` object redraws nothing;
 * changes in the store still arrive through the hooks.
 */
export default memo(PhaseItemWithTooltip);
