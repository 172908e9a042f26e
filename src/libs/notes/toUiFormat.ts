import type { NotesMeta } from '../types/notesMeta';
import type { NotesDocument, NotesLink, NotesMention, NotesParagraph } from './notesDocument';
import { isNotesMetaEntry, type NotesMetaEntry } from './notesMetaEntry';

function toInlineElement(entry: NotesMetaEntry): NotesLink | NotesMention {
  const children = [{ text: entry.text }];
  return entry.type === 'link'
    ? { type: 'link', href: entry.href, children }
    : { type: 'mention', trigger: entry.trigger, data: entry.data, children };
}

/**
 * The editor's document for stored notes. `toDbFormat` of it gives the same text back; an entry
 * whose text no longer stands at its place is left out and shows as plain text.
 */
export function toUiFormat({
  notes,
  notes_meta,
}: {
  notes?: string | null;
  notes_meta?: NotesMeta;
}): NotesDocument {
  const text = notes ?? '';
  let paragraph: NotesParagraph = { type: 'paragraph', children: [] };
  const paragraphs = [paragraph];
  let position = 0;

  // Every inline element needs a text, if an empty one, on both of its sides.
  function appendTextUpTo(end: number): void {
    const [first = '', ...lines] = text.slice(position, end).split('\n');
    paragraph.children.push({ text: first });
    for (const line of lines) {
      paragraph = { type: 'paragraph', children: [{ text: line }] };
      paragraphs.push(paragraph);
    }
    position = end;
  }

  const entries = (notes_meta ?? []).filter(isNotesMetaEntry).sort((a, b) => a.start - b.start);
  for (const entry of entries) {
    if (entry.start < position || !text.startsWith(entry.text, entry.start)) continue;
    appendTextUpTo(entry.start);
    paragraph.children.push(toInlineElement(entry));
    position += entry.text.length;
  }
  appendTextUpTo(text.length);
  return paragraphs;
}
