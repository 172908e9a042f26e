import { useEffect } from 'react';
import type { Editor } from 'slate';
import { ReactEditor } from 'slate-react';
import { useCallbackRef } from '@/libs/hooks/useCallbackRef';
import { noop } from '@/libs/utils/noop';

/** Calls `onTabFocus` when the focus reaches the editor by a key and not by the mouse. */
export const useTabFocus = (editor: Editor, onTabFocus: (() => void) | undefined) => {
  const isWatching = onTabFocus !== undefined;
  const reportTabFocus = useCallbackRef(onTabFocus ?? noop);

  useEffect(() => {
    if (!isWatching) return;
    const surface = ReactEditor.toDOMNode(editor, editor);
    const page = surface.ownerDocument;
    let isKeyboard = false;

    const handleKeyDown = ({ altKey, ctrlKey, metaKey }: KeyboardEvent) => {
      if (!altKey && !ctrlKey && !metaKey) isKeyboard = true;
    };
    const handleMouseDown = () => {
      isKeyboard = false;
    };
    const handleFocus = ({ target }: FocusEvent) => {
      if (!isKeyboard || target !== surface) return;
      isKeyboard = false;
      reportTabFocus();
    };

    page.addEventListener('keydown', handleKeyDown, true);
    page.addEventListener('mousedown', handleMouseDown, true);
    page.addEventListener('focus', handleFocus, true);
    return () => {
      page.removeEventListener('keydown', handleKeyDown, true);
      page.removeEventListener('mousedown', handleMouseDown, true);
      page.removeEventListener('focus', handleFocus, true);
    };
  }, [editor, isWatching, reportTabFocus]);
};
