import { Editor, Range, Transforms } from 'slate';
import { nodesToText } from '@/libs/notes/notesDocument';
import { leaveMention } from '../commands/leaveMention';
import { getCharacterStart } from '../utils/characters';

/** What is copied, pasted or dropped is the notes text; markup has no way in. */
export const PlainTextPlugin = (editor: Editor, { maxLength }: { maxLength: number }) => {
  const getSelectedText = () => nodesToText(editor.getFragment());

  editor.setFragmentData = (data) => {
    if (editor.selection && Range.isExpanded(editor.selection)) {
      data.setData('text/plain', getSelectedText());
    }
  };

  editor.insertData = (data) => {
    const text = data.getData('text/plain').replace(/\r\n?/g, '\n');
    if (!text) return;
    if (!editor.selection) Transforms.select(editor, Editor.end(editor, []));
    leaveMention(editor);

    // Cut first: the beginning stays, and a text of many pages costs no more than it may fill.
    const { length } = nodesToText(editor.children);
    const room = Math.max(maxLength - length, 0) + getSelectedText().length;
    const [first = '', ...lines] = text.slice(0, getCharacterStart(text, room)).split('\n');
    editor.insertText(first);
    for (const line of lines) {
      Transforms.splitNodes(editor, { always: true });
      editor.insertText(line);
    }
  };
  return editor;
};
