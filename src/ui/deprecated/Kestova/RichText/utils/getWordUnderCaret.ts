import { type BaseRange, Range } from 'slate';

const WHITESPACE = ' \f\n\r\t\v\u00a0\u2028\u2029';

export const isWhitespace = (character: string) =>
  character !== '' && WHITESPACE.includes(character);

/** Where the word that ends at `offset` starts. */
export const findWordBeginning = (offset: number, text: string) => {
  let start = offset;
  while (start > 0 && !isWhitespace(text.charAt(start - 1))) start--;
  return start;
};

/** The word before the caret, and where it starts in the text of the caret's leaf. */
export const getWordUnderCaret = (
  text: string,
  selection: BaseRange,
): [word: string, start: number] => {
  const { offset } = Range.start(selection);
  const start = findWordBeginning(offset, text);
  return [text.slice(start, offset), start];
};
