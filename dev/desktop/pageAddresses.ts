import { pathToFileURL } from 'node:url';
import { pagesFolder } from './launchOptions';

const PAGES = `${pathToFileURL(pagesFolder)}/`;

/** The address of a built page's file, by its path on the desk. */
export const toFileAddress = (path: string) => PAGES + path;

/** Where the desk serves a page; one that isn't the program's own stands there as a blank page. */
export const toDeskAddress = (windowId: number, address: string) =>
  address.startsWith(PAGES)
    ? `/windows/${windowId}/${address.slice(PAGES.length)}`
    : `/windows/${windowId}/outside?${encodeURIComponent(address)}`;

/** The address that the page would have in the desktop runtime. */
export const toRealAddress = (deskAddress: string) => {
  const { pathname, search, hash, origin } = new URL(deskAddress, 'http://desk');
  const [, path] = /^\/windows\/\d+\/(.*)/.exec(pathname) ?? [];
  if (path === undefined) return origin + pathname + search + hash;
  return path === 'outside'
    ? decodeURIComponent(search.slice(1))
    : toFileAddress(path) + search + hash;
};
