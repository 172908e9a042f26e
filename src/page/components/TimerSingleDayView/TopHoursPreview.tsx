import { formatMsAsClockTime } from '@/libs/hours/durations';
import { useIsDayIncomplete } from '../../lib/missingLoads';
import { figure, hoursLine } from './topPreviews.css';

type TopHoursPreviewProps = {
  /** In milliseconds. */
  loggedHours: number;
  tasksLength: number;
};

export const TopHoursPreview = ({ loggedHours, tasksLength }: TopHoursPreviewProps) => {
  // A sum of what happens to be there would be taken for the day's.
  const isKnown = !useIsDayIncomplete();
  return (
    <div className={hoursLine}>
      <span>
        <b className={figure}>{isKnown ? `${formatMsAsClockTime(loggedHours)}h` : '–'}</b> logged
      </span>
      {isKnown && <span>{`${tasksLength} task${tasksLength === 1 ? '' : 's'}`}</span>}
    </div>
  );
};
