import { Editor, type Location, type Node } from 'slate';
import type { NotesLink } from '@/libs/notes/notesDocument';

export const isLink = (node: Node): node is NotesLink => 'type' in node && node.type === 'link';

/** Whether a link encloses the selection, or another place, or lies within it. */
export const isLinkActive = (editor: Editor, at: Location | null = editor.selection) => {
  if (!at) return false;
  const [link] = Editor.nodes(editor, { at, match: isLink });
  return link !== undefined;
};
