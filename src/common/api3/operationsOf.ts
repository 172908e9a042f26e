import { request } from '../lib/request/request';
import type { RequestOptions } from '../lib/request/types';
import { readList, readRecord } from './helpers/readAnswer';

export const settingsUriOpts = { hostname: '/admin-api', version: '' } as const;
export const shareUriOpts = { hostname: '/share-api', version: '' } as const;

const PLACES = {
  /** The newer API; bearer token, JSON bodies. */
  v3: { version: 'f3' },
  /** The root of the web-app host; session cookie, form-encoded bodies. */
  top: { hostname: '', version: '' },
  /** The services at the root of the web-app host; bearer token, JSON bodies. */
  service: { hostname: '', version: '', jwt: true, contentType: 'application/json' },
  /** Relative to the page, so only for a page that comes from the web-app host; session cookie. */
  settings: settingsUriOpts,
  /** As `settings`. */
  share: shareUriOpts,
} as const satisfies Record<string, RequestOptions>;

/** What an answer has to be, for operations that take nothing else, such as a page in its place. */
const READERS = { list: readList, record: readRecord } as const;

type Row<Args extends unknown[]> = {
  at: keyof typeof PLACES;
  path: string | ((...args: Args) => string);
  options?: (...args: Args) => RequestOptions | undefined;
  answer?: keyof typeof READERS;
} & (
  | {
      verb: 'get' | 'del' | 'post' | 'put';
      /** The query of a `get` or `del`, the body of the others. */
      payload?: (...args: Args) => object | null | undefined;
    }
  | { verb: 'form'; payload: (...args: Args) => FormData }
);

type Operation = (...args: never[]) => Promise<unknown>;

type Table<Contract extends Record<keyof Contract, Operation>> = {
  [Name in keyof Contract]: Row<Parameters<Contract[Name]>>;
};

const operationOf =
  <Args extends unknown[]>(row: Row<Args>) =>
  (...args: Args): Promise<unknown> => {
    const path = typeof row.path === 'string' ? row.path : row.path(...args);
    const options: RequestOptions = { ...PLACES[row.at], ...row.options?.(...args) };
    const answer =
      row.verb === 'form'
        ? request.form<object>(path, row.payload(...args), options)
        : request[row.verb]<object>(path, row.payload?.(...args), options);
    const read = row.answer && READERS[row.answer];
    return read ? answer.then((given) => read(given, path)) : answer;
  };

/** The operations that a contract promises, from a table that says how each is sent. */
export const operationsOf = <Contract extends Record<keyof Contract, Operation>>(
  table: Table<Contract>,
): Contract => {
  const operations: {
    [Name in keyof Contract]?: (...args: Parameters<Contract[Name]>) => Promise<unknown>;
  } = {};
  for (const name in table) operations[name] = operationOf(table[name]);
  return operations as Contract;
};
