import { Drawing } from '../../components/TimerSingleDayView/Onboarding/drawings/Drawing';
import { FreePlaces } from '../../components/TimerSingleDayView/Onboarding/drawings/FreePlaces';
import { GreenCloud } from '../../components/TimerSingleDayView/Onboarding/drawings/GreenCloud';
import { ProgramWindow } from '../../components/TimerSingleDayView/Onboarding/drawings/ProgramWindow';
import { SmallCloud } from '../../components/TimerSingleDayView/Onboarding/drawings/SmallCloud';

/** The program's window with its places free, and a little sun. */
export const EmptyIcon = () => (
  <Drawing width={225} height={213}>
    <g transform="scale(1.098 1.096)">
      <GreenCloud top={24} />
    </g>
    <circle cx="174" cy="48" r="20" fill="#FFCA69" />
    <g transform="translate(60 22)">
      <ProgramWindow>
        <FreePlaces />
      </ProgramWindow>
    </g>
    <SmallCloud transform="translate(158 50)" fill="#fff" />
  </Drawing>
);
