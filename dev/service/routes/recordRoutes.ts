import type { Company } from '../company/company';
import { getRow, putRow, removeRow } from '../company/rows';
import type { Entity } from '../live/activity';
import type { SignedInCall, SignedInRoute } from '../session';

export const V3 = '/svc/api3/v3';

type RecordKind<K extends string, R extends { [field in K]?: unknown }> = {
  /** Below the newer API's base. */
  path: string;
  id: K;
  rows: (company: Company) => R[];
  /** Kinds without a name in live updates are not pushed. */
  entity?: Entity;
  /** What the list holds; all records when not given. */
  list?: (rows: R[], call: SignedInCall) => unknown[];
  /** The record that a save makes of the request; `before` is absent for a new one. */
  save: (request: Partial<R>, call: SignedInCall, before: R | undefined) => R;
  /** What a save answers; the saved record when not given. */
  reply?: (saved: R) => unknown;
  /** What else changes with a record. */
  changed?: (before: R, after: R, call: SignedInCall) => void;
  /** What else goes with a deleted record. */
  removed?: (record: R, call: SignedInCall) => void;
};

/** Reading, creating, changing and deleting one kind of record. */
export const recordRoutes = <K extends string, R extends { [field in K]?: unknown }>(
  kind: RecordKind<K, R>,
): SignedInRoute[] => {
  const { id, entity, rows } = kind;
  const path = `${V3}/${kind.path}`;

  const save = (call: SignedInCall) => {
    const all = rows(call.company);
    const before = call.params.id === undefined ? undefined : getRow(all, id, call.params.id);
    const after = putRow(all, id, kind.save(Object(call.body), call, before));
    if (before) kind.changed?.(before, after, call);
    if (entity) call.pushChange({ entity, id: String(after[id]), before, after });
    return kind.reply?.(after) ?? after;
  };

  return [
    {
      method: 'GET',
      path,
      answer: (call) => kind.list?.(rows(call.company), call) ?? rows(call.company),
    },
    {
      method: 'GET',
      path: `${path}/:id`,
      answer: (call) => getRow(rows(call.company), id, call.params.id),
    },
    { method: 'POST', path, answer: save },
    { method: 'PUT', path: `${path}/:id`, answer: save },
    { method: 'PATCH', path: `${path}/:id`, answer: save },
    {
      method: 'DELETE',
      path: `${path}/:id`,
      answer: (call) => {
        const before = removeRow(rows(call.company), id, call.params.id);
        kind.removed?.(before, call);
        if (entity) call.pushChange({ entity, id: String(before[id]), before });
        return undefined;
      },
    },
  ];
};
