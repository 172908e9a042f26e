import { Drawing } from './Drawing';
import { BLUE, FAINT_INK, INK, NAVY, ORANGE, PALE_BLUE } from './drawingColors';
import { GreenCloud } from './GreenCloud';
import { Raised } from './Raised';
import { TextLine } from './TextLine';

const ROUND_LINE = { strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

const Entry = ({ y }: { y: number }) => (
  <>
    <TextLine x={32} y={y} width={24} />
    <TextLine x={70} y={y} width={28} />
    <TextLine x={106} y={y} width={28} />
  </>
);

const EntryInHand = () => (
  <>
    <Raised>
      <rect x="12" y="57" width="181" height="40" rx="6" fill="#fff" />
    </Raised>
    <rect x="21" y="66" width="43" height="22" rx="4" fill="#E1F0FF" />
    <text x="27" y="81.4" fill={INK} fontSize="12" fontWeight="600">
      01:30
    </text>
    <path d="M60.5 71.5v11" stroke={BLUE} strokeWidth="1.25" {...ROUND_LINE} />
    <TextLine x={76} y={74.5} width={30} fill={FAINT_INK} />
    <path d="M111 77h4" stroke={FAINT_INK} strokeWidth="1.5" {...ROUND_LINE} />
    <TextLine x={120} y={74.5} width={30} fill={FAINT_INK} />
  </>
);

const SaveAndCancel = () => (
  <>
    <Raised>
      <rect x="143" y="102" width="22" height="22" rx="4" fill="#fff" />
      <rect x="171" y="102" width="22" height="22" rx="4" fill="#fff" />
    </Raised>
    <path d="m149.5 113.6 2.8 2.8 5.6-6.4" stroke={BLUE} strokeWidth="1.5" {...ROUND_LINE} />
    <path d="m178.5 109.5 7 7m0-7-7 7" stroke={INK} strokeWidth="1.5" {...ROUND_LINE} />
  </>
);

const Pencil = () => (
  <g transform="translate(70 166) rotate(-45)">
    <path d="M0 0 12-7H58a3 3 0 0 1 3 3V4a3 3 0 0 1-3 3H12z" fill={ORANGE} />
    <path d="M0 0 12-7V7z" fill="#FFE0BB" />
    <path d="M0 0 4.8-2.8V2.8z" fill={INK} />
    <path d="M51-7h7a3 3 0 0 1 3 3V4a3 3 0 0 1-3 3h-7z" fill={NAVY} />
  </g>
);

/** A list of time entries, one of them being edited. */
export const EditingYourTimeSVG = () => (
  <Drawing width={205} height={176}>
    <GreenCloud top={14} />
    <rect x="20" y="28" width="165" height="98" rx="4" fill={PALE_BLUE} />
    <Entry y={41.5} />
    <Entry y={107.5} />
    <EntryInHand />
    <SaveAndCancel />
    <Pencil />
  </Drawing>
);
