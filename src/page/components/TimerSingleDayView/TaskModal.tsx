import {
  type KeyboardEvent,
  type ReactNode,
  useEffect,
  useEffectEvent,
  useId,
  useRef,
  useState,
} from 'react';
import { useFocusTrap } from '@/common/lib/hooks/useFocusTrap';
import { getTempId } from '@/common/lib/scheduleUtils';
import { getServiceTime } from '@/common/lib/timer/serviceClock';
import { getTodaysDate } from '@/libs/dates/getTodaysDate';
import { useCallbackRef } from '@/libs/hooks/useCallbackRef';
import { useOnMount } from '@/libs/hooks/useOnMount';
import { useFocusReturn } from '@/ui/helpers/useFocusReturn';
import { persistLoad } from '../../lib/persistLoad';
import { untilNobodyIsBusy } from '../../lib/untilNobodyIsBusy';
import { useTimerAppStoreStrict } from '../../store';
import { useLoggedTimeMutations } from '../../store/hooks';
import { getTimersNear, isWorkStarted, lookForStart } from './isWorkStarted';
import type { PendingEntry } from './PendingEntry';
import type { NewWork, UnsentWork } from './TaskFormValues';
import { TaskModalContent } from './TaskModalContent';
import { body, content, dimLayer, heading, holder, sheet } from './taskModal.css';
import { forgetUnsentWork, keepUnsentWork, readUnsentWork } from './unsentWork';

interface TaskModalProps {
  /** The sheet opens for it. */
  loggedTime?: PendingEntry | null;
  hide: () => void;
  reduxData?: object;
  /** Shows today, where the new timer is listed; the sheet may have been open since yesterday. */
  toToday?: () => void;
}

/** Keeps the Tab key going round in it. */
const TaskModalBody = ({ children }: { children: ReactNode }) => {
  const element = useRef<HTMLDivElement>(null);
  useFocusTrap(element, 'input, button', true);
  return (
    <div ref={element} className={body}>
      {children}
    </div>
  );
};

/** The sheet that starts a timer on work that isn't on the day's list yet. */
export const TaskModal = ({ loggedTime, hide, toToday }: TaskModalProps) => {
  const { createLoggedTimeAndStartTimer } = useLoggedTimeMutations();
  const { dispatch, getState } = useTimerAppStoreStrict();
  const headingId = useId();

  const [unsent, setUnsent] = useState<readonly UnsentWork[]>([]);
  const [resumed, setResumed] = useState<UnsentWork>();

  const entry = loggedTime ?? resumed;
  const [lastEntry, setLastEntry] = useState(entry);
  const [isExtended, setIsExtended] = useState(Boolean(entry));
  if (isExtended && !entry) setIsExtended(false);
  if (entry && entry !== lastEntry) {
    setLastEntry(entry);
    setIsExtended(true);
  }

  useFocusReturn(isExtended);

  // What didn't start comes back once the sheet is free; nothing typed is lost.
  const [nextUnsent] = unsent;
  const isInSight = useEffectEvent(() => isExtended);
  useEffect(() => {
    if (!nextUnsent) return;
    let isNext = true;
    // Who puts other work away meanwhile isn't to have it back at once.
    const isOtherInSight = isInSight();
    void untilNobodyIsBusy().then(() => {
      if (!isNext) return;
      // Work that was put away would hold it back, out of sight.
      if (entry) return isOtherInSight || setIsExtended(true);
      setResumed(nextUnsent);
      setUnsent(([, ...later]) => later);
    });
    return () => {
      isNext = false;
    };
  }, [nextUnsent, entry]);

  const close = useCallbackRef(() => {
    if (resumed) forgetUnsentWork(resumed);
    setResumed(undefined);
    hide();
  });

  const toggleDrawer = () => {
    if (entry) setIsExtended(!isExtended);
  };

  const putAwayByKey = (event: KeyboardEvent) => {
    // While a letter is being composed, the key belongs to it.
    if (event.key !== 'Escape' || event.defaultPrevented || event.nativeEvent.isComposing) return;
    // The next press is for what lies beneath.
    event.stopPropagation();
    setIsExtended(false);
  };

  const comeBackUnlessStarted = (work: UnsentWork, isStarted = false) => {
    if (isStarted || isWorkStarted(getState(), work)) forgetUnsentWork(work);
    else setUnsent((others) => [...others, work]);
  };

  /** It may have started before the program was last quit. */
  const lookForFormer = async (signal: AbortSignal) => {
    for (const work of readUnsentWork(getState().currentUser.account_id)) {
      await persistLoad(() => dispatch(lookForStart(work)), signal);
      if (signal.aborted) return;
      comeBackUnlessStarted(work);
    }
  };
  useOnMount(() => {
    const leaving = new AbortController();
    void lookForFormer(leaving.signal);
    return () => leaving.abort();
  });

  const handleCreateLoggedTime = useCallbackRef(async (work: NewWork) => {
    const { account_id } = getState().currentUser;
    const press = { account_id, pressedAt: getServiceTime() };
    const seen = getTimersNear(getState(), press).map(({ _id }) => _id);
    const isForToday = work.date === getTodaysDate();
    const unsentWork: UnsentWork = { ...work, ...press, id: getTempId(), seen, isForToday };
    // The program may end before the service answers.
    keepUnsentWork(unsentWork);
    const start = await createLoggedTimeAndStartTimer(work);
    void start.isStarted.then((isStarted) =>
      comeBackUnlessStarted({ ...unsentWork, prohibition: start.prohibition }, isStarted),
    );
    close();
    if (isForToday) toToday?.();
  });

  return (
    <div className={holder}>
      {/* biome-ignore lint/a11y: for the pointer alone; the Escape key does the same */}
      <div className={dimLayer({ isExtended })} onClick={toggleDrawer} />
      <div
        role="dialog"
        aria-modal
        aria-labelledby={headingId}
        inert={!isExtended}
        className={sheet({ isExtended })}
        onKeyDown={putAwayByKey}
      >
        {/* A click beside the fields leaves the focus in the sheet, where Escape is heard. */}
        <div tabIndex={-1} className={content}>
          <h3 id={headingId} className={heading}>
            Add a task
          </h3>
          {entry && (
            <TaskModalBody key={resumed?.id}>
              <TaskModalContent
                loggedTime={entry}
                unsentWork={resumed}
                isShown={isExtended}
                createLoggedTime={handleCreateLoggedTime}
                hide={close}
              />
            </TaskModalBody>
          )}
        </div>
      </div>
    </div>
  );
};
