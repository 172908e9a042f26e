import { TIME_FORMAT } from '@/libs/constants/time';
import { normalizeTime } from '@/libs/hours/durations';
import { useActiveTimer } from '@/page/hooks/useActiveTimer';
import { useInSight } from '@/page/hooks/useInSight';
import { useIsDayLate } from '@/page/lib/missingLoads';
import { ClockIcon } from './ClockIcon';
import type { CardColors } from './getBackgroundAndColor';
import { loggedMark } from './styles.css';

const MS_PER_SECOND = 1000;
const SECONDS_PER_MINUTE = 60;

const DIAL = { position: 'absolute', top: '50%', left: 2, transform: 'translateY(-50%)' } as const;

/** Alone in drawing itself anew with every tick. */
const RunningDial = ({ color, background }: CardColors) => {
  const { activeMs } = useActiveTimer();
  const seconds = useInSight((activeMs / MS_PER_SECOND) % SECONDS_PER_MINUTE);
  return <ClockIcon color={color} background={background} seconds={seconds} style={DIAL} />;
};

export const RunningLabel = (colors: CardColors) => (
  <>
    {/* Alone in its element, or the box would give it room on its right. */}
    <span>
      <RunningDial {...colors} />
    </span>
    <span style={{ marginLeft: 24 }}>Timer is running...</span>
  </>
);

type HoursLabelProps = {
  /** Clock text. */
  currentHours: string;
  suggestedHours?: number;
  isLogged: boolean;
};

export const HoursLabel = ({ currentHours, suggestedHours, isLogged }: HoursLabelProps) => {
  // The entry that would say otherwise may be what is missing.
  const isZeroUnknown = useIsDayLate() && !isLogged;
  return (
    <>
      {isLogged && <span className={loggedMark} />}
      <b>{isZeroUnknown ? '–' : currentHours}</b>
      {suggestedHours ? ` / ${normalizeTime(suggestedHours, TIME_FORMAT.time)}` : null}
    </>
  );
};
