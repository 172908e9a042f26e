import { Drawing } from '../TimerSingleDayView/Onboarding/drawings/Drawing';
import { NAVY } from '../TimerSingleDayView/Onboarding/drawings/drawingColors';
import { FreePlaces } from '../TimerSingleDayView/Onboarding/drawings/FreePlaces';
import { GreenCloud } from '../TimerSingleDayView/Onboarding/drawings/GreenCloud';
import { ProgramWindow } from '../TimerSingleDayView/Onboarding/drawings/ProgramWindow';
import { SmallCloud } from '../TimerSingleDayView/Onboarding/drawings/SmallCloud';

/** The program's window, cut off from its cloud. */
export const NoConnectionIcon = () => (
  <Drawing width={225} height={213}>
    <g transform="scale(1.098 1.096)">
      <GreenCloud top={24} />
    </g>
    <g transform="translate(28 22)">
      <ProgramWindow hasTimerBar={false}>
        <FreePlaces />
      </ProgramWindow>
    </g>
    <g strokeWidth="2.5" strokeLinecap="round">
      <path d="M133 118c14 0 19-5 22-14m9-16c4-9 8-11 15-12" stroke={NAVY} />
      <path d="m148 90-6-5M154 86l-2-8M172 100l6 5M166 105l2 8" stroke="#F76808" />
    </g>
    <SmallCloud transform="translate(161 44) scale(1.05)" fill="#CEE7FE" />
  </Drawing>
);
