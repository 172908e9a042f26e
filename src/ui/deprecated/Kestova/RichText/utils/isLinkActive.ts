import { Editor, Element } from 'slate';

/** Whether a link encloses the selection or lies within it. */
export const isLinkActive = (editor: Editor) => {
  if (!editor.selection) return false;
  const [link] = Editor.nodes(editor, {
    match: (node) => Element.isElement(node) && node.type === 'link',
  });
  return link !== undefined;
};
