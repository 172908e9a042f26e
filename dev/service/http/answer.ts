import type { OutgoingHttpHeaders } from 'node:http';
import { type Call, Refusal } from './call';
import { Page, pageOf } from './paging';

export type Answer = {
  status: number;
  headers?: OutgoingHttpHeaders;
  body?: unknown;
  /** Half of the body is all that is ever sent. */
  stopsMidway?: boolean;
};

export const refusalOf = (error: unknown): Answer => {
  if (error instanceof Refusal) return { status: error.status, body: error.body };
  console.error(error);
  return { status: 500, body: { message: String(error) } };
};

/** Makes an answer of what a route gives back or throws; lists are paged. */
export const answerWith = async (
  { method, query }: Call,
  smallPage: number | undefined,
  route: () => unknown,
): Promise<Answer> => {
  try {
    const body = await route();
    if (body === undefined) return { status: 204 };
    const isList = method === 'GET' && Array.isArray(body);
    if (isList && body.length === 0) return { status: 204 };
    const answer = isList ? pageOf(body, query, smallPage) : body;
    if (!(answer instanceof Page)) return { status: 200, body: answer };
    return { status: 200, headers: answer.headers, body: answer.rows };
  } catch (error) {
    return refusalOf(error);
  }
};
