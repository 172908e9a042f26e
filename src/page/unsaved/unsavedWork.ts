import { useMemo, useSyncExternalStore } from 'react';
import type { OnProhibited } from '@/common/actions/timer/changeTimer';
import { readStoredList, storeList } from '@/common/lib/answers/storedList';
import { logFailure } from '@/common/lib/logFailure';
import { getProhibition } from '@/common/lib/request/refusalStatus';
import type { Timer } from '@/libs/types/timer';
import { createListeners } from '@/libs/utils/createListeners';
import { getField } from '@/libs/utils/records';
import { toRequestedEntry, type WorkEntry } from './workEntry';

export type Times = Pick<Timer, 'start_timestamp' | 'end_timestamp'>;

type Owned = {
  account_id: number | undefined;
  /** What a time was typed for, or the id of a timer or an entry: each has one thing of a kind to save. */
  work: string;
};
/** By the time that it is saved, its entry may be of another week, or deleted. */
type Named = { entry: WorkEntry };

/**
 * The times that somebody wants a finished timer to have. A new one has the id "new", or none. A press on
 * Start has no end until somebody confirms one, and stands for the end of what ran until then, too.
 */
export type UnsavedTime = Owned &
  /** An older version named none for a stop. */
  Partial<Named> & {
    request: Times & { _id?: string };
    /** Ids of the entry's timers when they were first typed; for a press, of those just before it. */
    known?: readonly string[] | undefined;
    /** Other times that were confirmed before these: they may have arrived. */
    tried?: readonly Times[];
  };
export type UnsavedNotes = Owned & Named & { notes: string };
export type UnsavedDeletion = Owned & Named & { deleted: Times & { _id: string } };

/** What somebody has confirmed and the service doesn't have yet, as far as anybody knows. */
export type UnsavedWork = UnsavedTime | UnsavedNotes | UnsavedDeletion;

export const isTime = (work: UnsavedWork): work is UnsavedTime => 'request' in work;
/** Typed times are kept for their entry, a pressed end for its timer. */
export const isStop = ({ work, request }: UnsavedTime): boolean => work === request._id;
export const isStart = ({ work }: UnsavedTime): boolean => work.startsWith('start');
export const isNotes = (work: UnsavedWork): work is UnsavedNotes => 'notes' in work;
export const isDeletion = (work: UnsavedWork): work is UnsavedDeletion => 'deleted' in work;

/** Never changed in place. */
type Waiting<Work = UnsavedWork> = Readonly<{
  unsaved: Work;
  isSaving: boolean;
  /** Something else tells of it, so that nobody is asked. */
  isTold: boolean;
  /** Why the service doesn't take it from this user; none where another attempt may succeed. */
  prohibition?: string;
}>;

const STORAGE_KEY = 'unsavedTimes';

const isUnsavedWork = (stored: unknown): stored is UnsavedWork =>
  typeof getField(stored, 'notes') === 'string' ||
  typeof getField(getField(stored, 'deleted'), '_id') === 'string' ||
  typeof getField(getField(stored, 'request'), 'start_timestamp') === 'number';

/** An older version told in the request of a new time what it was for. */
const withEntry = (work: UnsavedWork): UnsavedWork => {
  if (!isTime(work) || work.entry || work.request._id) return work;
  return { ...work, entry: toRequestedEntry(work.request) };
};

let list: readonly Waiting[] | undefined;
const { subscribe, tell } = createListeners();

const getList = () => {
  list ??= readStoredList(STORAGE_KEY, isUnsavedWork).map((unsaved) => ({
    unsaved: withEntry(unsaved),
    isSaving: false,
    isTold: false,
  }));
  return list;
};

const setList = (next: readonly Waiting[]) => {
  list = next;
  // There is no other copy, and the program may end before the service answers.
  storeList(
    STORAGE_KEY,
    next.map(({ unsaved }) => unsaved),
  );
  tell();
};

const change = (unsaved: UnsavedWork, fields: Partial<Waiting>) =>
  setList(getList().map((each) => (each.unsaved === unsaved ? { ...each, ...fields } : each)));

/** For what is saved, or what nobody wants any more. */
export const forgetUnsaved = (unsaved: UnsavedWork): void =>
  setList(getList().filter((each) => each.unsaved !== unsaved));

const KINDS = [isTime, isNotes, isDeletion];

/** Of several texts for an entry the latest counts. */
const isReplacedBy = (next: UnsavedWork, former: UnsavedWork) =>
  former.account_id === next.account_id &&
  former.work === next.work &&
  KINDS.some((isKind) => isKind(former) && isKind(next));

/**
 * Keeps what somebody has confirmed until `save` resolves with true, also when the program ends before.
 * `save` rejects with a prohibition, or tells it. Never rejects.
 */
export const keepUntilSaved = async (
  unsaved: UnsavedWork,
  save: (onProhibited: OnProhibited) => Promise<boolean>,
): Promise<boolean> => {
  const others = getList().filter((each) => !isReplacedBy(unsaved, each.unsaved));
  setList([...others, { unsaved, isSaving: true, isTold: false }]);
  const onProhibited: OnProhibited = (prohibition) => change(unsaved, { prohibition });
  const isSaved = await save(onProhibited).catch((error) => {
    logFailure(error);
    onProhibited(getProhibition(error));
    return false;
  });
  if (isSaved) forgetUnsaved(unsaved);
  else change(unsaved, { isSaving: false });
  return isSaved;
};

/** While something else tells of it, nobody is asked; gives what ends that. */
export const tellElsewhere = (unsaved: UnsavedWork): (() => void) => {
  change(unsaved, { isTold: true });
  return () => change(unsaved, { isTold: false });
};

export const findProhibition = (unsaved: UnsavedWork): string | undefined =>
  getList().find((each) => each.unsaved === unsaved)?.prohibition;

/** All that waits to be saved for the account, the oldest first. */
export const useUnsavedWork = (accountId: number | undefined): readonly Waiting[] => {
  const all = useSyncExternalStore(subscribe, getList);
  return useMemo(
    () => all.filter(({ unsaved }) => unsaved.account_id === accountId),
    [all, accountId],
  );
};

/** Finds what waits for the work among all. */
export const isFor =
  <Work extends UnsavedWork>(isKind: (each: UnsavedWork) => each is Work, work: string) =>
  (each: Waiting): each is Waiting<Work> =>
    isKind(each.unsaved) && each.unsaved.work === work;

/** What an earlier attempt at the same times has left. */
export const findUnsavedTime = ({ account_id, work }: Owned): UnsavedTime | undefined =>
  getList()
    .filter(({ unsaved }) => unsaved.account_id === account_id)
    .find(isFor(isTime, work))?.unsaved;

/** What was started after it, as far as the service doesn't have that either. */
export const getLaterPresses = ({
  account_id,
  request,
}: Pick<UnsavedTime, 'account_id' | 'request'>): Times[] =>
  getList()
    .map(({ unsaved }) => unsaved)
    .filter(isTime)
    .filter((time) => time.account_id === account_id && isStart(time))
    .map((time) => time.request)
    .filter(({ start_timestamp }) => start_timestamp > request.start_timestamp);
