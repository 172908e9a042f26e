import { getOwnRunningTimers } from '@/common/selectors/timer';
import type { TimerStartRequest } from '@/libs/types/timerStartRequest';
import { logEvent } from '@/libs/web/analytics/analytics';
import type { TimerAppThunk } from '../state/timerAppState';
import { pressStart } from '../unsaved/timerPresses';

/** A start that nobody has to wait for. */
export type PendingTimerStart = {
  /** Whether the timer runs, once the service has answered; who asks tells if not. Never rejects. */
  isStarted: Promise<boolean>;
  /** Why the service doesn't let this user start it, once it has said so. */
  prohibition?: string;
};

type Work = Omit<TimerStartRequest, 'people_id' | 'project_id' | 'active' | 'timezone'> & {
  project_id?: number | string;
  people_id?: number | null;
  people_ids?: readonly number[];
};

const toRequest = ({ people_id, people_ids, project_id, ...work }: Work): TimerStartRequest => {
  const person = people_id ?? people_ids?.[0];
  if (person == null) throw new Error('A timer needs a person');
  if (project_id == null) throw new Error('A timer needs a project');
  return {
    people_id: person,
    project_id: String(project_id),
    active: true,
    timezone: Intl.DateTimeFormat().resolvedOptions().timeZone,
    ...work,
  };
};

/** Fails before anything is sent when the work lacks its person or its project. */
export const startTimerOnWork =
  (work: Work): TimerAppThunk<PendingTimerStart> =>
  (dispatch, getState) => {
    const request = toRequest(work);
    // The form comes back with what didn't start: only the end of what runs has to be asked about.
    const asked = getOwnRunningTimers(getState()).length > 0 ? request : undefined;
    const noteProhibition = (reason: string) => {
      start.prohibition = reason;
    };
    const start: PendingTimerStart = {
      isStarted: dispatch(pressStart(request, noteProhibition, asked)),
    };
    logEvent('START_TIMER', request);
    return start;
  };
