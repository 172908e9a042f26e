import { type CSSProperties, type KeyboardEvent, type MouseEvent, useEffect, useRef } from 'react';
import Icons from '@/ui/deprecated/Icons';
import { joinClasses } from '@/ui/helpers/joinClasses';
import { extended, round, state } from './timerButtons.css';

type TimerStateButtonProps = {
  style?: CSSProperties;
  onStart: () => void;
  onStop: () => void;
  /** Whether the item's timer runs. */
  isActive: boolean;
  /** Shows a lock, and can't be pressed. */
  isLocked?: boolean;
  isExtended?: boolean;
  /** Of `useActiveTimer`: a change frees the button after a start or stop that failed. */
  settledCommands?: number;
  /** Has no effect. */
  color?: string;
};

const getLook = ({ isLocked, isActive }: Pick<TimerStateButtonProps, 'isLocked' | 'isActive'>) => {
  if (isLocked) return { label: 'Locked', icon: <Icons.LockOutline size={24} color="#ffffff" /> };
  if (isActive) return { label: 'Stop timer', icon: <Icons.Stop color="#ffffff" /> };
  return { label: 'Start timer', icon: <Icons.Play color="#ffffff" /> };
};

/** An Enter that is held presses a button again and again. */
const keepToOnePress = (event: KeyboardEvent) => {
  if (event.repeat && event.key === 'Enter') event.preventDefault();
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

  const press = (event: MouseEvent<HTMLElement>) => {
    event.stopPropagation();
    // Ends what is being written, also where the press does nothing else.
    event.currentTarget.focus();
    // Whoever types on after a click doesn't mean the button.
    if (event.detail > 0) event.currentTarget.blur();
    // The rest of a double click comes after the answer of a quick service.
    if (isLocked || event.detail > 1 || guard.current === 'UPDATING') return;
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
      aria-disabled={isLocked}
      onClick={press}
      onKeyDown={keepToOnePress}
    >
      {icon}
    </button>
  );
};
