import type { MouseEvent } from 'react';
import type { To } from 'react-router';

export type TagRecord = {
  /** Shown; the name stands in where it is missing or empty. */
  label?: string;
  name?: string;
  /** Six hexadecimal digits. */
  color?: string;
  onClick?: (event: MouseEvent<HTMLElement>) => void;
  to?: To;
};

/** What a tag shows: a text alone, or a record. */
export type TagEntry = string | TagRecord;

/** In the order of the list; the first one may have to be cut to this width in pixels. */
export type VisibleTag = string | (TagRecord & { maxWidth?: number });
