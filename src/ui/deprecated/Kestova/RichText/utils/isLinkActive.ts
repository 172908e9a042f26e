import { Editor, Element, type Location } from 'slate';

/** Whether a link encloses the selection, or another place, or lies within it. */
export const isLinkActive = (editor: Editor, at: Location | null = editor.selection) => {
  if (!at) return false;
  const [link] = Editor.nodes(editor, {
    at,
    match: (node) => Element.isElement(node) && node.type === 'link',
  });
  return link !== undefined;
};
