/*
 * Derives the search tokens that concern people from the store: persons, job titles, person tags,
 * managers and departments. The lists that can grow long are grouped by folded name and sorted in
 * turns, with `yield*` passing on the pauses of the helpers. Managers and departments are mapped
 * in one go and left unsorted.
 */
import { createSelector } from 'reselect';
import type {
  DepartmentSearchToken,
  ManagerSearchToken,
  PersonSearchToken,
  SearchToken,
} from '@/libs/types/searchTokens';
import { normalize } from '../../lib/normalize';
import { getDepartments } from '../../selectors/departments';
import { createSelectorInTurns, type Turns } from '../../selectors/lib/createSelectorInTurns';
import { getManagedPeopleIdByAccountId } from '../../selectors/people/managers';
import { getAccurateNameByAccountId } from '../../selectors/people/mentions';
import { getPeopleListRaw } from '../../selectors/people/peopleSlice';
import { getPeopleTagsValues } from '../../selectors/tags/tagsInUse';
import { NONE } from './fixedTokens';
import { groupByName, sortTokens } from './groupByName';

/**
 * People whose names fold alike share one token with all their ids, which is active as soon as one
 * of them is.
 */
export const selectPeopleTokens = createSelectorInTurns(
  [getPeopleListRaw],
  function* (people): Turns<PersonSearchToken[]> {
    const groups = yield* groupByName(people, ({ name }) => name);
    return yield* sortTokens(
      groups.map(({ val, normalizedVal, items }) => ({
        val,
        normalizedVal,
        type: 'person',
        ids: items.map(({ people_id }) => people_id),
        isActive: items.some(({ active }) => active),
      })),
    );
  },
);

export const selectJobTitleTokens = createSelectorInTurns(
  [getPeopleListRaw],
  function* (people): Turns<SearchToken[]> {
    // An empty title becomes null, because grouping leaves out only null and undefined.
    const titles = yield* groupByName(people, ({ job_title }) => job_title || null);
    // NONE is added after sorting so that it stays last instead of landing among the titles under
    // "n". Mapping afterwards also drops the grouped people from the tokens.
    return [...(yield* sortTokens(titles)), NONE].map(({ val, normalizedVal }) => ({
      val,
      normalizedVal,
      type: 'jobTitle',
    }));
  },
);

/**
 * Not a generator itself: it returns the one from sortTokens, while the names are folded in a
 * single turn before that.
 */
export const selectPersonTagTokens = createSelectorInTurns([getPeopleTagsValues], (names) =>
  sortTokens(
    names.map((val): SearchToken => ({ val, normalizedVal: normalize(val), type: 'personTag' })),
  ),
);

/** By account. */
export const selectManagerTokens = createSelector(
  [getManagedPeopleIdByAccountId, getAccurateNameByAccountId],
  (managedPeople, names) =>
    Object.keys(managedPeople).map((key): ManagerSearchToken => {
      // Object keys are always strings, and the token needs the numeric id.
      const account_id = Number(key);
      // An account without a known name still gets its token, with an empty name.
      const val = names[account_id] ?? '';
      return { val, normalizedVal: normalize(val), type: 'manager', account_id };
    }),
);

/** By id, so that the search bar can put each below its parent. */
export const selectDepartmentTokens = createSelector(
  [getDepartments],
  (departments): DepartmentSearchToken[] => [
    ...Object.values(departments).map(({ id, name, parent_id }) => ({
      val: name,
      normalizedVal: normalize(name),
      type: 'department',
      id,
      name,
      parent_id,
    })),
    { ...NONE, type: 'department' },
  ],
);
