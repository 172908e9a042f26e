export type LogContext = Record<string, unknown>;

export type LogExtras = {
  /** Sent along with the entry. */
  context?: LogContext;
  /** Outside development mode, `log` drops every entry without it. */
  capture?: boolean;
  /** `debug` writes to the console outside development mode, too. */
  logInProduction?: boolean;
  /** The console method that `log` uses in development mode. */
  level?: 'log' | 'warn' | 'error' | 'info' | 'debug';
};

export type LoggerIdentity = {
  id: number | string;
  companyId: number | string;
  companyName: number | string;
};

/** Where entries go outside development mode. */
export type LoggerClientAdapter = {
  readonly isReady: boolean;
  initialize(): Promise<void>;
  identify(user: LoggerIdentity): void;
  debug(message: string, error?: unknown, extras?: LogExtras): void;
  error(message: string, error: unknown, extras?: LogExtras): void;
  info(message: string, extras?: LogExtras): void;
  log(message: string, extras?: LogExtras): void;
  warn(message: string, extras?: LogExtras): void;
};
