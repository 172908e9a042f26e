import { Editor, Node, Path, Range, Text, Transforms } from 'slate';
import { getLinks, hasLink } from '../utils/getLinks';
import { isWhitespace } from '../utils/getWordUnderCaret';
import { isAtLeafEnd } from '../utils/isAtLeafEnd';
import { isLink, isLinkActive } from '../utils/isLinkActive';
import { toNodesFrom } from '../utils/toNodesFrom';

/** Where the link is that ended with a comma, when the text behind it goes on with its address. */
const findCutLink = (editor: Editor, text: string, path: Path) => {
  if (!text.startsWith(',') || !Path.hasPrevious(path)) return undefined;
  const linkPath = Path.previous(path);
  const address = Editor.string(editor, linkPath);
  const [whole] = isLinkActive(editor, linkPath) ? getLinks(address + text) : [];
  // A link may have words of its own, with an address only behind them.
  return whole?.start === 0 && whole.end > address.length ? linkPath : undefined;
};

/** Draws links within their line, and makes links of the addresses in typed and pasted text. */
export const LinkifyPlugin = (editor: Editor) => {
  const { insertNode, insertText, isInline, normalizeNode } = editor;

  editor.isInline = (element) => element.type === 'link' || isInline(element);

  editor.normalizeNode = (entry, options) => {
    const [node, path] = entry;
    if (isLink(node) && !Node.string(node)) {
      // What is typed next would lead to the address of a link that is gone.
      Transforms.removeNodes(editor, { at: path });
      return;
    }
    const cutLink = Text.isText(node) && findCutLink(editor, node.text, path);
    if (cutLink) {
      // The key that ends the address makes a link of it anew.
      Transforms.unwrapNodes(editor, { at: cutLink });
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
