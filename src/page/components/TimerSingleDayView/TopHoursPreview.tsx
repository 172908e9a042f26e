import { useRef } from 'react';
import { formatMsAsClockTime } from '@/libs/hours/durations';
import { useIsDayKnown, useIsDayLate } from '../../lib/missingLoads';
import { figure, hoursLine } from './topPreviews.css';

type TopHoursPreviewProps = {
  /** In milliseconds. */
  loggedHours: number;
  tasksLength: number;
};

export const TopHoursPreview = (figures: TopHoursPreviewProps) => {
  // A sum of what happens to be there would be taken for the day's: the last one stays for a moment.
  const known = useRef<TopHoursPreviewProps>(undefined);
  if (useIsDayKnown()) known.current = figures;
  const isLate = useIsDayLate();
  const shown = isLate ? undefined : known.current;
  if (!shown && !isLate) return <div className={hoursLine}>&nbsp;</div>;
  return (
    <div className={hoursLine}>
      <span>
        <b className={figure}>{shown ? `${formatMsAsClockTime(shown.loggedHours)}h` : '–'}</b>{' '}
        logged
      </span>
      {shown && <span>{`${shown.tasksLength} task${shown.tasksLength === 1 ? '' : 's'}`}</span>}
    </div>
  );
};
