/*
 * Picks the card for the head of a row by the row's type and places it in a wrapper that carries
 * the position from the grid. Rows of other types get an empty wrapper.
 */
import { memo } from 'react';
import { areEqualExtractStyle } from '../../util/areEqualExtractStyle';
import type { SideCellProps } from '../../Window/renderers';
import PersonCard from './PersonCard';
import { ProjectCard } from './ProjectCard';
import ProjectPersonCard from './ProjectPersonCard';
import { sideCellWrapper } from './sideCell.css';

/**
 * The style is taken out because the wrapper has already applied it.
 */
const Card = ({ row, hourHeight, isTimer, style: _, ...rest }: SideCellProps) => {
  const { actions, rowHeight, logTimeView } = rest;
  if (row.type === 'project') {
    return (
      <ProjectCard
        row={row}
        project={row.data}
        actions={actions}
        hourHeight={hourHeight}
        rowHeight={rowHeight}
        logTimeView={logTimeView}
      />
    );
  }
  if (row.type !== 'person') return null;
  // Presence of the key decides, not its value, and it also narrows the row's type for
  // ProjectPersonCard.
  return 'projectId' in row ? (
    <ProjectPersonCard {...rest} row={row} person={row.data} isTimer={isTimer} />
  ) : (
    <PersonCard {...rest} row={row} person={row.data} />
  );
};

/** The head of a row: a person, a person of a project, or a project. */
const SideCell = memo(
  (props: SideCellProps) => (
    <div className={sideCellWrapper} style={props.style}>
      <Card {...props} />
    </div>
  ),
  areEqualExtractStyle,
);

export default SideCell;
