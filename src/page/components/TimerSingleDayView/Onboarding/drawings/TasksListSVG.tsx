import { Drawing } from './Drawing';
import { ORANGE, PALE_BLUE } from './drawingColors';
import { GreenCloud } from './GreenCloud';
import { ProgramWindow } from './ProgramWindow';
import { TextLine } from './TextLine';

const TASKS = [
  { y: 30, color: ORANGE, lines: [46, 30] },
  { y: 61, color: PALE_BLUE, lines: [52, 24] },
  { y: 92, color: ORANGE, lines: [38, 34] },
] as const;

/** The program's window with its tasks. */
export const TasksListSVG = () => (
  <Drawing width={205} height={182}>
    <GreenCloud top={20} />
    <g transform="translate(50 4)">
      <ProgramWindow>
        {TASKS.map(({ y, color, lines: [name, note] }) => (
          <g key={y} transform={`translate(11 ${y})`}>
            <rect width="83" height="28" rx="3" fill={color} />
            <TextLine x={7} y={8} width={name} height={4} />
            <TextLine x={7} y={16} width={note} height={4} />
          </g>
        ))}
      </ProgramWindow>
    </g>
  </Drawing>
);
