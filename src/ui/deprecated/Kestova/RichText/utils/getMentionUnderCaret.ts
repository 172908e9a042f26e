import { type BaseRange, Range } from 'slate';
import { isWhitespace } from './getWordUnderCaret';

/**
 * The offset behind the nearest trigger before `offset` that starts the text or follows white
 * space; 0 without one.
 */
export const findMentionBeginning = (trigger: string, offset: number, text: string) => {
  for (let start = offset; start > 0; start--) {
    const isTrigger = text.charAt(start - 1) === trigger;
    if (isTrigger && (start === 1 || isWhitespace(text.charAt(start - 2)))) return start;
  }
  return text.charAt(0) === trigger ? 1 : 0;
};

/** What stands between trigger and caret, where it starts, and the range with the trigger. */
export const getMentionUnderCaret = (
  trigger: string,
  text: string,
  selection: BaseRange,
): [query: string, start: number, range: BaseRange] => {
  const { path, offset } = Range.start(selection);
  const beginning = findMentionBeginning(trigger, offset, text);
  const start = Math.min(beginning, offset);
  const anchor = { path, offset: Math.max(beginning - 1, 0) };
  return [text.slice(start, offset), start, { anchor, focus: { path, offset } }];
};
