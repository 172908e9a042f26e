export { nodesToText } from '@/libs/notes/notesDocument';
export { createEditor } from './createEditor';
export { filter } from './filter';
export { getInitialValue } from './getInitialValue';
export { getLinks, hasLink } from './getLinks';
export { findMentionBeginning, getMentionUnderCaret } from './getMentionUnderCaret';
export { findWordBeginning, getWordUnderCaret, isWhitespace } from './getWordUnderCaret';
export { isLinkActive } from './isLinkActive';
export { toLinkFragment, toNodesFrom, toTextFragment } from './toNodesFrom';
