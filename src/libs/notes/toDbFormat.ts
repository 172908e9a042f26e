import { getNodeText, type NotesNode, nodesToText } from './notesDocument';
import type { NotesMetaEntry } from './notesMetaEntry';

interface StoredNotes {
  notes: string;
  /** Null when the text says it all. */
  notes_meta: NotesMetaEntry[] | null;
}

/** The editor's document as it is stored: plain text, with its links and mentions beside it. */
export function toDbFormat(nodes: readonly NotesNode[]): StoredNotes {
  const entries: NotesMetaEntry[] = [];
  let start = 0;

  function collect(node: NotesNode): void {
    if ('text' in node) {
      start += node.text.length;
      return;
    }
    const text = getNodeText(node);
    if (node.type === 'link' && text) {
      entries.push({ type: 'link', start, text, href: node.href });
    } else if (node.type === 'mention' && text) {
      entries.push({ type: 'mention', start, text, trigger: node.trigger, data: node.data });
    }
    node.children.forEach(collect);
  }

  for (const node of nodes) {
    collect(node);
    start += '\n'.length;
  }
  return { notes: nodesToText(nodes), notes_meta: entries.length ? entries : null };
}
