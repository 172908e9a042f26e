import { Drawing } from './Drawing';
import { BLUE, FAINT_INK, INK, ORANGE, PALE_BLUE } from './drawingColors';
import { GreenCloud } from './GreenCloud';
import { Raised } from './Raised';
import { TextLine } from './TextLine';

const TASKS = [
  { y: 30, color: ORANGE, lines: [46, 30] },
  { y: 61, color: PALE_BLUE, lines: [52, 24] },
  { y: 92, color: ORANGE, lines: [38, 34] },
] as const;

const Header = () => (
  <>
    <TextLine x={13} y={14} width={26} fill={INK} />
    <rect x="67" y="11" width="11" height="11" rx="3" fill={BLUE} />
    <path d="M72.5 14v5M70 16.5h5" stroke="#fff" strokeWidth="1.25" strokeLinecap="round" />
    <rect x="82" y="11" width="11" height="11" rx="3" fill="#DCE2EB" />
    <path
      d="M87.5 14v.01m0 2.49v.01m0 2.49v.01"
      stroke={INK}
      strokeWidth="1.5"
      strokeLinecap="round"
    />
  </>
);

const TimerBar = () => (
  <>
    <path d="M5 134h95v23a6 6 0 0 1-6 6H11a6 6 0 0 1-6-6z" fill="#F3F9FF" />
    <circle cx="20" cy="148.5" r="8" fill={BLUE} />
    <path d="M18 145.4v6.2l4.9-3.1z" fill="#fff" stroke="#fff" strokeLinejoin="round" />
    <TextLine x={34} y={146} width={44} fill={FAINT_INK} />
  </>
);

/** The program's window with its tasks. */
export const TasksListSVG = () => (
  <Drawing width={205} height={182}>
    <GreenCloud top={20} />
    <g transform="translate(50 4)">
      <Raised>
        <rect width="105" height="168" rx="10" fill="#B7D9F8" />
      </Raised>
      <rect x="5" y="5" width="95" height="158" rx="6" fill="#fff" />
      <Header />
      {TASKS.map(({ y, color, lines: [name, note] }) => (
        <g key={y} transform={`translate(11 ${y})`}>
          <rect width="83" height="28" rx="3" fill={color} />
          <TextLine x={7} y={8} width={name} height={4} />
          <TextLine x={7} y={16} width={note} height={4} />
        </g>
      ))}
      <TimerBar />
    </g>
  </Drawing>
);
