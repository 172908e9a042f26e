import { noop } from '@/libs/utils/noop';
import { getField } from '@/libs/utils/records';
import { generateHash } from '../../activity-format/formatItem/generateHash';
import { delay } from '../promise';
import { emptyOnSignOut, rememberSession } from '../request/sessionCaches';
import { isAnswerLost } from './isAnswerLost';
import { readStoredList, storeList } from './storedList';
import { withinAwakeTime } from './withinAwakeTime';
import { withRenewedToken } from './withRenewedToken';

/** Milliseconds after which a press counts as lost, and holds up no other any more. */
const PATIENCE = 15_000;
/** For so long a request may still be carried out. */
const OPEN_LIMIT = 60_000;
/** Before the first look for a late arrival. */
const FIRST_PAUSE = 1000;
const HOUR = 60 * 60_000;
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
  /** When its request went out. */
  sentAt?: number;
  /** What it was typed into: a later wish from there takes its place. */
  draft?: object | string | undefined;
};

const isOpenChange = (stored: unknown): stored is OpenChange =>
  typeof getField(stored, 'wish') === 'number';

/** Something that a person wants once, however often they press for it. */
export type Change<Answer> = Pick<OpenChange, 'kind' | 'place' | 'draft'> & {
  /** The same text for the same wish. */
  wish: string;
  /** Reads what the request depends on, once nothing else is under way. */
  prepare?: () => Promise<void>;
  send: () => Promise<Answer>;
  /** What the service has of the change, asked anew; rejects when it can't be asked. */
  find: () => Promise<Answer | undefined>;
  /**
   * Undoes what a lost attempt, or a wish whose place this one has taken, has led to after it, which
   * is `counted`. Rejects when that has to be tried again.
   */
  takeBack?: (late: Answer, counted: Answer) => Promise<void>;
};

/** Stays after its end while nobody knows what came of it. */
type Row = OpenChange & {
  /** Resolves once the request can't be carried out any more. */
  end: Promise<unknown>;
  /** Looks for what has come up since the attempt, unless that was before a restart. */
  find?: () => Promise<unknown>;
};

let rows: Set<Row> | undefined;
emptyOnSignOut(() => {
  rows = undefined;
  storeList(STORAGE_KEY, []);
});

const getRows = () => {
  // What was sent before a restart holds nothing up.
  rows ??= new Set(
    readStoredList(STORAGE_KEY, isOpenChange).map((change) => ({
      ...change,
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
      .filter(({ kind, sentAt }) => sentAt && kind !== 'press')
      .map(({ kind, place, wish, sentAt }) => ({ kind, place, wish, sentAt })),
  );

const forget = (row: Row) => {
  if (getRows().delete(row)) storeRows();
};

const isInTheWay = (row: OpenChange, { kind, place, wish }: OpenChange) =>
  (kind !== 'press' && row.wish === wish) ||
  (place !== undefined && row.place === place && (row.kind === 'save' || kind === 'save'));

/** Whether it may still be carried out, though nobody waits for it any more. */
const mayArrive = ({ sentAt = 0 }: OpenChange) => Date.now() - sentAt < OPEN_LIMIT;

/** Reads again if the answer may be from before a sleep. */
const prepareNow = async (prepare: () => Promise<void>) => {
  const startedAt = Date.now();
  await prepare();
  if (Date.now() - startedAt > LONGEST_READ) await prepareNow(prepare);
};

/** Looks more and more rarely, the last time after the latest moment for a late arrival. */
const lookForLate = async <Answer>(
  wish: number,
  look: () => Promise<Answer | undefined>,
  takeBack: (late: Answer) => Promise<void>,
) => {
  const isSameSession = rememberSession();
  const keepOne = async () => {
    const late = await look();
    // It could be what an equal wish that is under way has led to.
    if (late && [...getRows()].some((row) => row.wish === wish)) return false;
    if (late) await takeBack(late);
    return true;
  };
  let isDone = false;
  for (let pause = FIRST_PAUSE; !isDone || pause < OPEN_LIMIT; pause = Math.min(pause * 2, HOUR)) {
    await delay(pause);
    if (!isSameSession()) return;
    isDone = await keepOne().catch(() => false);
  }
};

/**
 * Carries a change out after those that it would undo or repeat. `sent` resolves once its request has
 * ended or has been waited for long enough, `answer` once it is known what came of it, and `end` once
 * it can't be carried out any more.
 */
export const carryOut = <Answer>({
  kind,
  place,
  draft,
  prepare,
  send,
  find,
  takeBack,
  ...change
}: Change<Answer>) => {
  const isPress = kind === 'press';
  const patience = isPress ? PATIENCE : OPEN_LIMIT;
  const wanted = { kind, place, draft, wish: generateHash(change.wish) };
  const earlier = [...getRows()].filter((row) => isInTheWay(row, wanted));

  /** Undoes what the attempt leads to once this change has been carried out. */
  const outdate = async (attempt: Row) => {
    if (!takeBack) return;
    const counted = await answer;
    await attempt.end;
    forget(attempt);
    const look = (attempt.find ?? find) as typeof find;
    await lookForLate(attempt.wish, look, (late) => takeBack(late, counted));
  };

  /** Resolves with what an earlier attempt has led to after all. */
  const getReady = async () => {
    await Promise.all(earlier.map(({ end }) => end));
    const attempts = earlier.filter((row) => row.wish === wanted.wish && getRows().has(row));
    // The same change, and so the same kind of answer.
    const look = (attempts[0]?.find ?? find) as typeof find;
    const found = attempts.length > 0 ? await look() : undefined;
    for (const attempt of attempts) forget(attempt);
    const replaced = [...getRows()].filter((each) => draft && each.draft === draft && each !== row);
    const open = [...attempts.filter(mayArrive).slice(0, 1), ...replaced.filter(mayArrive)];
    for (const attempt of open) outdate(attempt).catch(noop);
    if (!found && prepare) await prepareNow(prepare);
    row.sentAt = Date.now();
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
      if (!row.sentAt || !isAnswerLost(failure)) throw failure;
      const found = await find().catch(noop);
      if (found) return found;
      isInDoubt = !isPress;
      throw failure;
    }
  };
  const answer = getAnswer();

  const isKnown = Promise.allSettled([request, answer]);
  const end = ready.then(() => withinAwakeTime(OPEN_LIMIT, isKnown)).catch(noop);
  const row: Row = { ...wanted, end, find };
  getRows().add(row);
  // The look for a lost answer may take longer than the request could.
  Promise.all([end, answer.catch(noop)]).then(() => isInDoubt || forget(row));
  return { sent: withinAwakeTime(patience, request).then(noop, noop), answer, end };
};
