type Log<Row> = {
  /** Of all changes, also those whose records are no longer kept. */
  count: number;
  /** Oldest first. */
  rows: readonly Row[];
};

// More than come in while one request is under way.
const KEPT = 1000;

/**
 * Remembers beside a slice's state what the latest answers and live updates brought to it. They
 * arrive in any order, and only this tells an answer that is late from one that brings news.
 */
export const createChangeLog = <State extends object, Row>() => {
  const logs = new WeakMap<State, Log<Row>>();
  const getLog = (state: State): Log<Row> => logs.get(state) ?? { count: 0, rows: [] };

  return {
    /** Called by the slice's reducer with the records that the action brought. */
    follow: (before: State, after: State, brought: readonly Row[]): State => {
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

    /** Gives what the slice was brought from now on. */
    watch: (getState: () => State): (() => readonly Row[]) => {
      const earlier = getLog(getState()).count;
      return () => {
        const { count, rows } = getLog(getState());
        return rows.slice(Math.max(0, rows.length - (count - earlier)));
      };
    },
  };
};
