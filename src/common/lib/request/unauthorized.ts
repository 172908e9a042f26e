/** A refusal in the form of the service's own, for a request that it never judged. */
export const unauthorized = (url: string, message: string): Error =>
  Object.assign(new Error(message), {
    url,
    status: 401,
    statusCode: 401,
    error: 'Unauthorized',
    attributes: { error: message },
  });
