import { sharedSettings } from '@/libs/environment/sharedSettings';

/** Whether an absolute address is one of the service's own hosts. */
export const isOfTheService = (address: string): boolean => {
  const [, host = ''] = /^https?:\/\/([^/]+)\//.exec(address) ?? [];
  return (
    `.${host}`.endsWith(`.${sharedSettings.serviceDomain}`) ||
    /^localhost:\d{2,4}$/.test(host) ||
    address.startsWith(`${sharedSettings.localOrigin}/`)
  );
};
