import { Editor, type Range, Transforms } from 'slate';
import { HistoryEditor } from 'slate-history';
import type { UrlMatch } from '../utils/getLinks';
import { isLinkActive } from '../utils/isLinkActive';

/** On the next tick, once the pressed key has done its work, makes a link of the range. */
export const wrapLink = (editor: Editor, { value, href }: UrlMatch, range: Range) => {
  // Somebody who types fast is some keys ahead by then.
  const address = Editor.rangeRef(editor, range, { affinity: 'inward' });
  setTimeout(() => {
    const at = address.unref();
    if (!at || Editor.string(editor, at) !== value || isLinkActive(editor, at)) return;
    // One step of the undo history with the key that made the link.
    HistoryEditor.withMerging(editor, () => {
      Transforms.wrapNodes(editor, { type: 'link', href, children: [] }, { at, split: true });
    });
    Transforms.collapse(editor, { edge: 'end' });
  });
};
