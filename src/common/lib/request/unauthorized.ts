import { isOfTheService } from './isOfTheService';

/** A refusal in the form of the service's own, for a request that it never judged. */
export const unauthorized = (url: string, message: string): Error =>
  Object.assign(new Error(message), {
    url,
    status: 401,
    statusCode: 401,
    error: 'Unauthorized',
    attributes: { error: message },
  });

/**
 * What it means that a sign-in page has answered in place of `url`: the service's own asks for a good
 * token, any other is that of a network, which has let nothing through.
 */
export const failureOfSignInPage = (page: string, url: string): Error =>
  isOfTheService(page) || new URL(page).origin === new URL(url, page).origin
    ? unauthorized(url, 'Your session has expired')
    : new TypeError('Failed to fetch');
