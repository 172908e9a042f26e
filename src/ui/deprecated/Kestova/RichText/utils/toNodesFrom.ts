import type { NotesLink, NotesText } from '@/libs/notes/notesDocument';
import { getLinks, type UrlMatch } from './getLinks';

export const toTextFragment = (text: string): NotesText => ({ text });

export const toLinkFragment = ({ value, href }: UrlMatch): NotesLink => ({
  type: 'link',
  href,
  children: [{ text: value }],
});

/** Splits a text at its web addresses; the fragments' texts give it back. */
export const toNodesFrom = (text = ''): (NotesText | NotesLink)[] => {
  const fragments: (NotesText | NotesLink)[] = [];
  let position = 0;
  for (const match of getLinks(text)) {
    if (match.start > position) fragments.push(toTextFragment(text.slice(position, match.start)));
    fragments.push(toLinkFragment(match));
    position = match.end;
  }
  if (position < text.length || !fragments.length) {
    fragments.push(toTextFragment(text.slice(position)));
  }
  return fragments;
};
