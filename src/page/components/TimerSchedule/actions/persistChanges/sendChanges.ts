import { shiftPhaseTimeline } from '@/common/actions/phases/phases';
import { persistLoggedTimeChanges } from '@/common/components/Schedule/actions/persistLoggedTimeChanges';
import {
  isLoggedTimeChange,
  type LoggedTimeChange,
} from '@/common/components/Schedule/types/LoggedTimeChange';
import { unsavedEdits, waitingRecords } from '@/common/dunavo/Data/useCells/load/unsavedEdits';
import { awaitEdit } from '@/common/lib/answers/followEdit';
import { logFailure } from '@/common/lib/logFailure';
import { getRefusalStatus } from '@/common/lib/request/refusalStatus';
import type { AppThunk } from '@/common/state/appThunk';
import { noop } from '@/libs/utils/noop';
import { getField } from '@/libs/utils/records';
import type { PersistProps } from '../ScheduleActionsProps';
import type { RecordEdit } from '../ScheduleEdit';
import type { ScheduleRequests } from '../ScheduleRequests';
import { forgetUnsavedRecords } from './forgetUnsavedRecords';
import { getMethod } from './getMethod';
import type { LinkedTasksEdit } from './groupLinkedTaskChanges';
import { isInTheWay, makeRoom } from './makeRoom';
import { createFindStored, findSaved } from './takeOverNews';
import { showStored } from './undoChanges';

type Change = RecordEdit | LinkedTasksEdit;
type Save = (record: object, change?: object) => AppThunk<Promise<unknown>>;
type Senders = Pick<PersistProps, 'dispatch' | 'reduxDispatch' | 'actionMode'> &
  Pick<ScheduleRequests, 'showLoader' | 'hideLoader'>;

const NOT_FOUND = 404;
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
    try {
      return throwIfRefused(await reduxDispatch(save(change.entity, { ...change })));
    } catch (failure) {
      // An earlier failure has taken the edit back, but the store went on showing the new record.
      if (change.isCreate) forgetUnsavedRecords(senders, [change]);
      throw failure;
    }
  };
  return method === shiftPhaseTimeline ? () => showWhileMoving(senders, send) : send;
};

/** What gives way to a time off, and a free day that is worked on only if its task is saved. */
const isLast = (change: Change): boolean =>
  change.type !== 'linkedTasks' &&
  Boolean(change.parentAssociation || (change.type === 'oneOff' && change.isCreate));

/** Others may have changed it since the planner agreed: so its newest form gives way. */
const giveWay = async (senders: Senders, change: RecordEdit): Promise<unknown> => {
  const stored = createFindStored(senders)(change);
  if (!stored || !isInTheWay(change, stored)) {
    showStored(senders, [change]);
    return undefined;
  }
  makeRoom(change, stored);
  return prepare(senders, change)();
};

type Piece = { change: RecordEdit; saving: Promise<unknown> };

const removeSaved = async (senders: Senders, change: RecordEdit): Promise<void> => {
  const entity = findSaved(senders, change);
  if (entity) await prepare(senders, { type: change.type, entity, isRemove: true })();
};

/** The store has the record as it was for so long. */
const sendAfter = async (
  others: readonly unknown[],
  { entity }: RecordEdit,
  send: () => Promise<unknown>,
): Promise<unknown> => {
  const marks = [unsavedEdits, waitingRecords];
  for (const mark of marks) mark.add(entity);
  await Promise.all(others).finally(() => {
    for (const mark of marks) mark.delete(entity);
  });
  return send();
};

/** Cuts a series once what it loses is saved on its own, so that a refusal neither loses nor doubles it. */
const sendCut = async (
  senders: Senders,
  change: RecordEdit,
  send: () => Promise<unknown>,
  pieces: readonly Piece[],
): Promise<unknown> => {
  try {
    const saved = pieces.map(({ saving }) => saving);
    return await sendAfter(saved, change, send);
  } catch (failure) {
    // Of a split time off whose first part somebody has deleted, the second is all that is left.
    const isSplit = pieces.some((piece) => piece.change.isSplit);
    if (isSplit && getRefusalStatus(failure) === NOT_FOUND) throw failure;
    for (const piece of pieces) {
      piece.saving.then(() => removeSaved(senders, piece.change).catch(logFailure), noop);
    }
    throw failure;
  }
};

/**
 * Sends all changes at once, or none when one of them can't be saved. Series that are cut wait, and so
 * does what gives way to a time off, so that a refusal costs no work. Fails with the first failure,
 * while the other requests go on.
 */
export const sendChanges = async (
  senders: Senders,
  changes: readonly Change[],
): Promise<unknown[]> => {
  const sends = changes.map((change) => ({ change, send: prepare(senders, change) }));
  const pieces: Piece[] = [];
  const results = new Map<Change, Promise<unknown>>();
  for (const { change, send } of sends) {
    if (change.type === 'linkedTasks' || !change.cutFrom) continue;
    const saving = send();
    pieces.push({ change, saving });
    results.set(change, saving);
  }
  for (const { change, send } of sends) {
    if (results.has(change) || isLast(change)) continue;
    const own = pieces.filter((piece) => piece.change.cutFrom === change);
    const isCut = change.type !== 'linkedTasks' && own.length > 0;
    results.set(change, isCut ? sendCut(senders, change, send, own) : send());
  }
  const others = [...results.values()];
  const findStored = createFindStored(senders);
  for (const { change, send } of sends) {
    if (change.type === 'linkedTasks' || results.has(change)) continue;
    const sendLast = change.parentAssociation ? () => giveWay(senders, change) : send;
    // Sending the whole record would save an earlier edit that is still to be refused.
    const edited = awaitEdit(findStored(change));
    results.set(change, sendAfter([...others, edited], change, sendLast));
  }
  return Promise.all(changes.map((change) => results.get(change)));
};
