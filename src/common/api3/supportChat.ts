import { MakeRequestPagination, makeRequest } from './makeRequest/makeRequest';
import { Resources } from './Resources';

export enum SupportChatPlatform {
  Web = 'web',
  Mobile = 'mobile',
}

/** Proves to the support chat who the signed-in user is. */
export const requestSupportChatHash = (platform: SupportChatPlatform) =>
  makeRequest<{ hash: string }>({
    resource: Resources.IntercomHash,
    method: 'GET',
    query: { platform },
    pagination: MakeRequestPagination.Off,
  });
