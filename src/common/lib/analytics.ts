import { trackEvent as trackTagManagerEvent } from './gtm';
import { trackCompanyData, trackEvent as trackSupportChatEvent } from './intercom/supportChat';

type EventData = { page?: string; [property: string]: unknown };

/** Tells the tag manager and the support chat what the user did, and on which page. */
export const trackEvent = (
  eventName: string,
  eventData?: EventData,
  options?: { pathname?: string },
): void => {
  if (eventData && typeof options?.pathname === 'string') {
    eventData.page ||= options.pathname.slice(1) || 'timeline';
  }
  trackTagManagerEvent(eventName, eventData);
  trackSupportChatEvent(eventName, eventData);
};

/** Also keeps the type as the company's attribute of the event's name. */
export const trackIntegrationEvent = (
  type: string,
  eventName: string,
  eventData: EventData,
  cid: number | undefined,
): void => {
  trackEvent(eventName, { type, ...eventData });
  trackCompanyData(eventName, type, cid);
};

/** The new value of each field, and "<field>Changed" where it is another one than before. */
export const getTrackingFields = <Fields extends object>(
  prev: Partial<Fields>,
  next: Partial<Fields>,
  fieldsList: readonly (keyof Fields & string)[],
): Record<string, unknown> => {
  const summary: Record<string, unknown> = {};
  for (const field of fieldsList) {
    summary[field] = next[field];
    if (prev[field] !== next[field]) summary[`${field}Changed`] = true;
  }
  return summary;
};
