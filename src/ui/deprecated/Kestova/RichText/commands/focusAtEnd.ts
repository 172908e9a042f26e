import { Editor, Transforms } from 'slate';
import { ReactEditor } from 'slate-react';

export const focusAtEnd = (editor: Editor) => {
  ReactEditor.focus(editor);
  Transforms.select(editor, Editor.end(editor, []));
};
