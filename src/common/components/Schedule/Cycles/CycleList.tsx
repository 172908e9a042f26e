import { memo } from 'react';
import {
  type CycleConfig,
  CycleEdgeCase,
  CycleVariant,
  getIsCooldownCycle,
  type StandardCycleConfig,
} from './CycleConfig';
import {
  CycleSpan,
  EndOfCycleIndicator,
  SingleDayCycleIndicator,
  StartOfCycleIndicator,
} from './CycleMarkers';
import { cooldownDashes, cooldownLine, cycleRow } from './cycles.css';

type CycleProps = Pick<StandardCycleConfig, 'edgeCase' | 'spanDays' | 'totalDays' | 'variant'> & {
  cycleId: StandardCycleConfig['key'];
  dayWidth: number;
};

const { StartsOutOfBounds, EndsOutOfBounds, StartsAndEndsOutOfBounds } = CycleEdgeCase;

export const Cycle = ({
  cycleId,
  dayWidth,
  edgeCase,
  spanDays,
  totalDays,
  variant,
}: CycleProps) => {
  if (totalDays === 0) return null;
  const look = { dayWidth, isActive: variant === CycleVariant.Current };
  const isCutAtBothEnds = edgeCase === StartsAndEndsOutOfBounds;
  const hasStart = edgeCase !== StartsOutOfBounds && !isCutAtBothEnds;
  const hasEnd = edgeCase !== EndsOutOfBounds && !isCutAtBothEnds;

  return (
    <div className={cycleRow}>
      {totalDays === 1 ? (
        <SingleDayCycleIndicator {...look} />
      ) : (
        <>
          {hasStart && <StartOfCycleIndicator {...look} />}
          {spanDays >= 1 && <CycleSpan {...look} totalDays={spanDays} />}
          {hasEnd && <EndOfCycleIndicator {...look} cycleId={cycleId} />}
        </>
      )}
    </div>
  );
};

type CooldownProps = { dayWidth: number; totalDays: number };

export const CooldownCycle = ({ dayWidth, totalDays }: CooldownProps) => (
  <div className={cycleRow} style={{ width: totalDays * dayWidth }}>
    <svg className={cooldownLine} aria-hidden>
      <line className={cooldownDashes} x1="0" x2="100%" y1="0.5" y2="0.5" />
    </svg>
  </div>
);

type ListProps = { cycles: readonly CycleConfig[]; dayWidth: number };

export const CycleList = memo(function CycleList({ cycles, dayWidth }: ListProps) {
  return (
    <div className={cycleRow}>
      {cycles.map((cycle, index) =>
        getIsCooldownCycle(cycle) ? (
          <CooldownCycle
            // Its own key is made of a name, which several cycles may have.
            key={`before-${cycles[index + 1]?.key}`}
            dayWidth={dayWidth}
            totalDays={cycle.totalDays}
          />
        ) : (
          <Cycle
            key={cycle.key}
            cycleId={cycle.key}
            dayWidth={dayWidth}
            edgeCase={cycle.edgeCase}
            spanDays={cycle.spanDays}
            totalDays={cycle.totalDays}
            variant={cycle.variant}
          />
        ),
      )}
    </div>
  );
});

/** Stands in the place of the cycles while there are none. */
export const EmptyCycles = () => <div className={cycleRow} />;
