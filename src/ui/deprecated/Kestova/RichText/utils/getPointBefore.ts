import { Editor, type Point, Text } from 'slate';

/** The point that lies so many code units of the notes text before another, or the first one. */
export const getPointBefore = (editor: Editor, point: Point, distance: number): Point => {
  let { path, offset } = point;
  let rest = distance;
  while (rest > offset) {
    const previous = Editor.previous(editor, { at: path, match: Text.isText, voids: true });
    if (!previous) return { path, offset: 0 };
    const [leaf, previousPath] = previous;
    rest -= offset;
    // The line feed between two paragraphs.
    if (previousPath[0] !== path[0]) rest--;
    path = previousPath;
    offset = leaf.text.length;
  }
  return { path, offset: offset - rest };
};
