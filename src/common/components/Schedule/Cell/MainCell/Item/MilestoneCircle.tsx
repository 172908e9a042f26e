/*
 * Draws a milestone's dot, with its status variant and its colours both worked out from the
 * project and phase.
 */
import type { CSSProperties } from 'react';
import { getStatus } from '../../../hooks/getStatus';
import { type ColoredRecord, useProjectColor } from '../../../hooks/useProjectColor';
import { milestoneBorderColorVar, milestoneCircle, milestoneColorVar } from './milestoneCircle.css';

type MilestoneCircleProps = {
  project?: ColoredRecord | null;
  phase?: ColoredRecord | null;
};

/** The dot before a milestone's name. */
export const MilestoneCircle = ({ project, phase }: MilestoneCircleProps) => {
  const { backgroundColor = '', borderColor = '' } = useProjectColor(project, phase);
  // Custom properties carry the colours into the stylesheet's class. React's style type doesn't
  // know their names, hence the cast below.
  const colors = { [milestoneColorVar]: backgroundColor, [milestoneBorderColorVar]: borderColor };
  return (
    <span
      className={milestoneCircle({ status: getStatus(project, phase) })}
      style={colors as CSSProperties}
    />
  );
};
