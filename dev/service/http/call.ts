import type { IncomingHttpHeaders } from 'node:http';

/** One request, read whole. */
export type Call = {
  method: string;
  path: string;
  params: Record<string, string>;
  query: URLSearchParams;
  headers: IncomingHttpHeaders;
  body: unknown;
};

/** Thrown by a route to answer with a status other than 2xx; the body is sent as JSON. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    readonly body: unknown,
  ) {
    super(`refused with ${status}`);
  }
}

export const notFound = () => new Refusal(404, { message: 'Not found' });

/** The form in which the service names what is wrong with a rejected save. */
export const invalid = (field: string, message: string) => new Refusal(422, [{ field, message }]);
