import type {
  LogContext,
  LogExtras,
  LoggerClientAdapter,
  LoggerIdentity,
} from './LoggerClientAdapter';

export type ErrorReportingOptions = {
  /** Address of the error-reporting project; empty when the build has none. */
  dsn: string;
  environment: string;
  /** The client's own diagnostic output. */
  debug: boolean;
};

type Report = {
  level: 'debug' | 'error' | 'info' | 'log' | 'warning';
  contexts: { additionalInfo: LogContext | undefined };
};

export type ErrorReportingOperations = {
  captureException(error: unknown, report: Report): unknown;
  captureMessage(message: string, report: Report): unknown;
  setUser(user: LoggerIdentity): void;
};

export type ErrorReportingAdapterOptions = {
  initOptions: ErrorReportingOptions;
  methodOverrides: ErrorReportingOperations;
};

export class ErrorReportingLoggerAdapter implements LoggerClientAdapter {
  isReady = false;

  constructor(
    private readonly clientInitializer: (options: ErrorReportingOptions) => void,
    private readonly options: ErrorReportingAdapterOptions,
  ) {}

  async initialize() {
    this.clientInitializer(this.options.initOptions);
    this.isReady = true;
  }

  identify(user: LoggerIdentity) {
    this.options.methodOverrides.setUser(user);
  }

  debug(message: string, error?: unknown, extras?: LogExtras) {
    if (error) this.reportException('debug', message, error, extras);
    else this.reportMessage('debug', message, extras);
  }

  error(message: string, error: unknown, extras?: LogExtras) {
    this.reportException('error', message, error, extras);
  }

  info(message: string, extras?: LogExtras) {
    this.reportMessage('info', message, extras);
  }

  log(message: string, extras?: LogExtras) {
    this.reportMessage('log', message, extras);
  }

  warn(message: string, extras?: LogExtras) {
    this.reportMessage('warning', message, extras);
  }

  private reportException(
    level: Report['level'],
    message: string,
    error: unknown,
    extras?: LogExtras,
  ) {
    this.options.methodOverrides.captureException(error, {
      level,
      contexts: { additionalInfo: { ...extras?.context, message } },
    });
  }

  private reportMessage(level: Report['level'], message: string, extras?: LogExtras) {
    this.options.methodOverrides.captureMessage(message, {
      level,
      contexts: { additionalInfo: extras?.context },
    });
  }
}
