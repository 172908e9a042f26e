import type { SortDirection } from './userPreferences';

export type ViewFilter = {
  type: string;
  operator: string;
  val: string | string[];
};

export type ViewSettings = {
  /** The page that the view belongs to. */
  page: string;
  scheduleSort?: {
    sortBy: string;
    sortDir: SortDirection;
    customSort: boolean;
  };
};

/** A saved view of the schedule. */
export type View = {
  id: number;
  name: string;
  /** False for a shared view. */
  personal: boolean;
  /** By the current user. */
  pinned: boolean;
  filters: ViewFilter[];
  settings: ViewSettings;
  /** ISO time. */
  modified: string;
  /** ISO time of the current user's last use, null for never. */
  lastUsed: string | null;
  created_by?: number;
  modified_by?: number;
};

export type RawViewFilter = {
  type: string;
  operator: 'in' | 'nin';
  values: string[];
};

/** A view as the service sends it. */
export type RawView = Omit<View, 'personal' | 'pinned' | 'filters' | 'lastUsed'> & {
  personal: unknown;
  pinned: unknown;
  filters: RawViewFilter[];
};
