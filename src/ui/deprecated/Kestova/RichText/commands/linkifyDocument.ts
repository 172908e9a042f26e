import { deepEqual } from 'fast-equals';
import { Editor, Text, Transforms } from 'slate';
import { nodesToText } from '@/libs/notes/notesDocument';
import { getLinks } from '../utils/getLinks';
import { isLink, isLinkActive } from '../utils/isLinkActive';
import { toNodesFrom } from '../utils/toNodesFrom';

/** Makes links of the addresses in the text; notes without metadata keep no others. The caret stays. */
export const linkifyDocument = (editor: Editor, isPlainText = false) => {
  if (isPlainText) {
    const links = Array.from(Editor.nodes(editor, { at: [], match: isLink }), ([link]) => link);
    const addresses = toNodesFrom(nodesToText(editor.children)).filter(isLink);
    if (!deepEqual(links, addresses))
      Transforms.unwrapNodes(editor, { at: [], match: isLink, mode: 'all' });
  }

  const leaves = Editor.nodes(editor, {
    at: [],
    match: (node, path) => Text.isText(node) && !isLinkActive(editor, path),
    // From the last, since a new link moves what is behind it.
    reverse: true,
  });
  for (const [, path] of [...leaves]) {
    for (const { href, start, end } of getLinks(Editor.string(editor, path)).reverse()) {
      const at = { anchor: { path, offset: start }, focus: { path, offset: end } };
      Transforms.wrapNodes(editor, { type: 'link', href, children: [] }, { at, split: true });
    }
  }
};
