export enum MakeRequestPagination {
  /** The parsed body. */
  Off = 0,
  /** The paging triple. */
  On = 1,
  /** The triple for a GET without id, else the parsed body. */
  Auto = 2,
}

export type MakeRequestParams = {
  /** Path below its origin; decides the origin and whether the bearer token goes along. */
  resource: string;
  method: string;
  id?: number | string;
  query?: Record<string, unknown>;
  /** Sent as JSON text. */
  data?: unknown;
  /** Sent as it is, when there is no `data`. */
  body?: BodyInit;
  /** Asks the service for one version of its answer. */
  version?: string;
  pagination?: MakeRequestPagination;
  /** Number of this attempt, kept up to date in the record. */
  attempt?: number;
};

/** A page of a list, its number of pages and of records; NaN where the service names none. */
export type PagedResult<Item = unknown> = [items: Item[], pageCount: number, totalCount: number];
