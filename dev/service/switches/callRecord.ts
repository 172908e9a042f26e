import type { IncomingHttpHeaders } from 'node:http';

export type RecordedCall = {
  method: string;
  /** Path and query. */
  url: string;
  headers: IncomingHttpHeaders;
  body: unknown;
  /** Absent until answered, and when the connection was dropped. */
  status?: number;
};

const KEPT = 2_000;

/** The latest calls, oldest first. */
export const createCallRecord = () => {
  let calls: RecordedCall[] = [];
  return {
    add: (call: RecordedCall) => {
      calls.push(call);
      if (calls.length > KEPT) calls = calls.slice(-KEPT / 2);
      return call;
    },
    /** The calls whose path and query hold the text. */
    find: (path = '') => calls.filter(({ url }) => url.includes(path)),
    clear: () => {
      calls = [];
    },
  };
};

export type CallRecord = ReturnType<typeof createCallRecord>;
