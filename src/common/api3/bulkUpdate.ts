import { request } from '../lib/request/request';

type BulkChange = {
  /** Plural name of the record kind, as in addresses. */
  type: string;
  action?: 'bulk-update' | 'bulk-delete';
  ids: (number | string)[];
  fields?: object;
  count?: number;
};

/** Changes or deletes many records of a kind in one call. */
export const bulkUpdate = <Reply = unknown>({
  type,
  action = 'bulk-update',
  ids,
  fields,
  count,
}: BulkChange): Promise<Reply> => {
  const idsKey = type.startsWith('project') ? 'project_ids' : `${type}_ids`;
  const body = action === 'bulk-delete' ? ids : { [idsKey]: ids, fields, count };
  return request.post<Reply>(`${type}/${action}`, body, { version: 'f3' });
};
