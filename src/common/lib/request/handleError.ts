import { isObject } from '@/libs/utils/records';
import { getErrorKey, handleFail } from './handleFail';
import { isGatewayStatus } from './isGatewayStatus';
import { tellOfAnswer, tellOfOutage } from './outages';
import { noteRefusalStatus, TOO_MANY_REQUESTS } from './refusalStatus';
import { isHtml } from './status';
import type { RequestOptions } from './types';

const GONE = 410;
/** Not found, and an error of its own: what the service says with a page. */
const OWN_PAGES = [404, 500];
export const LOST_CONNECTION =
  'Sorry, we were unable to complete that last action. Check your internet connection, reload this page and try again.';

const isReply = (failure: object): failure is Response =>
  'json' in failure && typeof failure.json === 'function';

/** Error reports show an error object's message, and nothing of a plain record. */
const toError = (failure: object, message: string): Error =>
  failure instanceof Error ? failure : Object.assign(new Error(message), failure);

const isNoticeWanted = (address: string, type?: string) => {
  const path = address.replace(/^\w+:\/\/[^/]+/, '');
  const isProbe =
    path === '/login' || path.startsWith('/status') || path.startsWith('/svc/nf/ping');
  return !isProbe && type !== 'prefetch';
};

const readRefusal = async (reply: Response): Promise<unknown> => {
  if (isHtml(reply)) return new Error(await reply.text());
  const body: unknown = await reply.json();
  const message = getErrorKey(body, 'message');
  return message && isObject(body) ? toError(body, message) : body;
};

/** Nothing in a gateway's body tells that it isn't the service's word; the status does. */
const withStatus = (refusal: unknown, status: number): unknown =>
  Object.assign(isObject(refusal) ? refusal : new Error(`Response status: ${status}`), {
    status,
  });

/** What the caller of a failed request is to be told. */
export const handleError = async (
  failure: unknown,
  address: string,
  { type }: RequestOptions,
): Promise<unknown> => {
  if (!isObject(failure)) return failure ?? {};
  const {
    status,
    statusCode,
    timeout,
  }: { status?: number; statusCode?: number; timeout?: boolean } = failure;
  if ((status || statusCode) === GONE || timeout === true) return failure;

  const message = getErrorKey(failure, 'message');
  const isLost = /failed to fetch/i.test(message);
  // With a cause, the answer had begun and broke off: nobody was silent.
  if (isLost) tellOfOutage(!('cause' in failure));
  if (isLost && isNoticeWanted(address, type)) {
    handleFail(null, LOST_CONNECTION, { title: 'Notice', reloadLabel: 'Reload', newModal: true });
    return failure;
  }
  if (isReply(failure)) {
    // The parser's words are none of the service's.
    const refusal = await readRefusal(failure).catch((cause) => new Error('', { cause }));
    noteRefusalStatus(refusal, failure.status);
    const isOfGateway = isGatewayStatus(failure.status);
    // The service refuses with data: a page is that of a network, which has let nothing through.
    const isOfNetwork = isHtml(failure) && !OWN_PAGES.includes(failure.status);
    // A busy service is neither lost nor back: all that waits for its return would ask it at once.
    if (failure.status !== TOO_MANY_REQUESTS) {
      if (isOfGateway || isOfNetwork) tellOfOutage(false);
      else tellOfAnswer();
    }
    return isOfGateway ? withStatus(refusal, failure.status) : refusal;
  }
  return message ? toError(failure, message) : failure;
};
