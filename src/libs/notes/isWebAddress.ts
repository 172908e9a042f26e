/** Others write notes too: only http and https addresses may be opened from them. */
export const isWebAddress = (href: unknown): href is string =>
  typeof href === 'string' && /^https?:\/\//i.test(href);
