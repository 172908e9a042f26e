type HistoryTemplate = 'fromTo' | 'adding' | 'removing' | 'personUpdate' | 'usePrettyPhrase';

export type NextPrevData = {
  next: unknown;
  prev: unknown;
  nextPrettier: unknown;
  prevPrettier: unknown;
};

/** One line of an entry's history: one field that changed. */
export type HistoryChange = {
  fieldKey: string;
  nextPrevData: NextPrevData;
  /** The record's item type. */
  type: string;
  /** A verb in the past tense. */
  displayActivity: string;
  ignoreFromHistory: boolean;
  /** The history record's `activity_id`. */
  sharedId: string;
  actionedById: string | number;
  actionedByName?: string | null | undefined;
  actionedTimestamp: number;
  activityType: string;
  template?: HistoryTemplate | undefined;
  /** The field's label. */
  prettierKey?: string | undefined;
  /** Of a change of assignees; the id of a single one without a name. */
  prevPeopleName?: string | number | null;
  nextPeopleName?: string | number | null;
  prettyPhrase: string;
};
