import { deepEqual } from 'fast-equals';
import type { ReduxState } from '../../state/reduxState';
import { getLastChanges } from '../records/recordMap';
import { getNextTime, getSendingTime } from './awaitAnswer';
import { wasUnsaved } from './followEdit';
import { describeNews, getSliceRecords, keepNews, type News } from './keepNews';

type LoggedNews<Brought> = News & {
  /** None for what went because something else is gone. */
  row?: Brought;
  /** For other changes an answer is as old as its request, for loads it is news as it comes. */
  sentAt: number;
  cameAt: number;
};

type Load<Row> = {
  askedAt: number;
  /** In milliseconds, as no other time here. */
  answeredAt: number;
  /** What it has listed. */
  ids: ReadonlySet<string>;
  /** Whether it would have listed such a record, so that one which it lacks is gone. */
  covers: (row: Row) => boolean;
};

type LoggedRecords<State, Brought, Row extends Brought> = {
  /** Also of what tells only that a record is deleted. */
  getId: (row: Brought) => string;
  getStored: (state: State, id: string) => Row | undefined;
  /** Whether two copies tell the same; live updates write some values otherwise than answers. */
  isSame?: (row: Brought, answered: Row) => boolean;
  /** Whether it tells all of a record, which the store may not hold yet. */
  isWhole?: (row: Brought) => row is Row;
};

// More than come in while one request is under way.
const KEPT = 1000;
/** Milliseconds: no request takes longer, with all its attempts. */
const LONGEST_REQUEST = 5 * 60_000;

// Made here, where its scope holds no state: the loads keep it.
const coversNothing = () => false;

/** Remembers beside a slice's state what the latest edits and live updates brought to it. */
export const createChangeLog = <
  Slice extends keyof ReduxState,
  Brought extends object,
  Row extends Brought,
>(
  slice: Slice,
  { getId, getStored, isSame = deepEqual, isWhole }: LoggedRecords<ReduxState[Slice], Brought, Row>,
) => {
  type State = ReduxState[Slice];
  const logs = new WeakMap<State, readonly LoggedNews<Brought>[]>();
  const getLog = (state: State) => logs.get(state) ?? [];
  /** Those that may have overtaken a request which is still under way. */
  let loads: readonly Load<Row>[] = [];

  const getRemovedIds = (before: State, after: State): string[] => {
    const changes = getLastChanges(getSliceRecords(before, slice), getSliceRecords(after, slice));
    return [...(changes ?? [])].flatMap(([id, record]) => (record ? [] : id));
  };

  return {
    /** Called by the slice's reducer with the records that the action brought. */
    follow: (before: State, changed: State, action: object, brought: readonly Brought[]): State => {
      const news = getLog(before);
      const cameAt = getNextTime();
      const sentAt = getSendingTime(action) ?? cameAt;
      const later = news.filter((each) => each.sentAt > sentAt);
      const after = keepNews(slice, before, changed, later);
      if (after === before && brought.length === 0) return after;

      const describe = (id: string) =>
        describeNews(id, getSliceRecords(before, slice)[id], getSliceRecords(after, slice)[id]);
      const added: LoggedNews<Brought>[] = [
        ...brought.slice(-KEPT).map((row) => ({ ...describe(getId(row)), row, sentAt, cameAt })),
        ...getRemovedIds(before, after).map((id) => ({ ...describe(id), sentAt: cameAt, cameAt })),
      ];
      logs.set(after, added.length > 0 ? [...news, ...added].slice(-KEPT) : news);
      return after;
    },

    /** Called when a request goes out; tells what has changed once its answer is there. */
    watch: (getState: () => Pick<ReduxState, Slice>) => {
      const before: State | undefined = getState()[slice];
      const askedAt = getNextTime();
      const getNews = () => getLog(getState()[slice]).filter(({ cameAt }) => cameAt > askedAt);
      const getBrought = (): readonly Brought[] => getNews().flatMap(({ row }) => row ?? []);
      const findStored = (id: string) => {
        // A store may lack the slice.
        const state: State | undefined = getState()[slice];
        return state && getStored(state, id);
      };
      /** Whether the store holds the copy that it held when the request went out. */
      const isUntouched = (id: string): boolean => {
        const stored = findStored(id);
        return stored !== undefined && stored === (before && getStored(before, id));
      };
      /** All that the store has learnt of the record since. */
      const getCopies = (answered: Row): Brought[] => {
        const id = getId(answered);
        const copies = getBrought().filter((row) => getId(row) === id);
        // A load may have told of it, too.
        const stored = findStored(id);
        return stored && !isUntouched(id) ? [...copies, stored] : copies;
      };
      const isOvertaken = (answered: Row): boolean =>
        getCopies(answered).some((row) => isSame(row, answered));

      return {
        getBrought,
        findStored,

        /** Whether something was faster: the store has the answer, or what came after it. */
        isOvertaken,

        /** Whether the store has learnt something else of the record: either may be the newer. */
        isUnclear: (answered: Row): boolean =>
          getCopies(answered).length > 0 && !isOvertaken(answered),

        /**
         * What the store is to hold of the loaded records, and has to get before anything else. Of
         * what it has learnt since, also from loads that were asked for later, it keeps its copies.
         */
        getLoaded: (loaded: readonly Row[], covers: Load<Row>['covers'] = coversNothing): Row[] => {
          const answeredAt = Date.now();
          const recent = loads.filter((each) => answeredAt - each.answeredAt < LONGEST_REQUEST);
          loads = [...recent, { askedAt, answeredAt, ids: new Set(loaded.map(getId)), covers }];

          const news = new Map(getNews().map(({ id, row }) => [id, row]));
          const later = recent.filter((each) => each.askedAt > askedAt);
          const isTold = (id: string, row?: Row) =>
            later.some((each) => each.ids.has(id) || (row && each.covers(row)));
          // A load that only fills gaps leaves what the store has.
          const isOutdated = (id: string, row?: Row): boolean =>
            news.has(id) ||
            wasUnsaved(findStored(id), askedAt) ||
            (isTold(id, row) && !isUntouched(id));
          const getNewest = (id: string): Row | [] => {
            const row = news.get(id);
            return findStored(id) ?? (row && isWhole?.(row) ? row : []);
          };
          const told = [...news.keys(), ...later.flatMap(({ ids }) => [...ids])];
          const outdated = new Set(told.filter((id) => isOutdated(id)));
          const newest = loaded.filter((row) => {
            const id = getId(row);
            if (isOutdated(id, row)) outdated.add(id);
            return !outdated.has(id);
          });
          return [...newest, ...[...outdated].flatMap(getNewest)];
        },
      };
    },
  };
};
