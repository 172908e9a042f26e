const EMOJI_AND_SYMBOLS = /[\u2011-\u27bf\ue000-\uf8ff\u{1f000}-\u{1f7ff}\u{1f910}-\u{1f9ff}]/gu;

// Pictures by themselves or by what follows; early phones kept theirs in the private use area.
const EMOJI =
  /(?:[\u{1f000}-\u{1f7ff}\p{Emoji_Presentation}]|\p{Emoji}[\ufe0f\p{Emoji_Modifier}])[\u200d\ufe0f\u20e3\u{e0020}-\u{e007f}]*|[\ue000-\uf8ff]/gu;

const createRemoval =
  (symbols: RegExp) =>
  <Text>(text: Text): Text | string =>
    typeof text === 'string' ? text.replace(symbols, '').trim() : text;

/** Takes out emoji and symbols, dashes and curly quotes among them, and trims the text. */
export const removeEmoji = createRemoval(EMOJI_AND_SYMBOLS);

/** Leaves all punctuation and symbols, and the joiners of other scripts; trims the text. */
export const removeOnlyEmoji = createRemoval(EMOJI);
