import type { Editor } from 'slate';
import { withHistory } from 'slate-history';

/** Undo and redo; a key that the limit took back is no step of them. */
export const UndoPlugin = (baseEditor: Editor) => {
  const editor = withHistory(baseEditor);
  const { onChange } = editor;

  editor.onChange = (options) => {
    const [typed, removed, ...others] = editor.operations.filter(
      ({ type }) => type !== 'set_selection',
    );
    const isTakenBack =
      typed?.type === 'insert_text' &&
      removed?.type === 'remove_text' &&
      typed.text === removed.text &&
      !others.length;
    const { undos } = editor.history;
    if (isTakenBack) undos.at(-1)?.operations.splice(-2);
    if (undos.at(-1)?.operations.length === 0) undos.pop();
    onChange(options);
  };
  return editor;
};
