import { config } from '@/libs/config/config';
import { DEFAULT_AVATAR_URL } from '@/libs/constants/avatar';
import { logout } from './intercom/supportChat';

type QueryValue = string | number | boolean | null | undefined;

// A comma separates the elements of a list.
const escapeCommas = (value: QueryValue) => String(value ?? '').replaceAll(',', '||');

/** The record as a query string; fields without a value are left out. */
export const encode = (obj: Readonly<Record<string, QueryValue | readonly QueryValue[]>>): string =>
  Object.entries(obj)
    .filter(([, value]) => value != null)
    .map(([name, value]) => {
      const text = [value].flat().map(escapeCommas).join(',');
      return `${encodeURIComponent(name)}=${encodeURIComponent(text)}`;
    })
    .join('&');

export const replaceSubdomain = (
  url: string,
  newSubdomain: string,
  protocol = window.location.protocol,
): string => `${protocol}//${newSubdomain}${url.replace(/^[^.]*/, '')}`;

const getCurrentSubdomain = () => window.location.hostname.split('.', 1).join();

const getPathOnSubdomain = (path: string, subdomain: string) => {
  const { protocol, host, href } = window.location;
  return replaceSubdomain(path ? `${protocol}//${host}` : href, subdomain) + path;
};

/** The path itself where the page is on the company's subdomain already. */
export const getSubdomainPath = (path = '', hostname = ''): string =>
  config.isFeature || !hostname || getCurrentSubdomain() === hostname
    ? path
    : getPathOnSubdomain(path, hostname);

/** Answers whether the page leaves for the company's subdomain. */
export const redirectToSubdomainIfNeeded = (
  hostname: string | null | undefined = '',
  replace = true,
  path = '',
): boolean => {
  const subdomain = String(hostname ?? '');
  if (!subdomain || getCurrentSubdomain().toLowerCase() === subdomain.toLowerCase()) return false;

  const address = getPathOnSubdomain(path, subdomain);
  if (config.isFeature) {
    console.log(`[switch subdomain] ${address}`);
    return false;
  }
  if (replace) window.location.replace(address);
  else window.location.assign(address);
  return true;
};

type Location = { pathname: string; query?: Readonly<Record<string, unknown>> };

export const appendFilter = (filter: Readonly<Record<string, unknown>>, location: Location) => ({
  pathname: location.pathname,
  query: { ...location.query, ...filter },
});

const tellOtherPages = () => {
  try {
    window.localStorage.setItem('sign-out-event', String(Math.random()));
    window.localStorage.setItem('currentCompanyId', '');
  } catch {
    // The browser keeps no storage for this page; signing out goes on without it.
  }
};

export const signOut = (): void => {
  tellOtherPages();
  logout();
  window.location.assign(getSubdomainPath('/logout'));
};

/** Whether the person or account has no picture of its own. */
export const isPlaceholderAvatar = (avatar: string | null | undefined): boolean =>
  !avatar || avatar === DEFAULT_AVATAR_URL;
