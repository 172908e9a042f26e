import { sharedSettings } from '@/libs/environment/sharedSettings';

type UrlParts = {
  url: string;
  hostname: string;
  version?: string;
  /** Puts host and version in front of the path. */
  prepend?: boolean;
  preventRelativeHostname?: boolean;
  type?: string;
};

const API_HOST_START = 'https://api.';

const isApiHost = (hostname: string) =>
  hostname.startsWith(API_HOST_START) &&
  `.${hostname.slice(API_HOST_START.length)}`.endsWith(`.${sharedSettings.serviceDomain}`);

const asSegment = (version: string) =>
  version === '' || version.startsWith('/') ? version : `/${version}`;

/** The full address of a resource path. */
export const joinUrl = ({
  url,
  hostname,
  version = '',
  prepend,
  preventRelativeHostname,
  type,
}: UrlParts): string => {
  const absoluteHost = preventRelativeHostname ? hostname : '';
  if (version === 'f3') {
    return `${absoluteHost}${isApiHost(hostname) ? '/v3/' : '/svc/api3/v3/'}${url}`;
  }
  if (type === 'static') return `${absoluteHost}/${url}`;
  return prepend ? `${hostname}${asSegment(version)}/${url}` : `${absoluteHost}/${url}`;
};
