import { type CSSProperties, type MouseEvent, useEffect, useRef } from 'react';
import Icons from '@/ui/deprecated/Icons';
import { joinClasses } from '@/ui/helpers/joinClasses';
import { extended, round, state } from './timerButtons.css';

type TimerStateButtonProps = {
  style?: CSSProperties;
  onStart: () => void;
  onStop: () => void;
  /** Whether the item's timer runs. */
  isActive: boolean;
  /** The item lies in a locked period, where a timer can be stopped but not started. */
  isLocked?: boolean;
  isExtended?: boolean;
  /** Of `useActiveTimer`: a change frees the button after a start or stop that failed. */
  settledCommands?: number;
  /** Has no effect. */
  color?: string;
};

const getLook = ({ isLocked, isActive }: Pick<TimerStateButtonProps, 'isLocked' | 'isActive'>) => {
  if (isActive) return { label: 'Stop timer', icon: <Icons.Stop color="#ffffff" /> };
  if (isLocked) return { label: 'Locked', icon: <Icons.LockOutline size={24} color="#ffffff" /> };
  return { label: 'Start timer', icon: <Icons.Play color="#ffffff" /> };
};

/** Starts or stops once for each press, and then waits until that has had its effect. */
export const TimerStateButton = ({
  style,
  onStart,
  onStop,
  isActive,
  isLocked,
  isExtended,
  settledCommands,
}: TimerStateButtonProps) => {
  const guard = useRef<'IDLE' | 'UPDATING'>('IDLE');
  // biome-ignore lint/correctness/useExhaustiveDependencies: a change of either one frees the button.
  useEffect(() => {
    guard.current = 'IDLE';
  }, [isActive, settledCommands]);

  const isDisabled = isLocked && !isActive;
  const press = (event: MouseEvent) => {
    event.stopPropagation();
    if (isDisabled || guard.current === 'UPDATING') return;
    guard.current = 'UPDATING';
    if (isActive) onStop();
    else onStart();
  };

  const { label, icon } = getLook({ isLocked, isActive });
  return (
    <button
      type="button"
      className={joinClasses(round, state, isExtended && extended)}
      style={style}
      aria-label={label}
      aria-disabled={isDisabled}
      onClick={press}
    >
      {icon}
    </button>
  );
};
