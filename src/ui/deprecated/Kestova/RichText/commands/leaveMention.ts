import type { KeyboardEvent } from 'react';
import { Editor, Path, Range, Transforms } from 'slate';

const MOVES_OR_DELETES = /^(?:Arrow|Backspace|Delete|Shift|Control|Alt|Meta|Escape|Tab)/;

/** Puts the caret behind the mention that it stands on, which takes in no text. */
export const leaveMention = (editor: Editor) => {
  const { selection } = editor;
  if (!selection || Range.isExpanded(selection)) return;
  const mention = Editor.void(editor, { at: selection });
  if (mention) Transforms.select(editor, Editor.start(editor, Path.next(mention[1])));
};

/** Typing, Home and End would do nothing on a mention. */
export const leaveMentionOnKeyDown = (event: KeyboardEvent, editor: Editor) => {
  const isShortcut = (event.ctrlKey || event.metaKey) && event.key.length === 1;
  if (!isShortcut && !MOVES_OR_DELETES.test(event.key)) leaveMention(editor);
};
