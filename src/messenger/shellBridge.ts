import type { MESSAGES, MessageKey, PageBridge, PageToShell, ShellToPage } from './messages';

declare global {
  var api: PageBridge;
}

type KeyOf<C> = { [K in MessageKey]: (typeof MESSAGES)[K] extends C ? K : never }[MessageKey];

/** Keys of what a page sends. */
export type SentKey = KeyOf<keyof PageToShell>;
/** Keys of what a page hears. */
export type HeardKey = KeyOf<keyof ShellToPage>;

export type SentPayload<K extends SentKey> = PageToShell[(typeof MESSAGES)[K]];
export type HeardPayload<K extends HeardKey> = ShellToPage[(typeof MESSAGES)[K]];
