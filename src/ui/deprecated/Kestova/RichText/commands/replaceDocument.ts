import { Editor, Node, type Point, Transforms } from 'slate';
import { HistoryEditor } from 'slate-history';
import { type NotesDocument, nodesToText } from '@/libs/notes/notesDocument';
import { getPointBefore } from '../utils/getPointBefore';
import { linkifyDocument } from './linkifyDocument';

/** Finds a place again in other notes: before the text that followed it, else as far from the start. */
const rememberPlace = (editor: Editor, point: Point) => {
  const end = Editor.end(editor, []);
  const following = nodesToText(Node.fragment(editor, { anchor: point, focus: end }));
  const offset = nodesToText(editor.children).length - following.length;
  return () => {
    const text = nodesToText(editor.children);
    const rest = text.endsWith(following) ? following.length : Math.max(text.length - offset, 0);
    return getPointBefore(editor, Editor.end(editor, []), rest);
  };
};

/** Shows other notes, with the caret of whoever is in them; undo never brings back the ones before. */
export const replaceDocument = (editor: Editor, document: NotesDocument) => {
  const { selection } = editor;
  const findAnchor = selection && rememberPlace(editor, selection.anchor);
  const findFocus = selection && rememberPlace(editor, selection.focus);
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
  if (findAnchor && findFocus) {
    Transforms.select(editor, { anchor: findAnchor(), focus: findFocus() });
  }
  editor.history = { undos: [], redos: [] };
};
