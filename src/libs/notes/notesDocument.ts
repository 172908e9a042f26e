/** A notes text as the notes editor holds it: a list of paragraphs. */
export type NotesDocument = NotesNode[];

export type NotesNode = NotesText | NotesParagraph | NotesLink | NotesMention;

export interface NotesText {
  text: string;
}

export interface NotesParagraph {
  type: 'paragraph';
  children: NotesNode[];
}

export interface NotesLink {
  type: 'link';
  href: string;
  children: NotesText[];
}

export interface NotesMention {
  type: 'mention';
  /** The character that the mention's text begins with. */
  trigger: string;
  /** The mentioned item: a name and the ids that it has. */
  data: Record<string, unknown>;
  children: NotesText[];
}

/** The notes text of top-level nodes: one line for each. */
export function nodesToText(nodes: readonly NotesNode[]): string {
  return nodes.map(getNodeText).join('\n');
}

export function getNodeText(node: NotesNode): string {
  return 'text' in node ? node.text : node.children.map(getNodeText).join('');
}
