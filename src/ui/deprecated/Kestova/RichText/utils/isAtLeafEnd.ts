import { Editor, Path, Range } from 'slate';

/** Whether the selection lies in one text leaf and reaches its end. */
export const isAtLeafEnd = (editor: Editor, selection: Range) => {
  const end = Range.end(selection);
  return (
    Path.equals(selection.anchor.path, selection.focus.path) &&
    end.offset >= Editor.leaf(editor, end)[0].text.length
  );
};
