import type { IncomingMessage } from 'node:http';
import { Refusal } from './call';

/** JSON and form bodies as records, anything else as a buffer; no body as undefined. */
export const readBody = async (request: IncomingMessage): Promise<unknown> => {
  const chunks: Buffer[] = [];
  for await (const chunk of request) chunks.push(chunk);
  const body = Buffer.concat(chunks);
  if (body.length === 0) return undefined;

  const type = request.headers['content-type'] ?? '';
  if (type.includes('application/x-www-form-urlencoded')) {
    return Object.fromEntries(new URLSearchParams(body.toString()));
  }
  if (!type.includes('application/json')) return body;
  try {
    return JSON.parse(body.toString());
  } catch {
    throw new Refusal(400, { message: 'The body is not JSON' });
  }
};
