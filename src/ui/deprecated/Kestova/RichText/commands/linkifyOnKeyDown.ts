import type { KeyboardEvent } from 'react';
import { Editor, Range, Transforms } from 'slate';
import { ReactEditor } from 'slate-react';
import { getLinks } from '../utils/getLinks';
import { getWordUnderCaret } from '../utils/getWordUnderCaret';
import { isAtLeafEnd } from '../utils/isAtLeafEnd';
import { isLinkActive } from '../utils/isLinkActive';
import { wrapLink } from './wrapLink';

/** Makes links of the addresses in the word that Enter, space or comma ends. */
export const linkifyOnKeyDown = (event: KeyboardEvent, editor: Editor) => {
  const { selection } = editor;
  if (!selection || ReactEditor.isComposing(editor)) return;
  if (isLinkActive(editor)) {
    // The space lands behind the link, not in it.
    if (event.key === ' ' && isAtLeafEnd(editor, selection)) {
      Transforms.move(editor, { unit: 'offset' });
    }
    return;
  }
  if (!['Enter', ' ', ','].includes(event.key) || Range.isExpanded(selection)) return;

  const { path } = selection.anchor;
  const [word, wordStart] = getWordUnderCaret(Editor.leaf(editor, path)[0].text, selection);
  for (const match of getLinks(word)) {
    wrapLink(editor, match, {
      anchor: { path, offset: wordStart + match.start },
      focus: { path, offset: wordStart + match.end },
    });
  }
};
