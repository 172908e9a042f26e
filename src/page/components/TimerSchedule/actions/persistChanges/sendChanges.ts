import { shiftPhaseTimeline } from '@/common/actions/phases/phases';
import { persistLoggedTimeChanges } from '@/common/components/Schedule/actions/persistLoggedTimeChanges';
import {
  isLoggedTimeChange,
  type LoggedTimeChange,
} from '@/common/components/Schedule/types/LoggedTimeChange';
import type { AppThunk } from '@/common/state/appThunk';
import { getField } from '@/libs/utils/records';
import type { PersistProps } from '../ScheduleActionsProps';
import type { RecordEdit } from '../ScheduleEdit';
import type { ScheduleRequests } from '../ScheduleRequests';
import { getMethod } from './getMethod';
import type { LinkedTasksEdit } from './groupLinkedTaskChanges';

type Change = RecordEdit | LinkedTasksEdit;
type Save = (record: object, change?: object) => AppThunk<Promise<unknown>>;
type Senders = Pick<PersistProps, 'reduxDispatch' | 'actionMode'> &
  Pick<ScheduleRequests, 'showLoader' | 'hideLoader'>;

/** In ms, so that the loader of a quick move can be read. */
const LOADER_DELAY = 200;

/** Some operations never reject, but resolve with the record that tells of the failure. */
const throwIfRefused = (result: unknown): unknown => {
  const type = getField(result, 'type');
  if (typeof type === 'string' && /_(FAILURE|FAILED)$/.test(type)) {
    throw getField(result, 'error') ?? new Error(type);
  }
  return result;
};

const showWhileMoving = async (
  { showLoader, hideLoader }: Senders,
  move: () => Promise<unknown>,
): Promise<unknown> => {
  showLoader('Shifting Phase');
  try {
    const moved = await move();
    setTimeout(hideLoader, LOADER_DELAY);
    return moved;
  } catch (failure) {
    hideLoader();
    throw failure;
  }
};

/** Among other changes, logged time only ever gives way to a time off. */
const removeLoggedTime = async (
  { reduxDispatch }: Senders,
  change: LoggedTimeChange,
): Promise<unknown> => {
  const { entity } = change;
  const removal = { ...change, entity: { ...entity, hours: 0 }, originalEntity: entity };
  const [removed] = (await persistLoggedTimeChanges({ reduxDispatch }, [removal])) ?? [];
  return removed;
};

/** Fails for a change that nothing can save. */
const prepare = (senders: Senders, change: Change): (() => Promise<unknown>) => {
  if (isLoggedTimeChange(change)) return () => removeLoggedTime(senders, change);
  const { reduxDispatch, actionMode } = senders;
  // Each kind of change has the record that its operation takes.
  const method = getMethod(actionMode, change);
  const save = method as Save;
  if (change.type === 'linkedTasks') return () => reduxDispatch(save(change));
  const send = async () => {
    change.optimisticUpdate?.(change);
    return throwIfRefused(await reduxDispatch(save(change.entity, { ...change })));
  };
  return method === shiftPhaseTimeline ? () => showWhileMoving(senders, send) : send;
};

/**
 * Sends all changes at once, or none when one of them can't be saved. Fails with the first failure,
 * while the other requests go on.
 */
export const sendChanges = async (
  senders: Senders,
  changes: readonly Change[],
): Promise<unknown[]> => {
  const sends = changes.map((change) => prepare(senders, change));
  return Promise.all(sends.map((send) => send()));
};
