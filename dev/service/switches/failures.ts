/** What goes wrong with the next calls that fit. */
export type Failure = {
  /** Text that the call's path, query included, holds; empty fits every call. */
  path: string;
  method?: string;
  /** How many calls; 1 when not given. */
  times?: number;
  /** Answers with this status and the body, without carrying the call out. */
  status?: number;
  body?: unknown;
  /** Answers with this page, without carrying the call out; the status is 200 when not given. */
  html?: string;
  /** Drops the connection before or after the call has been carried out. */
  lost?: 'before' | 'after';
  /** Keeps the connection, but never begins the answer, or stops in its midst. */
  silent?: 'before' | 'midway';
  /**
   * Drops the connection, and carries the call out only after so many milliseconds, or when what is
   * given here is called.
   */
  late?: number | ((carryOut: () => Promise<unknown>) => void);
};

/** Holds answers back, if asked until something has happened; they have been carried out by then. */
type Delay = { path?: string; milliseconds?: number; until?: Promise<unknown> };

/** The failures and delays that were asked for and are still to come. */
export const createFailures = () => {
  let failures: (Failure & { left: number })[] = [];
  let delays: Delay[] = [];

  return {
    fail: (failure: Failure) => {
      failures.push({ ...failure, left: failure.times ?? 1 });
    },
    delay: (delay: Delay) => {
      delays = delays.filter(({ path }) => path !== delay.path);
      if (delay.until || delay.milliseconds) delays.push(delay);
    },
    clear: () => {
      failures = [];
      delays = [];
    },
    /** The failure of this call, which counts it. */
    takeFailure: (method: string, url: string): Failure | undefined => {
      const failure = failures.find(
        (each) => url.includes(each.path) && (each.method ?? method) === method,
      );
      if (!failure) return undefined;
      failure.left -= 1;
      if (failure.left <= 0) failures = failures.filter((each) => each !== failure);
      return failure;
    },
    delaysOf: (url: string) => delays.filter(({ path }) => url.includes(path ?? '')),
  };
};

export type Failures = ReturnType<typeof createFailures>;
