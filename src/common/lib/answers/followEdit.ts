import { promiseWithResolvers } from '@/libs/utils/promiseWithResolvers';
import { getNextTime } from './awaitAnswer';

type Edit = {
  state: 'made' | 'sent' | 'saved' | 'refused';
  previous: object | undefined;
  /** The one that the store showed before. */
  earlier: Edit | undefined;
  /** What others changed in the shown record since. */
  patch?: object;
  savedAt?: number;
  answer?: Promise<void>;
};

const edits = new WeakMap<object, Edit>();

/** Those that the store has made of the record before them. */
const patchedRecords = new WeakSet<object>();

const findEdit = (record: object | undefined) => record && edits.get(record);

/** Whether the record shows an edit that the service hasn't answered yet. */
export const isUnsaved = (record: object | undefined): boolean =>
  findEdit(record)?.state === 'sent';

/** Fulfilled once the service has saved or refused the edit that the record shows. */
export const awaitEdit = (record: object | undefined): Promise<void> | undefined =>
  findEdit(record)?.answer;

/** Whether the record is all as it came, so that it tells nothing of an edit made here. */
export const isAsReceived = (record: object): boolean =>
  !patchedRecords.has(record) && !edits.has(record);

/** Whether a request of that time may have been answered without the edit that the record shows. */
export const wasUnsaved = (record: object | undefined, time: number): boolean =>
  isUnsaved(record) || (findEdit(record)?.savedAt ?? 0) > time;

/** The record before an edit that has changed it in place and isn't in the store's actions yet. */
export const getUnedited = (record: object | undefined): object | undefined => {
  const edit = findEdit(record);
  return edit?.state === 'made' ? edit.previous : record;
};

/**
 * The record with other fields, which stay when the service refuses the edit that it shows. `kept` is
 * what else stays of it.
 */
export const patchRecord = <Row extends object>(
  record: Row,
  fields: Partial<Row>,
  kept: Partial<Row> = record,
): Row => {
  const patched = { ...kept, ...fields } as Row;
  patchedRecords.add(patched);
  const edit = findEdit(record);
  if (edit) {
    edit.patch = { ...edit.patch, ...fields };
    edits.set(patched, edit);
  }
  return patched;
};

/**
 * What the store is to hold after the refusal: whatever came after the edit stays, and earlier edits
 * that were refused, too, don't come back.
 */
const refuse = <Row extends object>(edit: Edit, stored: Row | undefined): Row | undefined => {
  edit.state = 'refused';
  if (findEdit(stored) !== edit) return stored;
  let refused: Edit = edit;
  while (refused.earlier?.state === 'refused') refused = refused.earlier;
  const previous = refused.previous as Row | undefined;
  return previous && edit.patch ? { ...previous, ...edit.patch } : previous;
};

/**
 * Follows an edit that has changed the record itself, as the schedule's do. Gives what takes it back
 * there, unless another edit of the record has come after it.
 */
export const followEditInPlace = <Row extends object>(record: Row, previous: Row): (() => void) => {
  const earlier = findEdit(record);
  const edit: Edit = { state: 'made', previous, earlier };
  if (earlier) edits.set(previous, earlier);
  edits.set(record, edit);
  return () => {
    if (edit.state === 'saved') return;
    const kept = refuse(edit, record);
    if (!kept || kept === record) return;
    Object.assign(record, previous, kept);
    const left = findEdit(kept);
    if (left) edits.set(record, left);
    else edits.delete(record);
  };
};

type ShownEdit<Row> = {
  /** The record before the edit; a copy when the edit changed the stored one itself. */
  previous: Row | undefined;
  /** What the store held until the edit, and what it holds since. */
  replaced: Row | undefined;
  shown: Row | undefined;
};

/** Follows an edit that the store shows before the service has answered. */
export const followEdit = <Row extends object>({ previous, replaced, shown }: ShownEdit<Row>) => {
  const known = findEdit(replaced);
  // The schedule follows its edits from the gesture on.
  const isMade = known?.state === 'made' && known.previous === previous;
  const edit: Edit = isMade ? known : { state: 'sent', previous, earlier: known };
  const { promise, resolve } = promiseWithResolvers();
  edit.state = 'sent';
  edit.answer = promise;
  if (previous && edit.earlier) edits.set(previous, edit.earlier);
  if (shown) edits.set(shown, edit);

  return {
    save: () => {
      edit.state = 'saved';
      edit.savedAt = getNextTime();
      resolve();
    },
    /** Gives what the store is to hold now. */
    refuse: (stored: Row | undefined): Row | undefined => {
      resolve();
      return refuse(edit, stored);
    },
  };
};
