/*
 * Answers a search by turning the pagination in the body into the query parameters that pageOf is
 * given.
 */
import { pageOf } from '../http/paging';
import { findSearchItems } from '../search/searchItems';
import type { SignedInRoute } from '../session';

const LARGEST_PAGE = 50;

export const searchRoutes: SignedInRoute[] = [
  {
    method: 'POST',
    path: '/svc/search-api/query',
    answer: ({ company, body }) => {
      // Object() turns a missing body into an empty one, which asks for page 1 of 50.
      const { pagination = {}, ...query } = Object(body);
      const { page = 1, pageSize = LARGEST_PAGE } = pagination;
      const asked = new URLSearchParams({ page, 'per-page': pageSize });
      return pageOf(findSearchItems(company, query), asked);
    },
  },
];
