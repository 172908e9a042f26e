import { noop } from '@/libs/utils/noop';
import { MissingSettingError } from '../config/MissingSettingError';
import { consoleLoggerAdapter } from './consoleLoggerAdapter';
import type {
  LogContext,
  LogExtras,
  LoggerClientAdapter,
  LoggerIdentity,
} from './LoggerClientAdapter';

type LoggerOptions = {
  isDevMode?: boolean;
  onReady?: () => void;
};

/** In development mode entries go to the console, otherwise to the adapter. */
export class Logger {
  private adapter: LoggerClientAdapter | undefined;
  private isDevMode = false;
  private isInitializing = false;

  async initialize(
    adapter: LoggerClientAdapter,
    { isDevMode = false, onReady = noop }: LoggerOptions = {},
  ): Promise<Logger | undefined> {
    if (this.isInitializing || this.isReady) {
      this.log('The Logger service has already been initialized', { level: 'warn' });
      return undefined;
    }

    this.isInitializing = true;
    this.isDevMode = isDevMode;
    this.adapter = adapter;
    try {
      await adapter.initialize();
    } catch (error) {
      console.error('The logger client failed to start, entries go to the console', error);
      this.adapter = consoleLoggerAdapter;
    }
    this.isInitializing = false;
    onReady();
    return this;
  }

  get isReady() {
    return Boolean(this.adapter?.isReady) && !this.isInitializing;
  }

  get clientAdapter() {
    if (this.isInitializing) {
      throw new Error('The logger client is still initializing');
    }
    if (!this.adapter) {
      throw new Error(
        'The logger client has not started initializing, you need to call `initialize`',
      );
    }
    return this.adapter;
  }

  identify({
    id = 'unidentified',
    companyId = 'Company not selected',
    companyName = 'Company not selected',
  }: Partial<LoggerIdentity>) {
    this.clientAdapter.identify({ id, companyId, companyName });
  }

  debug(message: string, error?: unknown, extras?: LogExtras) {
    if (this.isDevMode || extras?.logInProduction) console.debug(message, extras);
    if (!this.isDevMode) this.clientAdapter.debug(message, error, extras);
  }

  /** Keeps silent about a service that the build doesn't know. */
  error(message: string, error?: unknown, extras?: LogExtras) {
    if (error instanceof MissingSettingError) return;
    if (this.isDevMode) console.error(message, error, extras);
    else this.clientAdapter.error(message, error ?? new Error(message), extras);
  }

  info(message: string, extras?: LogExtras) {
    if (this.isDevMode) console.info(message, extras);
    else this.clientAdapter.info(message, extras);
  }

  /** Reaches the service only with `capture`; without it, a build for users keeps silent. */
  log(message: string, extras?: LogExtras) {
    if (this.isDevMode) {
      console[extras?.level ?? 'log'](message, extras);
    } else if (extras?.capture) {
      const { capture, ...reported } = extras;
      this.clientAdapter.log(message, reported);
    }
  }

  warn(message: string, extras?: LogExtras) {
    if (this.isDevMode) console.warn(message, extras);
    else this.clientAdapter.warn(message, extras);
  }

  getErrorBoundaryHandler(boundaryName: string, additionalInfo: LogContext = {}) {
    return (error: unknown, info: object) =>
      this.error(`An error was captured at an error boundary: ${boundaryName}`, error, {
        context: { ...info, ...additionalInfo },
      });
  }
}

export const logger = new Logger();
