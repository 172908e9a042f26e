import type { CSSProperties, MouseEventHandler } from 'react';
import { IconPencilOutline } from '@/ui/icons/essentials/IconPencilOutline';
import { round } from './timerButtons.css';

type TimerEditButtonProps = {
  style?: CSSProperties;
  onClick: MouseEventHandler<HTMLButtonElement>;
  /** Has no effect. */
  color?: string;
};

export const TimerEditButton = ({ style, onClick }: TimerEditButtonProps) => (
  <button type="button" className={round} style={style} aria-label="Edit" onClick={onClick}>
    <IconPencilOutline size={24} color="#ffffff" />
  </button>
);
