/** The live-update socket keeps this record up to date. */
export const liveUpdateSession: {
  /**
   * The id under which the live-update channel knows this page, a new one for each connection.
   * Every request names it, so that the page can tell its own changes from others'.
   */
  uuid: string | undefined;
  /** Whether that connection brings every change: from when it opens until it breaks. */
  isOpen: boolean;
} = { uuid: undefined, isOpen: false };
