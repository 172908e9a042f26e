export type UploadProgress = {
  /** From 0 to 100, with its fraction. */
  percents: number;
  total: number;
  loaded: number;
};

/** The options of one call of the request facade. */
export type RequestOptions = {
  /** "f3": the newer API, with the bearer token. Empty: no version segment. Absent: the default. */
  version?: string;
  /** Host to send to, or a path such as "/admin-api" that stands before the resource path. */
  hostname?: string;
  /** Sends the bearer token whatever the version is. */
  jwt?: boolean;
  json?: boolean;
  contentType?: string;
  /** Sends the body as given. */
  ignoreEncoding?: boolean;
  /** Resolves with the reply's headers and its data. */
  includeHeaders?: boolean;
  /** Takes a reply from the sign-in or the expiry page like any other. */
  noRedirect?: boolean;
  /** Answers repeated reads from memory for some seconds. */
  cache?: boolean;
  isBlob?: boolean;
  /** Aborts a bearer call; a call with the session cookie takes none. */
  signal?: AbortSignal;
  /** Milliseconds after which the call fails with `timeout` true. */
  timeout?: number;
  /** "prefetch": a lost connection asks for no notice. "static": static files. */
  type?: string;
  /** Cookie mode of a call without the bearer token. */
  credentials?: RequestCredentials;
  headers?: Record<string, string>;
  /** Overrides the method of `put` and `form`. */
  method?: string;
  onProgress?: (progress: UploadProgress) => void;
};

export type UploadOptions = Pick<RequestOptions, 'hostname' | 'headers'> & {
  /** Whole percentages, from 0 to 100. */
  onProgress?: (percentage: number) => void;
};

/** What goes to the HTTPS client; `send` completes it in place. */
export type RequestParams = {
  method?: string;
  headers?: Record<string, string>;
  body?: BodyInit | null;
  credentials?: RequestCredentials;
  signal?: AbortSignal;
};

export type Send = <Reply = unknown>(
  url: string,
  params?: RequestParams,
  opts?: RequestOptions,
  prepend?: boolean,
  attempt?: number,
) => Promise<Reply>;
