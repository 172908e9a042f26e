import { memo, type ReactElement } from 'react';
import { Tooltip } from '@/ui/components/Tooltip';
import { joinClasses } from '@/ui/helpers/joinClasses';
import { type CycleConfig, getIsStandardCycle, type StandardCycleConfig } from './CycleConfig';
import { CycleIconAndTitle } from './CycleIconAndTitle';
import { hoverable, stickyTitle, titleBox, titleRow, titleSpacer } from './cycles.css';
import { getTitleDimensions } from './getTitleDimensions';

const TOOLTIP_DISTANCE = -2;

type TooltipProps = { shouldRenderTooltip: boolean; content: string; children: ReactElement };

export const ConditionalCycleTitleTooltip = ({
  shouldRenderTooltip,
  content,
  children,
}: TooltipProps) =>
  shouldRenderTooltip ? (
    <Tooltip content={content} placement="bottom" distance={TOOLTIP_DISTANCE}>
      {children}
    </Tooltip>
  ) : (
    children
  );

export const CycleTitleSpacer = ({ spaceBetweenCycles }: { spaceBetweenCycles: number }) => (
  <div
    className={titleSpacer}
    style={{ minWidth: spaceBetweenCycles, maxWidth: spaceBetweenCycles }}
  />
);

type TitleProps = {
  cycleConfig: StandardCycleConfig;
  dayWidth: number;
  leftStickyBoundary: number;
};

/** Stays in sight for as long as its cycle does. */
export const StickyCycleTitle = ({ cycleConfig, dayWidth, leftStickyBoundary }: TitleProps) => {
  const { name, variant } = cycleConfig;
  const { stickyLeft, hasRoomForName, hasRoomForIcon, spaceBetweenCycles, cycleWidth } =
    getTitleDimensions(cycleConfig, dayWidth, leftStickyBoundary);

  return (
    <>
      {spaceBetweenCycles > 0 && <CycleTitleSpacer spaceBetweenCycles={spaceBetweenCycles} />}
      {cycleWidth > 0 && (
        <ConditionalCycleTitleTooltip shouldRenderTooltip={!hasRoomForIcon} content={name}>
          <div
            className={joinClasses(titleBox, !hasRoomForIcon && hoverable)}
            style={{ width: cycleWidth }}
          >
            {hasRoomForIcon && (
              <ConditionalCycleTitleTooltip shouldRenderTooltip content={name}>
                <div
                  className={stickyTitle}
                  style={{ left: stickyLeft, margin: `0 ${dayWidth}px` }}
                >
                  <CycleIconAndTitle name={name} showTitle={hasRoomForName} variant={variant} />
                </div>
              </ConditionalCycleTitleTooltip>
            )}
          </div>
        </ConditionalCycleTitleTooltip>
      )}
    </>
  );
};

type ListProps = {
  cycles: readonly CycleConfig[];
  dayWidth: number;
  leftStickyBoundary: number;
};

export const CycleTitleList = memo(function CycleTitleList({
  cycles,
  dayWidth,
  leftStickyBoundary,
}: ListProps) {
  return (
    <div className={titleRow}>
      {cycles.filter(getIsStandardCycle).map((cycle) => (
        <StickyCycleTitle
          key={cycle.key}
          cycleConfig={cycle}
          dayWidth={dayWidth}
          leftStickyBoundary={leftStickyBoundary}
        />
      ))}
    </div>
  );
});
