import type { Editor } from 'slate';

/** A mention stands in its line and is one thing: the caret never enters it. */
export const MentionsPlugin = (editor: Editor) => {
  const { isInline, isVoid } = editor;
  editor.isInline = (element) => element.type === 'mention' || isInline(element);
  editor.isVoid = (element) => element.type === 'mention' || isVoid(element);
  return editor;
};
