import type { RawView, RawViewFilter, View, ViewFilter } from '@/libs/types/view';
import { OLD_TYPE_TO_TYPE } from '../../search/helpers/constants';
import { viewLastUsedStorage } from './lib/viewLastUsedStorage';

/** A saved view as its form gives it. */
export type ViewPayload = Pick<View, 'filters' | 'name' | 'personal' | 'pinned' | 'settings'> & {
  /** The accounts that a change of `pinned` is for. */
  account_ids?: { add: number[] };
};

type ViewRequest = Omit<ViewPayload, 'filters'> & { filters: RawViewFilter[] };

const isOrOperator = (operator: string | undefined) => operator?.startsWith('|') ?? false;

/** For "-", "|-" and their like; the service knows no other operators. */
export const toRawOperator = (operator = ''): RawViewFilter['operator'] =>
  /^(.?-|\|.-)/.test(operator) ? 'nin' : 'in';

export const toBaseOperator = (operator: string): '-' | '' => (operator === 'nin' ? '-' : '');

/**
 * The service joins all filters by "and". An "or" between filters of one type becomes one filter
 * with the values of all; where their operators differ, the type can't be told and is left out.
 */
export const toRawFilters = (filters: readonly ViewFilter[]): RawViewFilter[] => {
  const rawFilters: RawViewFilter[] = [];
  const annulledTypes = new Set<string>();
  for (const { type, operator, val } of filters) {
    const rawFilter = { type, operator: toRawOperator(operator), values: [val].flat() };
    const joined = isOrOperator(operator) && rawFilters.find((other) => other.type === type);
    if (!joined) rawFilters.push(rawFilter);
    else if (joined.operator === rawFilter.operator) joined.values.push(...rawFilter.values);
    else annulledTypes.add(type);
  }
  return rawFilters.filter(({ type, values }) => values.length === 0 || !annulledTypes.has(type));
};

export const formatViewPayload = ({
  account_ids,
  filters,
  name,
  personal,
  pinned,
  settings,
}: ViewPayload): ViewRequest => ({
  filters: toRawFilters(filters),
  name,
  personal,
  pinned,
  settings,
  ...(account_ids && { account_ids }),
});

export const formatView = (data: RawView): View => ({
  ...data,
  lastUsed: viewLastUsedStorage.get(data.id) ?? null,
  personal: Boolean(data.personal),
  pinned: Boolean(data.pinned),
  filters: data.filters.map(({ type, operator, values }) => ({
    type: OLD_TYPE_TO_TYPE[type] ?? type,
    operator: toBaseOperator(operator),
    val: values,
  })),
});
