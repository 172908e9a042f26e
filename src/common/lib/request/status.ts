import { config } from '@/libs/config/config';
import { ViravAzePlatform } from '@/libs/types/environment';
import { isOfTheService } from './isOfTheService';
import { tellOfNoSession } from './noSession';
import type { RequestOptions } from './types';
import { failureOfSignInPage } from './unauthorized';

const isSuccess = (reply: Response): boolean => reply.status >= 200 && reply.status <= 302;

export const isHtml = (reply: Response): boolean =>
  /text\/html/i.test(reply.headers.get('Content-Type') ?? '');

const isSignInOrExpiryPage = (address: string) => /\/(login|expired)$/.test(address);

const isBareRootOfTheService = (address: string) =>
  /^https?:\/\/[^/]+\/$/.test(address) && isOfTheService(address);

const leaveSession = (reply: Response) => {
  tellOfNoSession();
  if (isHtml(reply) && config.platform !== ViravAzePlatform.Desktop)
    window.location.replace('/login');
};

/** The value that a reply stands for; throws the reply itself when the service refused. */
export const status = async (
  reply: Response,
  address: string,
  { noRedirect, includeHeaders }: RequestOptions,
): Promise<unknown> => {
  if (!noRedirect && isSignInOrExpiryPage(reply.url)) {
    leaveSession(reply);
    // Signing in posts to the sign-in page itself, so only a redirect to it is a refusal.
    if (!reply.url.endsWith(address)) throw failureOfSignInPage(reply.url, address);
  }
  if (!isSuccess(reply)) throw reply;
  if (reply.status === 204 || isBareRootOfTheService(reply.url)) return {};
  if (isHtml(reply)) return reply.text();
  const data: unknown = await reply.json();
  return includeHeaders ? { headers: reply.headers, data } : data;
};

/** The body as binary data; throws the reply itself when the service refused. */
export const blobStatus = async (reply: Response): Promise<Blob> => {
  if (!isSuccess(reply)) throw reply;
  return reply.blob();
};
