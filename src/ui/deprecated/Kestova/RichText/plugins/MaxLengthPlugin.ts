import { Editor, Node, type Operation, Point, Range, Transforms } from 'slate';
import { HistoryEditor } from 'slate-history';
import { nodesToText } from '@/libs/notes/notesDocument';
import { getCharacterStart } from '../utils/characters';
import { getPointBefore } from '../utils/getPointBefore';

const countInserted = (operation: Operation) => {
  switch (operation.type) {
    case 'insert_text':
      return operation.text.length;
    case 'insert_node':
      return Node.string(operation.node).length + (operation.path.length === 1 ? 1 : 0);
    case 'split_node':
      return operation.path.length === 1 ? 1 : 0;
    default:
      return 0;
  }
};

/**
 * Takes back what a change adds beyond `maxLength`, and nothing else: a longer text, stored
 * elsewhere, can be edited and shortened.
 */
export const MaxLengthPlugin = (editor: Editor, { maxLength = 1500 } = {}) => {
  const { apply, insertBreak, normalizeNode, onChange } = editor;
  const measure = () => nodesToText(editor.children).length;
  // What undo or the owner brings back is no change by the user, and stands whole.
  const isUserChange = () => HistoryEditor.isSaving(editor) !== false;
  let change: { lengthBefore: number; inserted: number } | null = null;

  editor.apply = (operation) => {
    if (isUserChange()) {
      change ??= { lengthBefore: measure(), inserted: 0 };
      change.inserted += countInserted(operation);
    }
    apply(operation);
  };
  editor.onChange = (options) => {
    change = null;
    onChange(options);
  };

  const deleteExcess = () => {
    if (!editor.selection || !change || !isUserChange()) return false;
    const excess = measure() - Math.max(maxLength, change.lengthBefore);
    if (excess <= 0) return false;

    const caret = Range.end(editor.selection);
    const nearest = getPointBefore(editor, caret, excess);
    const { text = '' } = Editor.leaf(editor, nearest)[0];
    const start = { ...nearest, offset: getCharacterStart(text, nearest.offset) };
    const insertion = getPointBefore(editor, caret, change.inserted);
    const anchor = Point.isBefore(start, insertion) ? insertion : start;
    if (Point.equals(anchor, caret)) return false;
    Transforms.delete(editor, { at: { anchor, focus: caret } });
    return true;
  };

  editor.normalizeNode = (entry, options) => {
    if (!deleteExcess()) normalizeNode(entry, options);
  };
  editor.insertBreak = () => {
    if (measure() < maxLength) insertBreak();
  };
  editor.insertSoftBreak = editor.insertBreak;
  return editor;
};
