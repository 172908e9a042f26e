import type { OutgoingHttpHeaders } from 'node:http';

const LARGEST_PAGE = 25_000;

/** A part of a list, with the headers that tell of the whole. */
export class Page {
  constructor(
    readonly rows: unknown[],
    readonly headers: OutgoingHttpHeaders,
  ) {}
}

/**
 * The page that the query asks for. `smallPage` shrinks only the lists whose callers collect all
 * pages, which they say with `internal_pagination`.
 */
export const pageOf = (rows: unknown[], query: URLSearchParams, smallPage = LARGEST_PAGE): Page => {
  const collected = query.get('internal_pagination');
  const size = Math.min(
    Number(query.get('per-page')) || (collected ? smallPage : LARGEST_PAGE),
    LARGEST_PAGE,
  );
  const page = Number(query.get('page') ?? collected) || 1;
  return new Page(rows.slice((page - 1) * size, page * size), {
    'x-pagination-page-count': Math.max(1, Math.ceil(rows.length / size)),
    'x-pagination-total-count': rows.length,
    'x-pagination-current-page': page,
  });
};
