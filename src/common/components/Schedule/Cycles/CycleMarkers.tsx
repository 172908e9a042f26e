import type { ReactNode } from 'react';
import type { StandardCycleConfig } from './CycleConfig';
import { dots, emptyPart, lineParts, section, spans } from './cycles.css';

type SectionProps = { width: number; children?: ReactNode };

export const CycleSubsectionWrapper = ({ width, children }: SectionProps) => (
  <div className={section} style={{ width }}>
    {children}
  </div>
);

type MarkerProps = { dayWidth: number; isActive: boolean };

const getLook = (isActive: boolean) => (isActive ? 'active' : 'inactive');

/** The line between the two ends. */
export const CycleSpan = ({
  dayWidth,
  totalDays,
  isActive,
}: MarkerProps & { totalDays: number }) => (
  <div className={spans[getLook(isActive)]} style={{ width: totalDays * dayWidth }} />
);

export const SingleDayCycleIndicator = ({ dayWidth, isActive }: MarkerProps) => (
  <CycleSubsectionWrapper width={dayWidth}>
    <div className={dots[getLook(isActive)]} />
  </CycleSubsectionWrapper>
);

export const StartOfCycleIndicator = ({ dayWidth, isActive }: MarkerProps) => (
  <CycleSubsectionWrapper width={dayWidth}>
    <div className={emptyPart} />
    <div className={dots[getLook(isActive)]} />
    <div className={lineParts[getLook(isActive)]} />
  </CycleSubsectionWrapper>
);

type EndProps = MarkerProps & { cycleId: StandardCycleConfig['key'] };

export const EndOfCycleIndicator = ({ cycleId, dayWidth, isActive }: EndProps) => (
  <CycleSubsectionWrapper width={dayWidth}>
    <div className={lineParts[getLook(isActive)]} />
    <div className={dots[getLook(isActive)]} data-end-of-cycle={cycleId} />
    <div className={emptyPart} />
  </CycleSubsectionWrapper>
);
