import { formatMsAsClockTime } from '@/common/lib/timer/timestamps';
import { figure, hoursLine } from './topPreviews.css';

type TopHoursPreviewProps = {
  /** In milliseconds. */
  loggedHours: number;
  tasksLength: number;
};

export const TopHoursPreview = ({ loggedHours, tasksLength }: TopHoursPreviewProps) => (
  <div className={hoursLine}>
    <span>
      <b className={figure}>{formatMsAsClockTime(loggedHours)}h</b> logged
    </span>
    <span>{`${tasksLength} task${tasksLength === 1 ? '' : 's'}`}</span>
  </div>
);
