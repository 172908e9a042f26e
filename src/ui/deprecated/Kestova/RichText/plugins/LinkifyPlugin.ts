import { Editor, Element, Node, Range, Transforms } from 'slate';
import { hasLink } from '../utils/getLinks';
import { isWhitespace } from '../utils/getWordUnderCaret';
import { isAtLeafEnd } from '../utils/isAtLeafEnd';
import { isLinkActive } from '../utils/isLinkActive';
import { toNodesFrom } from '../utils/toNodesFrom';

/** Draws links within their line, and makes links of the addresses in typed and pasted text. */
export const LinkifyPlugin = (editor: Editor) => {
  const { insertNode, insertText, isInline, normalizeNode } = editor;

  editor.isInline = (element) => element.type === 'link' || isInline(element);

  editor.normalizeNode = (entry, options) => {
    const [node, path] = entry;
    if (Element.isElement(node) && node.type === 'link' && !Node.string(node)) {
      // What is typed next would lead to the address of a link that is gone.
      Transforms.removeNodes(editor, { at: path });
      return;
    }
    normalizeNode(entry, options);
  };

  editor.insertText = (text, options) => {
    // First, so that text typed over a whole link isn't part of it.
    if (!editor.selection || options?.at) {
      insertText(text, options);
      return;
    }
    if (Range.isExpanded(editor.selection)) Editor.deleteFragment(editor);

    const isApart = hasLink(text) || isWhitespace(text.charAt(0));
    if (isApart && isLinkActive(editor) && isAtLeafEnd(editor, editor.selection)) {
      Transforms.move(editor, { unit: 'offset' });
    }

    // Keystrokes inserted as text are one step of the undo history.
    if (!hasLink(text) || isLinkActive(editor)) {
      insertText(text, options);
      return;
    }
    for (const fragment of toNodesFrom(text)) {
      insertNode(fragment);
      if ('type' in fragment) Transforms.move(editor, { unit: 'offset' });
    }
  };

  return editor;
};
