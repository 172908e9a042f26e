import { getField } from '@/libs/utils/records';
import { emptyOnSignOut } from '../request/sessionCaches';
import { readStoredList, storeList } from './storedList';

/** Milliseconds in which a request may still be carried out. */
export const OPEN_LIMIT = 60_000;

const STORAGE_KEY = 'openChanges';

/** A change whose request may still arrive, or of which nobody knows what came of it. */
export type OpenChange = {
  /**
   * - press: starts or stops, and so may be repeated;
   * - time: adds to an entry or takes from it, whatever else it holds;
   * - save: sends an entry whole or deletes it, and so would undo what it overtakes.
   */
  kind: 'press' | 'time' | 'save';
  /** The entry whose hours it changes, or the day of a new one: there, changes are kept in order. */
  place?: string | undefined;
  /** A hash: it is kept on the disk, where nobody is to read what people write. */
  wish: number;
  /** When its request went out. */
  sentAt?: number;
  /** What it was typed into: a later wish from there takes its place. */
  draft?: object | string | undefined;
  /** Resolves once the request can't be carried out any more. */
  end: Promise<unknown>;
  /** Looks for what has come up since the attempt, unless that was before a restart. */
  find?: () => Promise<unknown>;
};

type StoredChange = Pick<OpenChange, 'kind' | 'place' | 'wish' | 'sentAt'>;

const isStoredChange = (stored: unknown): stored is StoredChange =>
  typeof getField(stored, 'wish') === 'number';

let changes: Set<OpenChange> | undefined;
emptyOnSignOut(() => {
  changes = undefined;
  storeList(STORAGE_KEY, []);
});

export const getOpenChanges = (): Set<OpenChange> => {
  // What was sent before a restart holds nothing up.
  changes ??= new Set(
    readStoredList(STORAGE_KEY, isStoredChange).map((change) => ({
      ...change,
      end: Promise.resolve(),
    })),
  );
  return changes;
};

/** A press may be repeated, so nobody looks for one after a restart. */
const storeChanges = () =>
  storeList(
    STORAGE_KEY,
    [...getOpenChanges()]
      .filter(({ kind, sentAt }) => sentAt && kind !== 'press')
      .map(({ kind, place, wish, sentAt }): StoredChange => ({ kind, place, wish, sentAt })),
  );

export const noteSending = (change: OpenChange): void => {
  change.sentAt = Date.now();
  storeChanges();
};

export const forgetChange = (change: OpenChange): void => {
  if (getOpenChanges().delete(change)) storeChanges();
};
