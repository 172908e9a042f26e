import { Drawing } from '../../components/TimerSingleDayView/Onboarding/drawings/Drawing';
import { FAINT_INK } from '../../components/TimerSingleDayView/Onboarding/drawings/drawingColors';
import { GreenCloud } from '../../components/TimerSingleDayView/Onboarding/drawings/GreenCloud';
import { ProgramWindow } from '../../components/TimerSingleDayView/Onboarding/drawings/ProgramWindow';
import { Raised } from '../../components/TimerSingleDayView/Onboarding/drawings/Raised';

const FREE_PLACES = [30.75, 61.75, 92.75];

/** The program's window with its places free, and a little sun. */
export const EmptyIcon = () => (
  <Drawing width={225} height={213}>
    <g transform="scale(1.098 1.096)">
      <GreenCloud top={24} />
    </g>
    <circle cx="174" cy="48" r="20" fill="#FFCA69" />
    <g transform="translate(60 22)">
      <ProgramWindow>
        {FREE_PLACES.map((y) => (
          <rect
            key={y}
            x="11.75"
            y={y}
            width="81.5"
            height="26.5"
            rx="3"
            stroke={FAINT_INK}
            strokeWidth="1.5"
            strokeDasharray="4 4"
            strokeLinecap="round"
          />
        ))}
      </ProgramWindow>
    </g>
    <Raised>
      <path
        transform="translate(158 50)"
        d="M11 30a10 10 0 0 1-.9-20A15 15 0 0 1 38 7.6 11.4 11.4 0 0 1 45.6 30z"
        fill="#fff"
      />
    </Raised>
  </Drawing>
);
