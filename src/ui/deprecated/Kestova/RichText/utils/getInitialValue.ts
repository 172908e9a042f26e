import type { NotesDocument } from '@/libs/notes/notesDocument';
import { toUiFormat } from '@/libs/notes/toUiFormat';
import type { NotesMeta } from '@/libs/types/notesMeta';
import { truncateAt } from '@/libs/utils/strings';
import { toNodesFrom } from './toNodesFrom';

/** Stored notes as their owner has them, or a document. */
export type NotesValue = string | NotesDocument | null | undefined;

/** The editor's document for a value; only a text without metadata is cut to `maxLength`. */
export const getInitialValue = (
  value: NotesValue,
  valueMeta: NotesMeta | undefined,
  maxLength: number,
): NotesDocument => {
  if (typeof value === 'string' && value && valueMeta?.length) {
    return toUiFormat({ notes: value, notes_meta: valueMeta });
  }
  // The caret needs a paragraph to stand in.
  if (!value?.length || typeof value === 'string') {
    const text = typeof value === 'string' ? truncateAt(value, maxLength) : '';
    return [{ type: 'paragraph', children: toNodesFrom(text) }];
  }
  return value;
};
