import type { DateText } from './dateText';

/** A day on which a person works although the week's hours say otherwise. */
export type OneOff = {
  /** A text while the day is unsaved. */
  oneoff_id: number | string;
  date: DateText;
  people_id: number;
  /** The unsaved day that this one takes the place of. */
  replacesTempId?: string | number;
};
