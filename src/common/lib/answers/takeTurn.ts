import { getOrCreate } from '@/libs/utils/getOrCreate';
import { noop } from '@/libs/utils/noop';
import { delay } from '../promise';

type Turn = { kind: 'timer' | 'save'; end: Promise<void> };

/** As long as a timer's own request may take. */
const LONGEST_WAIT = 15_000;

const turnsByEntry = new Map<string, Set<Turn>>();

/**
 * Runs a change of a logged-time entry after those that are under way for it; only its timers may
 * change side by side. A save sends the entry whole, so with the hours of before it would undo what
 * a timer has just booked.
 */
export const takeTurn = <Result>(
  entryId: string | undefined,
  kind: Turn['kind'],
  change: () => Promise<Result>,
): Promise<Result> => {
  if (!entryId) return change();
  const turns = getOrCreate(turnsByEntry, entryId, () => new Set());
  const earlier = [...turns].filter((turn) => kind === 'save' || turn.kind === 'save');
  const result = earlier.length
    ? Promise.race([Promise.all(earlier.map(({ end }) => end)), delay(LONGEST_WAIT)]).then(change)
    : change();

  const turn: Turn = { kind, end: result.then(noop, noop) };
  turns.add(turn);
  turn.end.then(() => {
    turns.delete(turn);
    if (turns.size === 0) turnsByEntry.delete(entryId);
  });
  return result;
};
