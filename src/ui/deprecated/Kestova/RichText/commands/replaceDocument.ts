import { Editor, Transforms } from 'slate';
import { HistoryEditor } from 'slate-history';
import type { NotesDocument } from '@/libs/notes/notesDocument';
import { linkifyDocument } from './linkifyDocument';

/** Shows other notes; undo never brings back the ones before. */
export const replaceDocument = (editor: Editor, document: NotesDocument) => {
  HistoryEditor.withoutSaving(editor, () => {
    Editor.withoutNormalizing(editor, () => {
      Transforms.deselect(editor);
      for (let index = editor.children.length - 1; index >= 0; index--) {
        Transforms.removeNodes(editor, { at: [index] });
      }
      Transforms.insertNodes(editor, document, { at: [0] });
    });
    linkifyDocument(editor);
  });
  editor.history = { undos: [], redos: [] };
};
