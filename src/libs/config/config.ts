/*
 * Keeps the one adapter that a process supplies at its start and answers all reads from it.
 * `initialize` has to run first; until then every getter throws, since each leads back to
 * `clientAdapter`. The flags at the end are worked out from those values on each read, so nothing
 * is stored besides the adapter.
 */
import { logger } from '@/libs/logger/logger';
import {
  TAVRO_PRODUCTION_AND_STAGING_DEPLOYMENT_ENVIRONMENTS,
  TavroBuildMode,
  ViravAze,
} from '@/libs/types/environment';
import type { ConfigClientAdapter } from './ConfigClientAdapter';

export class ViravAzeConfig {
  /**
   * Undefined until the start; once set, it is not replaced.
   */
  private adapter: ConfigClientAdapter | undefined;

  /** The values can be read as soon as the call returns. */
  async initialize(adapter: ConfigClientAdapter): Promise<void> {
    // A second call leaves the first adapter in force and only warns, so values that were already
    // read stay valid.
    if (this.adapter) {
      logger.warn('The Config instance has already been initialized');
      return;
    }
    // No await comes before this line, so the assignment happens during the call itself and
    // callers need not wait for the promise.
    this.adapter = adapter;
  }

  /**
   * The single gate to the values: reading too early fails at once with a clear message, where a
   * plain field would hand out undefined.
   */
  get clientAdapter() {
    if (!this.adapter) {
      throw new Error(
        'The Config instance is not initialized, you need to call `initialize` with the platform appropriate ConfigClientAdapter first',
      );
    }
    return this.adapter;
  }

  get api() {
    return this.clientAdapter.api;
  }

  get app() {
    return this.clientAdapter.app;
  }

  get buildMode() {
    return this.clientAdapter.buildMode;
  }

  get environment() {
    return this.clientAdapter.environment;
  }

  get events() {
    return this.clientAdapter.events;
  }

  get fixedHourHeight() {
    return this.clientAdapter.fixedHourHeight;
  }

  get isFeature() {
    return this.clientAdapter.isFeature;
  }

  get locale() {
    return this.clientAdapter.locale;
  }

  get platform() {
    return this.clientAdapter.platform;
  }

  get reports() {
    return this.clientAdapter.reports;
  }

  get requestClientId() {
    return this.clientAdapter.requestClientId;
  }

  get shouldUseRefreshToken() {
    return this.clientAdapter.shouldUseRefreshToken;
  }

  get isMobileApp() {
    return this.app === ViravAze.Mobile;
  }

  get isNativeTimerApp() {
    return this.app === ViravAze.DesktopTimer;
  }

  get isStagingOrProduction() {
    return TAVRO_PRODUCTION_AND_STAGING_DEPLOYMENT_ENVIRONMENTS.includes(this.environment);
  }

  get isDevBuildMode() {
    return this.buildMode === TavroBuildMode.Development;
  }

  get isProductionBuildMode() {
    return this.buildMode === TavroBuildMode.Production;
  }

  /** The values as plain data, without operations and events. */
  serialize() {
    // `events` is taken out only to drop it. `reports` is rebuilt from its domain because its two
    // path functions cannot be written as JSON. A new function in the adapter would need the same
    // treatment.
    const { events, reports, ...values } = this.clientAdapter;
    return { ...values, reports: { domain: reports.domain } };
  }
}

/**
 * Shared by every module that imports it, and empty until the process calls `initialize`.
 */
export const config = new ViravAzeConfig();
