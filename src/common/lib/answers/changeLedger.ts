import { noop } from '@/libs/utils/noop';
import { getField } from '@/libs/utils/records';
import { generateHash } from '../../activity-format/formatItem/generateHash';
import { emptyOnSignOut } from '../request/sessionCaches';
import { isAnswerLost } from './isAnswerLost';
import { readStoredList, storeList } from './storedList';
import { withinAwakeTime } from './withinAwakeTime';
import { withRenewedToken } from './withRenewedToken';

/** Milliseconds after which a press counts as lost, and holds up no other any more. */
const PATIENCE = 15_000;
/** For so long a request may still be carried out. */
const OPEN_LIMIT = 60_000;
/** No read takes longer, with all its attempts, unless the machine sleeps meanwhile. */
const LONGEST_READ = 20_000;

const STORAGE_KEY = 'openChanges';

/** A change whose request may still arrive, or of which nobody knows what came of it. */
type OpenChange = {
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
};

const isOpenChange = (stored: unknown): stored is OpenChange =>
  typeof getField(stored, 'wish') === 'number';

/** Something that a person wants once, however often they press for it. */
export type Change<Answer> = Pick<OpenChange, 'kind' | 'place'> & {
  /** The same text for the same wish. */
  wish: string;
  /** Reads what the request depends on, once nothing else is under way. */
  prepare?: () => Promise<void>;
  send: () => Promise<Answer>;
  /** What the service has of the change, asked anew; rejects when it can't be asked. */
  find: () => Promise<Answer | undefined>;
};

/** Stays after its end while nobody knows what came of it. */
type Row = OpenChange & {
  isSent: boolean;
  /** Resolves once the request can't be carried out any more. */
  end: Promise<unknown>;
};

let rows: Set<Row> | undefined;
emptyOnSignOut(() => {
  rows = undefined;
  storeList(STORAGE_KEY, []);
});

const getRows = () => {
  // What was sent before a restart has arrived by now or never will, and holds nothing up.
  rows ??= new Set(
    readStoredList(STORAGE_KEY, isOpenChange).map((change) => ({
      ...change,
      isSent: true,
      end: Promise.resolve(),
    })),
  );
  return rows;
};

/** A press may be repeated, so nobody looks for one after a restart. */
const storeRows = () =>
  storeList(
    STORAGE_KEY,
    [...getRows()]
      .filter(({ kind, isSent }) => isSent && kind !== 'press')
      .map(({ isSent: _isSent, end: _end, ...change }) => change),
  );

const forget = (row: Row) => {
  if (getRows().delete(row)) storeRows();
};

const isInTheWay = (row: OpenChange, { kind, place, wish }: OpenChange) =>
  (kind !== 'press' && row.wish === wish) ||
  (place !== undefined && row.place === place && (row.kind === 'save' || kind === 'save'));

/** Reads again if the answer may be from before a sleep. */
const prepareNow = async (prepare: () => Promise<void>) => {
  const startedAt = Date.now();
  await prepare();
  if (Date.now() - startedAt > LONGEST_READ) await prepareNow(prepare);
};

/**
 * Carries a change out after those that it would undo or repeat. `sent` resolves once its request has
 * ended or has been waited for long enough, `answer` once it is known what came of it, and `end` once
 * it can't be carried out any more.
 */
export const carryOut = <Answer>({
  kind,
  place,
  prepare,
  send,
  find,
  ...change
}: Change<Answer>) => {
  const isPress = kind === 'press';
  const patience = isPress ? PATIENCE : OPEN_LIMIT;
  const wanted = { kind, place, wish: generateHash(change.wish) };
  const earlier = [...getRows()].filter((row) => isInTheWay(row, wanted));

  /** Resolves with what an earlier attempt has led to after all. */
  const getReady = async () => {
    await Promise.all(earlier.map(({ end }) => end));
    const attempts = earlier.filter((row) => row.wish === wanted.wish && getRows().has(row));
    const found = attempts.length > 0 ? await find() : undefined;
    for (const attempt of attempts) forget(attempt);
    if (!found && prepare) await prepareNow(prepare);
    row.isSent = true;
    storeRows();
    return found;
  };
  const ready = getReady();
  const request = ready.then((found) => found ?? withRenewedToken(send));
  const inTime = ready.then(() => withinAwakeTime(patience, request));

  let isInDoubt = false;
  const getAnswer = async () => {
    try {
      return await inTime;
    } catch (failure) {
      if (!row.isSent || !isAnswerLost(failure)) throw failure;
      const found = await find().catch(noop);
      if (found) return found;
      isInDoubt = !isPress;
      throw failure;
    }
  };
  const answer = getAnswer();

  const isKnown = Promise.allSettled([request, answer]);
  const end = ready.then(() => withinAwakeTime(OPEN_LIMIT, isKnown)).catch(noop);
  const row: Row = { ...wanted, isSent: false, end };
  getRows().add(row);
  end.then(() => isInDoubt || forget(row));
  return { sent: withinAwakeTime(patience, request).then(noop, noop), answer, end };
};
