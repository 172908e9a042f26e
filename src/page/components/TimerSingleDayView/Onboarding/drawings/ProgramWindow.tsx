import type { ReactNode } from 'react';
import { BLUE, FAINT_INK, INK } from './drawingColors';
import { Raised } from './Raised';
import { TextLine } from './TextLine';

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

type ProgramWindowProps = { children: ReactNode; hasTimerBar?: boolean };

/** The program's own window, 105 wide and 168 high, with the day that is given. */
export const ProgramWindow = ({ children, hasTimerBar = true }: ProgramWindowProps) => (
  <>
    <Raised>
      <rect width="105" height="168" rx="10" fill="#B7D9F8" />
    </Raised>
    <rect x="5" y="5" width="95" height="158" rx="6" fill="#fff" />
    <Header />
    {children}
    {hasTimerBar && <TimerBar />}
  </>
);
