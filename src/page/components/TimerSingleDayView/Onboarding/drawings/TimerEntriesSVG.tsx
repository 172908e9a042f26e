import { Drawing } from './Drawing';
import { FAINT_INK, INK, NAVY, ORANGE, PALE_BLUE } from './drawingColors';
import { GreenCloud } from './GreenCloud';
import { Raised } from './Raised';
import { TextLine } from './TextLine';

const ROUND_LINE = { strokeWidth: 1.25, strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

const CardButton = ({ x, sign }: { x: number; sign: string }) => (
  <g transform={`translate(${x} 42)`}>
    <circle r="10" fill={INK} />
    <path d={sign} stroke="#fff" {...ROUND_LINE} />
  </g>
);

const TimerBar = () => (
  <>
    <Raised>
      <rect x="6" y="116" width="193" height="44" rx="10" fill="#fff" />
    </Raised>
    <circle cx="30" cy="138" r="12" fill={NAVY} />
    <rect x="26" y="134" width="8" height="8" rx="1.5" stroke="#fff" strokeWidth="1.5" />
    <TextLine x={52} y={135.5} width={72} fill={FAINT_INK} />
    <text x="186" y="142.5" textAnchor="end" fill={INK} fontSize="13" fontWeight="600">
      00:42
    </text>
  </>
);

/** A pointer that starts a task's timer, and the timer running. */
export const TimerEntriesSVG = () => (
  <Drawing width={205} height={170}>
    <GreenCloud top={6} />
    <rect x="16" y="10" width="173" height="48" rx="4" fill={PALE_BLUE} />
    <TextLine x={26} y={21} width={74} />
    <TextLine x={26} y={32} width={50} />
    <rect x="16" y="62" width="173" height="48" rx="4" fill={ORANGE} />
    <TextLine x={26} y={73} width={60} />
    <TextLine x={26} y={84} width={84} />
    <CardButton x={148} sign="M-2.4-3.6v7.2L3.6 0z" />
    <CardButton x={173} sign="m-3.6 3.6.9-3 4.6-4.6a1.5 1.5 0 0 1 2.1 2.1L-.6 2.7z" />
    <path
      transform="translate(150 45)"
      d="M0 0v15.2l3.9-3.4 2.5 5.7 3-1.3-2.5-5.6 5.1-.5z"
      fill="#fff"
      stroke={INK}
      {...ROUND_LINE}
    />
    <TimerBar />
  </Drawing>
);
