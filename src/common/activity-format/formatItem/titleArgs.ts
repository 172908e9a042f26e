/** What a feed says in an entry's title: who did what to which item. */
export type TitleArgs = {
  actionBy?: string | null | undefined;
  actionLabel: string;
  actionTarget?: string | undefined;
  /** The changed item's name path; empty for lists and bulk operations. */
  actionLink?: string;
  /** Whether the link must not be followed. */
  disabledLink?: boolean;
  postFix: string | null;
  withFor?: string;
  /** The start, and the end where it falls on another day. */
  dates?: string[];
  /** Where an import came from. */
  actionFrom?: string | undefined;
};
