const EMOJI_AND_SYMBOLS = /[\u2011-\u27bf\ue000-\uf8ff\u{1f000}-\u{1f7ff}\u{1f910}-\u{1f9ff}]/gu;

/** Takes out emoji and symbols, dashes and curly quotes among them, and trims the text. */
export const removeEmoji = <Text>(text: Text): Text | string =>
  typeof text === 'string' && text ? text.replace(EMOJI_AND_SYMBOLS, '').trim() : text;
