import type { RecordedCall } from './fakeFetch';

/** Each call to the newer API as its method with the path, and the record that it carried, if any. */
export const listCalls = (
  calls: readonly RecordedCall[],
): [call: string, body?: Record<string, unknown>][] =>
  calls.map(({ method, url, body }) => {
    const call = `${method} ${decodeURIComponent(url.replace(/^.*\/v3\//, ''))}`;
    return typeof body === 'string' ? [call, JSON.parse(body)] : [call];
  });
