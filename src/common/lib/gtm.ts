declare global {
  /** The tag manager's queue; only pages that load the tag manager have it. */
  var dataLayer: { push(entry: unknown): unknown } | undefined;
}

/** Adds the value as it is, to a queue made for it where the page has none. */
export const pushValueToGTM = (value: unknown): void => {
  globalThis.dataLayer ??= [];
  globalThis.dataLayer.push(value);
};

/** Tells the page's tag manager, where there is one, what the user did. */
export const trackEvent = (eventName: string, eventData: object = {}): void => {
  globalThis.dataLayer?.push({
    event: 'trackEvent',
    eventName,
    eventData,
    // The tag manager merges entries, so this event's values would carry over into the next one.
    eventCallback: () => globalThis.dataLayer?.push({ eventName: undefined, eventData: undefined }),
  });
};
