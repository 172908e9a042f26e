/** The nearest place at or before `offset` that lies within no character, as users see them. */
export const getCharacterStart = (text: string, offset: number) =>
  new Intl.Segmenter(undefined, { granularity: 'grapheme' }).segment(text).containing(offset)
    ?.index ?? offset;
