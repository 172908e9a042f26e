import { convertToReadOnlyPath } from '../../lib/request/convertToReadOnlyPath';
import { fetchInTime } from '../../lib/request/fetchInTime';
import { readList } from '../helpers/readAnswer';
import { HttpError } from '../makeRequest/HttpError';

const readNumber = ({ headers }: Response, name: string) =>
  Number.parseInt(headers.get(name) ?? '', 10);

/** The decoded answer; the lists of several pages are joined. */
export const fetchJson = async (
  url: string,
  jwtAccessToken: string | null,
  sharedLink: boolean,
): Promise<object | string | null> => {
  const address = new URL(sharedLink ? convertToReadOnlyPath(url) : url);
  const reply = await fetchInTime(address.href, {
    headers: { authorization: `Bearer ${jwtAccessToken}`, 'x-token-type': 'JWT' },
    credentials: 'omit',
    cache: 'no-store',
  });
  const { pathname } = address;
  if (!reply.ok) {
    throw new HttpError(`Failed to fetch ${pathname} ${reply.status}`, reply.status);
  }
  if (reply.status === 204) return [];

  const page = readNumber(reply, 'x-pagination-current-page');
  if (!(page < readNumber(reply, 'x-pagination-page-count'))) return reply.json();

  address.searchParams.set('page', String(page + 1));
  const pages = [await reply.json(), await fetchJson(address.href, jwtAccessToken, sharedLink)];
  return pages.flatMap((rows) => readList(rows, pathname));
};
