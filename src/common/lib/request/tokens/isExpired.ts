const RENEWAL_MARGIN_SECONDS = 60;

/** Whether a token of this expiry has less than a minute left. */
export const isExpired = (unixSeconds?: number | null): boolean =>
  ((unixSeconds ?? 0) - RENEWAL_MARGIN_SECONDS) * 1000 < Date.now();
