import { useEffect, useRef, useState } from 'react';
import type { TimerWithLoggedTime } from '@/common/selectors/timer';
import { useAppSelectorStrict } from '@/common/store';
import { visuallyHidden } from '@/ui/deprecated/Checkbox/visuallyHidden.css';
import { useProjectsMap } from '../store/hooks/records';

/** What the running timer is for, once its entry is there. */
const useWorkName = (timer: TimerWithLoggedTime | undefined) => {
  const projects = useProjectsMap();
  const entry = timer?.external_meta?.loggedTime;
  if (!entry || !('project_id' in entry)) return undefined;
  return entry.task_name || projects[entry.project_id ?? 0]?.project_name;
};

/** Tells who listens that a timer has started, wherever it was started; a stop shows on its card. */
export const StartAnnouncement = ({ timer }: { timer: TimerWithLoggedTime | undefined }) => {
  const areTimersKnown = useAppSelectorStrict(
    ({ timer: { loadState } }) => loadState === 'LOADED' || loadState === 'LOAD_FAILED',
  );
  const workName = useWorkName(timer);
  const timerId = timer?._id;
  /** Nothing before the timers were first known: what runs by then is no news. */
  const lastKnown = useRef<{ timerId?: string }>(undefined);
  const [text, setText] = useState('');

  useEffect(() => {
    if (!areTimersKnown || (timerId && !workName)) return;
    const isNews = lastKnown.current && lastKnown.current.timerId !== timerId;
    lastKnown.current = { timerId };
    if (isNews) setText(timerId ? `Timer started: ${workName}` : '');
  }, [areTimersKnown, timerId, workName]);

  return (
    <div aria-live="polite" className={visuallyHidden}>
      {text}
    </div>
  );
};
