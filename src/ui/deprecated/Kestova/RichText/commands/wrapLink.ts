import { Editor, type Range, Transforms } from 'slate';
import { HistoryEditor } from 'slate-history';
import type { UrlMatch } from '../utils/getLinks';

const holdsText = (editor: Editor, { anchor, focus }: Range, text: string) =>
  Editor.hasPath(editor, anchor.path) && Editor.string(editor, { anchor, focus }) === text;

/** On the next tick, once the pressed key has done its work, makes a link of the range. */
export const wrapLink = (editor: Editor, { value, href }: UrlMatch, range: Range) => {
  setTimeout(() => {
    if (!holdsText(editor, range, value)) return;
    // One step of the undo history with the key that made the link.
    HistoryEditor.withMerging(editor, () => {
      Transforms.wrapNodes(
        editor,
        { type: 'link', href, children: [] },
        { at: range, split: true },
      );
    });
    Transforms.collapse(editor, { edge: 'end' });
  });
};
