import { isRecord } from '../utils/records';

interface Place {
  /** Where the entry's text stands in the notes text, in UTF-16 code units. */
  start: number;
  text: string;
}

export interface LinkEntry extends Place {
  type: 'link';
  href: string;
}

export interface MentionEntry extends Place {
  type: 'mention';
  trigger: string;
  data: Record<string, unknown>;
}

/** What a stored notes text can't say itself, as it is stored beside the text. */
export type NotesMetaEntry = LinkEntry | MentionEntry;

export function isNotesMetaEntry(value: unknown): value is NotesMetaEntry {
  if (!isRecord(value) || !Number.isInteger(value.start)) return false;
  if (typeof value.text !== 'string' || !value.text) return false;
  if (value.type === 'link') return typeof value.href === 'string';
  return value.type === 'mention' && typeof value.trigger === 'string' && isRecord(value.data);
}
