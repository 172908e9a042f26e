import { find } from 'linkifyjs';
import { isWebAddress } from '@/libs/notes/isWebAddress';

/**
 * Quotes and the ends of phrases end an address, also where a script writes on without a blank. The
 * finder itself minds most of ASCII; an apostrophe within a name stays.
 */
const ADDRESS_END = /(?![!',.:;?]|’\p{L})[\p{Quotation_Mark}\p{Terminal_Punctuation}…<>]/gu;

/** The web addresses in a text, in their order, https where none is said; all others stay text. */
export const getLinks = (text: string) =>
  // As many blanks as the mark is long keep the places.
  find(
    text.replace(ADDRESS_END, (mark) => ' '.repeat(mark.length)),
    { defaultProtocol: 'https' },
  ).filter(({ type, href }) => type === 'url' && isWebAddress(href));

export type UrlMatch = Pick<ReturnType<typeof getLinks>[number], 'value' | 'href'>;

export const hasLink = (text: string) => getLinks(text).length > 0;
