import type { MaskitoOptions, MaskitoPreprocessor } from '@maskito/core';

type Typed = {
  keys: string;
  /** What stood in the field, and stays behind the keys where both make a time. */
  rest: string;
};
type Shown = { value: string; caret: number };

const COLON = 2;
const DAY_HALF_AT = 5;
const DAY_HALF = /[ap]$/;
const TOO_LONG = /^\d{5}|[:.]\d{3}|[ap]\d/;
const PAST_24_HOURS = /^24[:.]?[1-9]/;

/**
 * Makes a field's text of the keys that were pressed, not of what it made of earlier ones: "11:5"
 * doesn't tell whether "11:5" was typed or "115", which is 01:15pm once "pm" follows.
 */
export const followKeys = (
  complete: RegExp,
  write: (keys: string) => string,
): Pick<MaskitoOptions, 'preprocessors' | 'postprocessors'> => {
  const hasDayHalf = complete.test('01:00am');
  const lacksDayHalf = (text: string) => complete.test(`${text}am`);
  /** Behind a duration's point may stand a part of an hour. */
  const toSign = (separator: string) => (!hasDayHalf && /[.,]/.test(separator) ? '.' : ':');
  /** Holds as long as the field shows it with the caret there. */
  let last: (Typed & Shown) | undefined;
  /** On its way through the mask, which would set the caret behind the whole text. */
  let next: Shown | undefined;

  const show = ({ keys, rest }: Typed): Shown => {
    const text = write(keys);
    const whole = text + rest.slice(text.length);
    const isHalfOfMinutes = text.length === DAY_HALF_AT - 1 && !keys.includes(':');
    const value = complete.test(whole) && !isHalfOfMinutes ? whole : text;
    return { value, caret: text.length };
  };

  /** What is typed once the key is pressed; null for a key that the field doesn't take. */
  const press = ({ keys, rest }: Typed, key: string, value: string): Typed | null => {
    if (/[ap]/.test(key)) {
      // Of a whole time it changes the half of the day alone.
      const time = complete.test(value) ? value : keys;
      return hasDayHalf && time
        ? { keys: time.slice(0, DAY_HALF_AT).replace(DAY_HALF, '') + key, rest: '' }
        : null;
    }
    if (/[:.,\s]/.test(key)) {
      const sign = toSign(key);
      if (/^\d\d?$/.test(keys)) return { keys: keys + sign, rest };
      return !keys && sign === '.' ? { keys: '0.', rest: '' } : null;
    }
    const longer = keys + key;
    if (!/\d/.test(key) || (!hasDayHalf && PAST_24_HOURS.test(longer))) return null;
    return TOO_LONG.test(longer) ? null : { keys: longer, rest };
  };

  /** A pasted text as it would have been typed. */
  const toKeys = (text: string) =>
    text
      .trim()
      .toLowerCase()
      .replace(
        /^(\d{1,2})([:.,\s]|(?=\d\d(?!\d)))(?=\d)/,
        (_, hours: string, separator: string) => hours + toSign(separator),
      )
      .replace(/\s?([ap])\.?\s?m?\.?$/, '$1');

  const paste = (text: string): Typed | null => {
    const keys = toKeys(text);
    const time = write(keys);
    return complete.test(time) || lacksDayHalf(time) ? { keys, rest: '' } : null;
  };

  const take = (typed: Typed): Shown => {
    next = show(typed);
    last = { ...typed, ...next };
    return next;
  };

  const followKey: MaskitoPreprocessor = ({ elementState, data }, action) => {
    if (action === 'validation') return { elementState, data };
    const { value, selection } = elementState;
    const [from, to] = selection;
    const typed = last?.value === value && last.caret === to ? last : undefined;

    if (action === 'insert') {
      const before = {
        keys: value.slice(0, from === COLON ? COLON + 1 : Math.min(from, DAY_HALF_AT)),
        rest: to < value.length ? value : '',
      };
      const isPasted = data.length > 1;
      const result = isPasted
        ? paste(data)
        : press((from === to && typed) || before, data.toLowerCase(), value);
      if (!result) return { elementState, data: '' };
      return { elementState: { value: '', selection: [0, 0] }, data: take(result).value };
    }

    if (typed && action === 'deleteBackward' && from === to - 1 && !DAY_HALF.test(typed.keys)) {
      const shown = take({ keys: typed.keys.slice(0, -1), rest: typed.rest });
      return { elementState: { value: shown.value, selection: [shown.caret, shown.caret] } };
    }
    if (from === to || to >= value.length) return { elementState };
    // What follows a deleted part stays where it is.
    const kept = value.slice(0, from) + value.slice(from, to).replace(/\d/g, '0') + value.slice(to);
    const caret = action === 'deleteForward' ? to : from;
    return { elementState: { value: kept, selection: [caret, caret] } };
  };

  return {
    preprocessors: [followKey],
    postprocessors: [
      (elementState) => {
        const shown = next;
        next = undefined;
        return shown ? { value: shown.value, selection: [shown.caret, shown.caret] } : elementState;
      },
    ],
  };
};
