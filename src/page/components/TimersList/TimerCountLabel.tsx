import { count } from './timersList.css';

export const TimerCountLabel = ({ total }: { total: number }) => (
  <span className={count}>
    <b>{total}</b> {total === 1 ? 'time entry' : 'time entries'}
  </span>
);
