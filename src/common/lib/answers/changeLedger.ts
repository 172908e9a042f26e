import { noop } from '@/libs/utils/noop';
import { promiseWithResolvers } from '@/libs/utils/promiseWithResolvers';
import { generateHash } from '../../activity-format/formatItem/generateHash';
import { rememberSession } from '../request/sessionCaches';
import { isAnswerLost } from './isAnswerLost';
import {
  forgetChange,
  getOpenChanges,
  noteSending,
  OPEN_LIMIT,
  type OpenChange,
} from './openChanges';
import { takeBackLate } from './takeBackLate';
import { withinAwakeTime } from './withinAwakeTime';
import { withRenewedToken } from './withRenewedToken';

/** Milliseconds after which a press counts as lost, and holds up no other any more. */
const PATIENCE = 15_000;
/** No read takes longer, with all its attempts, unless the machine sleeps meanwhile. */
const LONGEST_READ = 50_000;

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
  takeBack?: ((late: Answer, counted: Answer) => Promise<void>) | undefined;
};

/** Equal wishes could be one, and of one entry a save would undo what is under way beside it. */
const isInTheWay = (earlier: OpenChange, { kind, place, wish }: OpenChange) =>
  (kind !== 'press' && earlier.wish === wish) ||
  (place !== undefined && earlier.place === place && (earlier.kind === 'save' || kind === 'save'));

/** Whether it was sent and may still be carried out, though nobody waits for it any more. */
const mayArrive = ({ sentAt = 0 }: OpenChange) => Date.now() - sentAt < OPEN_LIMIT;

/** Reads again if the answer may be from before a sleep. */
const prepareNow = async (prepare: () => Promise<void>) => {
  const startedAt = Date.now();
  await prepare();
  if (Date.now() - startedAt > LONGEST_READ) await prepareNow(prepare);
};

/**
 * Carries a change out after those that it would undo or repeat. `sent` resolves once its request has
 * ended or has been waited for long enough, `answer` once it is known what came of it, and `end` once
 * it can't be carried out any more. `find` looks for what came of it while the same person is there.
 */
export const sendInTurn = <Answer>(change: Change<Answer>) => {
  const { kind, place, draft, prepare, send, takeBack } = change;
  const isSameSession = rememberSession();
  const find = async () => {
    const found = await change.find();
    // What the next person has, or lacks, tells nothing of it.
    return isSameSession() ? found : undefined;
  };
  const isPress = kind === 'press';
  const patience = isPress ? PATIENCE : OPEN_LIMIT;

  const { promise: end, resolve: noteEnd } = promiseWithResolvers();
  const own: OpenChange = { kind, place, draft, wish: generateHash(change.wish), find, end };
  const earlier = [...getOpenChanges()].filter((each) => isInTheWay(each, own));
  getOpenChanges().add(own);

  /** Only an attempt knows what was there before it; its answer is of the same kind as this one's. */
  const getFind = (attempt: OpenChange) => (attempt.find ?? find) as typeof find;

  /** Waits for its turn. `found` is what an earlier attempt has led to after all. */
  const getReady = async () => {
    await Promise.all(earlier.map((each) => each.end));
    const attempts = earlier.filter((each) => each.wish === own.wish && getOpenChanges().has(each));
    // One look finds what any of the equal attempts leads to. The first may take long, and miss it.
    const late = attempts.filter(mayArrive).slice(0, 1);
    const found = attempts[0] && (await getFind(attempts[0])());
    for (const attempt of attempts) forgetChange(attempt);

    const replaced = [...getOpenChanges()].filter((each) => draft && each.draft === draft);
    const outdated = [...late, ...replaced.filter(mayArrive)];
    if (!found && prepare) await prepareNow(prepare);
    noteSending(own);
    return { found, outdated };
  };
  const ready = getReady();
  const request = ready.then(({ found }) => {
    // It would go out in the next person's name.
    if (!isSameSession()) throw new Error('Signed out before it was sent');
    return found ?? withRenewedToken(send);
  });

  let isInDoubt = false;
  const getAnswer = async () => {
    await ready;
    try {
      return await withinAwakeTime(patience, request);
    } catch (failure) {
      if (!isAnswerLost(failure)) throw failure;
      const look = find().catch(noop);
      // A slow service may answer before it has been asked what came of the change.
      const found = await Promise.race([look, request.catch(() => look)]);
      if (found) return found;
      isInDoubt = !isPress;
      throw failure;
    }
  };
  const answer = getAnswer();

  const forgetKnown = () => {
    if (!isInDoubt) forgetChange(own);
  };
  const close = async () => {
    // Before the end, or an equal wish that waits for it would look for what came of this one.
    const isKnown = Promise.allSettled([request, answer]).then(forgetKnown);
    await ready.then(() => withinAwakeTime(OPEN_LIMIT, isKnown)).catch(noop);
    noteEnd();
    // The look for a lost answer may take longer than the request could.
    await answer.catch(noop);
    forgetKnown();
  };
  close();

  const takeBackOutdated = async () => {
    if (!takeBack) return;
    const { outdated } = await ready;
    const counted = await answer;
    for (const attempt of outdated) {
      const undo = (late: Answer) => takeBack(late, counted);
      attempt.end.then(() => {
        forgetChange(attempt);
        takeBackLate(attempt.wish, getFind(attempt), undo);
      });
    }
  };
  takeBackOutdated().catch(noop);

  return { sent: withinAwakeTime(patience, request).then(noop, noop), answer, end, find };
};
