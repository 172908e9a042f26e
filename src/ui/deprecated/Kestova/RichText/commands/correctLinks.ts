import { Editor, Node, Transforms } from 'slate';
import { HistoryEditor } from 'slate-history';
import type { NotesLink } from '@/libs/notes/notesDocument';
import { getLinks } from '../utils/getLinks';

const isLink = (node: Node): node is NotesLink => 'type' in node && node.type === 'link';

/** Has links lead where they say; what says no address any more is text. For notes without metadata. */
export const correctLinks = (editor: Editor) => {
  // From the last, since a link that goes moves those behind it.
  const links = Editor.nodes(editor, { at: [], match: isLink, reverse: true });
  HistoryEditor.withMerging(editor, () => {
    for (const [link, at] of [...links]) {
      const text = Node.string(link);
      const [address] = getLinks(text);
      if (address?.value !== text) Transforms.unwrapNodes(editor, { at });
      else if (address.href !== link.href) {
        Transforms.setNodes(editor, { href: address.href }, { at });
      }
    }
  });
};
