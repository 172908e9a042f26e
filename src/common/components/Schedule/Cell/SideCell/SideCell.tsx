import { memo, useRef } from 'react';
import { areEqualExtractStyle } from '../../util/areEqualExtractStyle';
import type { SideCellProps } from '../../Window/renderers';
import PersonCard from './PersonCard';
import { ProjectCard } from './ProjectCard';
import ProjectPersonCard from './ProjectPersonCard';
import { sideCellWrapper } from './sideCell.css';
import { usePrintStylesOverride } from './usePrintStylesOverride';

/** In pixels: right beside the page's navigation. */
const PRINTED_LEFT = 68;

const placeOnPaper = (cell: HTMLElement) => {
  cell.style.position = 'absolute';
  // Where it stands depends on the position.
  const { left } = cell.getBoundingClientRect();
  cell.style.transform = `translateX(${PRINTED_LEFT - left}px)`;
};

const placeInGrid = (cell: HTMLElement) => {
  cell.style.position = '';
  cell.style.transform = '';
};

const Card = ({ row, hourHeight, isTimer, style: _, ...rest }: SideCellProps) => {
  const { actions, rowHeight, logTimeView } = rest;
  if (row.type === 'project') {
    return (
      <ProjectCard
        row={row}
        project={row.data}
        {...{ actions, hourHeight, rowHeight, logTimeView }}
      />
    );
  }
  if (row.type !== 'person') return null;
  return 'projectId' in row ? (
    <ProjectPersonCard {...rest} row={row} person={row.data} isTimer={isTimer} />
  ) : (
    <PersonCard {...rest} row={row} person={row.data} />
  );
};

/** The head of a row: a person, a person of a project, or a project. */
const SideCell = memo((props: SideCellProps) => {
  const wrapper = useRef<HTMLDivElement>(null);
  usePrintStylesOverride(wrapper, placeOnPaper, placeInGrid);
  return (
    <div ref={wrapper} className={sideCellWrapper} style={props.style}>
      <Card {...props} />
    </div>
  );
}, areEqualExtractStyle);

export default SideCell;
