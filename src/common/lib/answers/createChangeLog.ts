/*
 * While a request is under way, the store may learn something newer than what the answer will
 * say. What to use:
 * - for records that are loaded or saved, the change log of their slice, made here;
 * - for a slice that is loaded whole, `createSliceLoader`, which asks again;
 * - for an edit that shows before the service has taken it, `followEdit`;
 * - for logged time, which no answer that comes late or never may lose or double, `changeLedger`;
 * - for other answers that never came, `isAnswerLost` and `readPatiently`.
 */
import { deepEqual } from 'fast-equals';
import type { ReduxState } from '../../state/reduxState';
import { isUnsaved } from './followEdit';

type Log<Brought> = {
  /** Of all changes, also those whose records are no longer kept. */
  count: number;
  /** Oldest first. */
  rows: readonly Brought[];
};

type LoggedRecords<State, Brought, Row> = {
  /** Also of what tells only that a record is deleted. */
  getId: (row: Brought) => string;
  getStored: (state: State, id: string) => Row | undefined;
  /** Whether two copies tell the same; live updates write some values otherwise than answers. */
  isSame?: (row: Brought, answered: Row) => boolean;
};

// More than come in while one request is under way.
const KEPT = 1000;

/** Remembers beside a slice's state what the latest edits and live updates brought to it. */
export const createChangeLog = <
  Slice extends keyof ReduxState,
  Brought extends object,
  Row extends Brought,
>(
  slice: Slice,
  { getId, getStored, isSame = deepEqual }: LoggedRecords<ReduxState[Slice], Brought, Row>,
) => {
  type State = ReduxState[Slice];
  const logs = new WeakMap<State, Log<Brought>>();
  const getLog = (state: State): Log<Brought> => logs.get(state) ?? { count: 0, rows: [] };

  return {
    /** Called by the slice's reducer with the records that the action brought. */
    follow: (before: State, after: State, brought: readonly Brought[]): State => {
      const { count, rows } = getLog(before);
      const isNews = brought.length > 0;
      if (isNews || after !== before) {
        logs.set(after, {
          count: count + brought.length,
          rows: isNews ? [...rows, ...brought].slice(-KEPT) : rows,
        });
      }
      return after;
    },

    /** Called when a request goes out; tells what has changed once its answer is there. */
    watch: (getState: () => Pick<ReduxState, Slice>) => {
      const before: State | undefined = getState()[slice];
      const earlier = getLog(getState()[slice]).count;
      const getBrought = (): readonly Brought[] => {
        const { count, rows } = getLog(getState()[slice]);
        return rows.slice(Math.max(0, rows.length - (count - earlier)));
      };
      const getChangedIds = () => new Set(getBrought().map(getId));
      const findStored = (id: string) => {
        // A store may lack the slice.
        const state: State | undefined = getState()[slice];
        return state && getStored(state, id);
      };

      return {
        getBrought,
        findStored,

        /** Whether a live update was faster: the store has the answer, or what came after it. */
        isKnown: (answered: Row): boolean => getBrought().some((row) => isSame(row, answered)),

        /** Whether the store has learnt something else of the record: either may be the newer. */
        isUnclear: (answered: Row): boolean => {
          const id = getId(answered);
          const copies = getBrought().filter((row) => getId(row) === id);
          // A load may have told of it, too.
          const stored = findStored(id);
          if (stored && stored !== (before && getStored(before, id))) copies.push(stored);
          return copies.length > 0 && !copies.some((row) => isSame(row, answered));
        },

        /** The loaded records; those that have changed meanwhile as the store has them. */
        getLoaded: (loaded: readonly Row[]): Row[] => {
          const changedIds = getChangedIds();
          const isNews = (row: Row) => {
            const id = getId(row);
            return !changedIds.has(id) && !isUnsaved(findStored(id));
          };
          return [
            ...loaded.filter(isNews),
            ...[...changedIds].flatMap((id) => findStored(id) ?? []),
          ];
        },

        /**
         * The saved records, as the store has them where it knows better. Leaves out what is
         * deleted again already and what the user is changing again.
         */
        getSaved: (saved: readonly Row[]): Row[] => {
          const changedIds = getChangedIds();
          return saved.flatMap((row) => {
            const id = getId(row);
            if (!changedIds.has(id)) return row;
            const stored = findStored(id);
            return stored && !isUnsaved(stored) ? stored : [];
          });
        },
      };
    },
  };
};
