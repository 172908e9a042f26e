/*
 * Hands each small list to recordRoutes with a save that turns a request into the complete record.
 * The saves lay the request over the stored record, so an update need send only what it changes.
 * The id comes from the stored record or is newly made, never from the request. Kinds set up
 * without an `entity` are saved without a pushed change.
 */
import { DEFAULT_TAG_COLOR, TAG_TYPE } from '@/libs/constants/tags';
import { timestamp } from '../company/rows';
import { invalid } from '../http/call';
import type { SignedInRoute } from '../session';
import { recordRoutes } from './recordRoutes';

const nameOf = ({ name }: { name?: string | undefined }) => {
  // An empty name is refused like a missing one. The saves call this before anything is stored, so
  // a refused request leaves the list as it was.
  if (!name) throw invalid('name', 'A name is needed');
  return name;
};

/** The small lists of the company: departments, roles, clients, tags and their groups. */
export const directoryRoutes: SignedInRoute[] = [
  ...recordRoutes({
    path: 'departments',
    id: 'department_id',
    entity: 'department',
    rows: ({ departments }) => departments,
    save: (request, call, before) => {
      // The default comes first, so a new department has no parent unless the request names one,
      // and an update keeps the stored parent.
      const fields = { parent_id: null, ...before, ...request };
      return {
        ...fields,
        name: nameOf(fields),
        department_id: before?.department_id ?? call.newId(),
      };
    },
  }),
  ...recordRoutes({
    path: 'roles',
    id: 'id',
    rows: ({ roles }) => roles,
    save: (request, call, before) => {
      // Only the fields returned below are kept; whatever else the request holds is dropped. The
      // rate falls back to null when neither the request nor the stored role has one.
      const { default_hourly_rate = null, ...fields } = { ...before, ...request };
      return {
        id: before?.id ?? call.newId(),
        name: nameOf(fields),
        default_hourly_rate,
        modified_by: call.account.account_id,
      };
    },
  }),
  ...recordRoutes({
    path: 'clients',
    id: 'client_id',
    entity: 'client',
    rows: ({ clients }) => clients,
    // A client is just its id and name, so other fields of a request are not stored.
    save: (request, call, before) => ({
      client_id: before?.client_id ?? call.newId(),
      name: nameOf({ ...before, ...request }),
    }),
  }),
  ...recordRoutes({
    path: 'tags',
    id: 'tags_id',
    rows: ({ tags }) => tags,
    save: (request, call, before) => {
      const now = timestamp();
      // The creation fields stand before the stored tag, so an update keeps the first time and
      // author instead of the current ones.
      const fields = {
        type: TAG_TYPE.PROJECT,
        color: DEFAULT_TAG_COLOR.slice(1),
        group_id: null,
        created: now,
        created_by: call.account.account_id,
        ...before,
        ...request,
      };
      // The id and the modification fields come after the spread, so values for them in the
      // request have no effect.
      return {
        ...fields,
        tags_id: before?.tags_id ?? call.newId(),
        name: nameOf(fields),
        modified: now,
        modified_by: call.account.account_id,
      };
    },
  }),
  ...recordRoutes({
    path: 'tags-groups',
    id: 'id',
    rows: ({ tagGroups }) => tagGroups,
    save: (request, call, before) => ({
      ...before,
      ...request,
      id: before?.id ?? call.newId(),
    }),
  }),
];
