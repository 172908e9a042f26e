const EMOJI_AND_SYMBOLS = /[\u2011-\u27bf\ue000-\uf8ff\u{1f000}-\u{1f7ff}\u{1f910}-\u{1f9ff}]/gu;

// Pictures with all that marks and joins them, of a keycap only its frame; signs of the text only where
// they are marked or joined as pictures. Early phones kept theirs in the private use area.
const EMOJI =
  /(?:[\ufe0f\u20e3\u{e0020}-\u{e007f}\u{1f000}-\u{1f7ff}\p{Emoji_Presentation}\ue000-\uf8ff]|\p{Extended_Pictographic}(?=[\u200d\ufe0f\p{Emoji_Modifier}])|(?<=\u200d)\p{Extended_Pictographic})\u200d?/gu;

const createRemoval =
  (symbols: RegExp) =>
  <Text>(text: Text): Text | string =>
    typeof text === 'string' ? text.replace(symbols, '').trim() : text;

/** Takes out emoji and symbols, dashes and curly quotes among them, and trims the text. */
export const removeEmoji = createRemoval(EMOJI_AND_SYMBOLS);

/** Leaves all punctuation and symbols, and the joiners of other scripts; trims the text. */
export const removeOnlyEmoji = createRemoval(EMOJI);
