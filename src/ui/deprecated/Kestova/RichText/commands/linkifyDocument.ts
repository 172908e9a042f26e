import { deepEqual } from 'fast-equals';
import { Editor, type Node, Text, Transforms } from 'slate';
import { type NotesLink, nodesToText } from '@/libs/notes/notesDocument';
import { getLinks } from '../utils/getLinks';
import { isLinkActive } from '../utils/isLinkActive';
import { toNodesFrom } from '../utils/toNodesFrom';

const isLink = (node: Node): node is NotesLink => 'type' in node && node.type === 'link';

/** Makes links of the addresses in the text; notes without metadata keep no others. The caret stays. */
export const linkifyDocument = (editor: Editor, isPlainText = false) => {
  const links = Array.from(Editor.nodes(editor, { at: [], match: isLink }), ([link]) => link);
  const addresses = toNodesFrom(nodesToText(editor.children)).filter(isLink);
  if (isPlainText && !deepEqual(links, addresses)) {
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
