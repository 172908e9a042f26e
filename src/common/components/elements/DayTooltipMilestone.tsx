/*
 * Shows a milestone as a row with its circle, name and project, and lets the user's rights decide
 * between two forms of it. The same content goes into a button with a pencil if the milestone may
 * be edited, otherwise into a plain element. Both forms pass presses to prevent, so that the grid
 * around the tooltip doesn't react to them.
 */
import type { MouseEvent } from 'react';
import { prevent } from '@/libs/web/events';
import { editableRow, pencil, row, words } from '@/ui/deprecated/DayMarkers/dayTooltip.css';
import type { MilestoneHighlight } from '@/ui/deprecated/DayMarkers/highlight';
import Pencil from '@/ui/deprecated/Icons/IconPencil';
import type { RightsUser, RuleProject } from '../../lib/acl/types';
import { milestoneEditable } from '../../lib/rights/projects';
import { MilestoneCircle } from '../Schedule/Cell/MainCell/Item/MilestoneCircle';
import type { ColoredRecord } from '../Schedule/hooks/useProjectColor';

export type TooltipProject = RuleProject & ColoredRecord & { project_name?: string };
export type TooltipPhase = ColoredRecord;

type DayTooltipMilestoneProps = {
  milestone: MilestoneHighlight;
  project?: TooltipProject;
  phase?: TooltipPhase;
  user?: RightsUser | null;
  onEdit: () => void;
};

export const DayTooltipMilestone = ({
  milestone,
  project,
  phase,
  user,
  onEdit,
}: DayTooltipMilestoneProps) => {
  // "Launch / Ticket shop" uses the milestone's own project name; a missing or empty one falls
  // back to the project's.
  const content = (
    <>
      <MilestoneCircle project={project} phase={phase} />
      <span className={words}>
        {milestone.name} / {milestone.project_name || project?.project_name}
      </span>
    </>
  );
  // Needs both project and user; with either missing the row stays plain.
  const isEditable = project && user && milestoneEditable(project, user);
  if (!isEditable) {
    return (
      // biome-ignore lint/a11y/noStaticElementInteractions: it only keeps the press to itself
      <div className={row} onMouseDown={prevent}>
        {content}
      </div>
    );
  }

  const handleClick = (event: MouseEvent) => {
    prevent(event);
    onEdit();
  };
  return (
    <button type="button" className={editableRow} onMouseDown={prevent} onClick={handleClick}>
      {content}
      <Pencil className={pencil} />
    </button>
  );
};
