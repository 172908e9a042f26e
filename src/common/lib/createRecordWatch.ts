import { isUnsaved } from './unsavedEdits';

type WatchedRecords<Slice, Row> = {
  /** The slice's log of the ids that edits and live updates brought. */
  changes: { watch: (getSlice: () => Slice) => () => readonly string[] };
  getId: (row: Row) => string;
  getStored: (slice: Slice, id: string) => Row | undefined;
};

/** For requests whose answer may come after a live update that tells something newer. */
export const createRecordWatch =
  <Slice, Row extends object>({ changes, getId, getStored }: WatchedRecords<Slice, Row>) =>
  /** Called when the request goes out. */
  (getSlice: () => Slice) => {
    const getChangedIds = changes.watch(getSlice);
    const findStored = (id: string) => getStored(getSlice(), id);

    return {
      /** The loaded records; those that have changed meanwhile as the store has them. */
      getLoaded: (loaded: readonly Row[]): Row[] => {
        const changed = new Set(getChangedIds());
        const isNews = (row: Row) => {
          const id = getId(row);
          return !changed.has(id) && !isUnsaved(findStored(id));
        };
        return [...loaded.filter(isNews), ...[...changed].flatMap((id) => findStored(id) ?? [])];
      },

      /**
       * The saved records, as the store has them where it knows better. Leaves out what is deleted
       * again already and what the user is changing again.
       */
      getSaved: (saved: readonly Row[]): Row[] => {
        const changed = new Set(getChangedIds());
        return saved.flatMap((row) => {
          const id = getId(row);
          if (!changed.has(id)) return row;
          const stored = findStored(id);
          return stored && !isUnsaved(stored) ? stored : [];
        });
      },
    };
  };
