import type { BaseEditor } from 'slate';
import type { HistoryEditor } from 'slate-history';
import type { ReactEditor } from 'slate-react';
import type {
  NotesLink,
  NotesMention,
  NotesParagraph,
  NotesText,
} from '@/libs/notes/notesDocument';

declare module 'slate' {
  interface CustomTypes {
    Editor: BaseEditor & ReactEditor & HistoryEditor;
    Element: NotesParagraph | NotesLink | NotesMention;
    Text: NotesText;
  }
}
