import { find } from 'linkifyjs';
import { isWebAddress } from '@/libs/notes/isWebAddress';

/** The web addresses in a text, in their order, https where none is said; all others stay text. */
export const getLinks = (text: string) =>
  find(text, { defaultProtocol: 'https' }).filter(
    ({ type, href }) => type === 'url' && isWebAddress(href),
  );

export type UrlMatch = Pick<ReturnType<typeof getLinks>[number], 'value' | 'href'>;

export const hasLink = (text: string) => getLinks(text).length > 0;
