const NON_ASCII = /[\u0080-\uffff]/;
const COMBINING_MARKS = /[\u0300-\u036f]/g;

/** The folded text by which names are compared: no case, no accents, no outer white space. */
export const normalize = (text: unknown): string => {
  if (typeof text !== 'string') return '';
  const folded = text.trim().toLowerCase();
  return NON_ASCII.test(folded) ? folded.normalize('NFD').replace(COMBINING_MARKS, '') : folded;
};
