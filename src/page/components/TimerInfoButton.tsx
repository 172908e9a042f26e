import type { CSSProperties, MouseEventHandler } from 'react';
import Icons from '@/ui/deprecated/Icons';
import { round } from './timerButtons.css';

type TimerInfoButtonProps = {
  style?: CSSProperties;
  onClick: MouseEventHandler<HTMLButtonElement>;
  /** Of the background. */
  color: string;
};

/** The white mark wouldn't show on white. */
const getBackground = (color: string) =>
  color.toLowerCase().includes('#fff') ? 'rgba(0, 0, 0, 0.5)' : color;

export const TimerInfoButton = ({ style, onClick, color }: TimerInfoButtonProps) => (
  <button
    type="button"
    className={round}
    style={{ background: getBackground(color), ...style }}
    aria-label="Details"
    onClick={onClick}
  >
    <Icons.Info />
  </button>
);
