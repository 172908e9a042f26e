/*
 * While a request is under way, the store may learn something newer than what the answer will
 * say. What to use:
 * - for every answer to a change, `awaitAnswer`;
 * - for records that are loaded, the change log of their slice, made here;
 * - for a slice that is loaded whole, `createSliceLoader`, which asks again;
 * - for an edit that shows before the service has taken it, `followEdit`;
 * - for logged time, which no answer that comes late or never may lose or double, `changeLedger`;
 * - for other answers that never came, `isAnswerLost` and `readPatiently`.
 */
import { deepEqual } from 'fast-equals';
import type { ReduxState } from '../../state/reduxState';
import { getLastChanges } from '../records/recordMap';
import { getNextTime, getSendingTime } from './awaitAnswer';
import { isUnsaved } from './followEdit';
import { getSliceRecords, keepNews } from './keepNews';

type News<Brought> = {
  id: string;
  /** None for what went because something else is gone. */
  row?: Brought;
  /** An answer is as old as its request. */
  time: number;
};

type Log<Brought> = {
  /** Of all changes, also those whose records are no longer kept. */
  count: number;
  /** As they came. */
  news: readonly News<Brought>[];
  /** The ids that the latest loads have told of, and when each was asked for. */
  loads: readonly { askedAt: number; ids: readonly string[] }[];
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
const KEPT_LOADS = 3;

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
  const getLog = (state: State): Log<Brought> =>
    logs.get(state) ?? { count: 0, news: [], loads: [] };

  const getRemovedIds = (before: State, after: State): string[] => {
    const changes = getLastChanges(getSliceRecords(before, slice), getSliceRecords(after, slice));
    return [...(changes ?? [])].flatMap(([id, record]) => (record ? [] : id));
  };

  return {
    /** Called by the slice's reducer with the records that the action brought. */
    follow: (before: State, changed: State, action: object, brought: readonly Brought[]): State => {
      const { count, news, loads } = getLog(before);
      const sentAt = getSendingTime(action);
      const later = sentAt === undefined ? [] : news.filter(({ time }) => time > sentAt);
      const after = keepNews(slice, before, changed, new Set(later.map(({ id }) => id)));
      if (after === before && brought.length === 0) return after;

      const now = getNextTime();
      const added: News<Brought>[] = [
        ...brought.map((row) => ({ id: getId(row), row, time: sentAt ?? now })),
        ...getRemovedIds(before, after).map((id) => ({ id, time: now })),
      ];
      logs.set(after, {
        count: count + added.length,
        news: added.length > 0 ? [...news, ...added].slice(-KEPT) : news,
        loads,
      });
      return after;
    },

    /** Called when a request goes out; tells what has changed once its answer is there. */
    watch: (getState: () => Pick<ReduxState, Slice>) => {
      const before: State | undefined = getState()[slice];
      const earlier = getLog(getState()[slice]).count;
      const askedAt = getNextTime();
      const getNews = () => {
        const { count, news } = getLog(getState()[slice]);
        return news.slice(Math.max(0, news.length - (count - earlier)));
      };
      const getBrought = (): readonly Brought[] => getNews().flatMap(({ row }) => row ?? []);
      const getChangedIds = () => new Set(getNews().map(({ id }) => id));
      /** Notes that a load has told of these; gives what one that was asked for later has told. */
      const passLoad = (ids: readonly string[]): string[] => {
        const state = getState()[slice];
        const { loads, ...log } = getLog(state);
        logs.set(state, { ...log, loads: [...loads, { askedAt, ids }].slice(-KEPT_LOADS) });
        return loads.flatMap((load) => (load.askedAt > askedAt ? load.ids : []));
      };
      const findStored = (id: string) => {
        // A store may lack the slice.
        const state: State | undefined = getState()[slice];
        return state && getStored(state, id);
      };
      /** All that the store has learnt of the record since. */
      const getCopies = (answered: Row): Brought[] => {
        const id = getId(answered);
        const copies = getBrought().filter((row) => getId(row) === id);
        // A load may have told of it, too.
        const stored = findStored(id);
        return stored && stored !== (before && getStored(before, id))
          ? [...copies, stored]
          : copies;
      };
      const isKnown = (answered: Row): boolean =>
        getCopies(answered).some((row) => isSame(row, answered));

      const withNews = (loaded: readonly Row[], changedIds: ReadonlySet<string>): Row[] => {
        const isNews = (row: Row) => {
          const id = getId(row);
          return !changedIds.has(id) && !isUnsaved(findStored(id));
        };
        return [...loaded.filter(isNews), ...[...changedIds].flatMap((id) => findStored(id) ?? [])];
      };

      return {
        getBrought,
        findStored,

        /** Whether something was faster: the store has the answer, or what came after it. */
        isKnown,

        /** Whether the store has learnt something else of the record: either may be the newer. */
        isUnclear: (answered: Row): boolean => getCopies(answered).length > 0 && !isKnown(answered),

        /** The loaded records; those that have changed meanwhile as the store has them. */
        getLoaded: (loaded: readonly Row[]): Row[] =>
          withNews(loaded, new Set([...getChangedIds(), ...passLoad(loaded.map(getId))])),

        /** The same for a record that was asked for by itself: a list tells less of it. */
        getWhole: (loaded: Row): Row[] => withNews([loaded], getChangedIds()),
      };
    },
  };
};
