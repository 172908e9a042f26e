import { promiseWithResolvers } from '@/libs/utils/promiseWithResolvers';

type AnalyticsInstance = { setUserProperties(properties: object): unknown };

declare global {
  /** The support-chat widget; only pages that load it have it. */
  var Intercom: ((command: string, ...args: unknown[]) => unknown) | undefined;
  var amplitude: { getInstance?(): AnalyticsInstance | null | undefined } | undefined;
}

const ready = promiseWithResolvers();

/** Sends what was held back until now, in order, and from then on everything at once. */
export const setReady = (): void => ready.resolve();

export const callWidget = (command: string, ...args: unknown[]): void => {
  globalThis.Intercom?.(command, ...args);
};

const callWhenReady = (command: string, ...args: unknown[]): void => {
  void ready.promise.then(() => callWidget(command, ...args));
};

export const trackEvent = (eventName: string, metaData?: object): void =>
  callWhenReady('trackEvent', eventName, metaData);

export const trackCompanyData = (key: string, value: unknown, cid: number | undefined): void =>
  callWhenReady('update', { companies: [{ company_id: cid, [key]: value }] });

/** Sets an attribute of the user, for product analytics too where the page has it. */
export const trackUserData = (key: string, value: unknown): void => {
  globalThis.amplitude?.getInstance?.()?.setUserProperties({ [key]: value });
  callWhenReady('update', { [key]: value });
};

export const logout = (): void => callWidget('shutdown');
