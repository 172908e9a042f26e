import { Editor, Element, Node, Text, Transforms } from 'slate';
import { hasLink } from '../utils/getLinks';
import { toNodesFrom } from '../utils/toNodesFrom';

/** Makes links of the addresses that are still plain text. */
export const linkifyDocument = (editor: Editor) => {
  const leaves = [...Editor.nodes(editor, { at: [], match: Text.isText })].filter(
    ([leaf, path]) => {
      const parent = Node.parent(editor, path);
      return hasLink(leaf.text) && !(Element.isElement(parent) && editor.isInline(parent));
    },
  );
  // From the last, since the new nodes move those behind them.
  for (const [leaf, path] of leaves.reverse()) {
    Editor.withoutNormalizing(editor, () => {
      Transforms.removeNodes(editor, { at: path });
      Transforms.insertNodes(editor, toNodesFrom(leaf.text), { at: path });
    });
  }
};
