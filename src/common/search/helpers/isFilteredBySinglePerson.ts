import type { FilterToken } from '@/libs/types/searchTokens';
import { isNot, isOr } from './operators';

/** Whether the filters select exactly one person and none of them widens or inverts that. */
export const isFilteredBySinglePerson = (filters: readonly FilterToken[]): boolean => {
  if (filters.some(({ operator }) => isOr(operator) || isNot(operator))) return false;
  const [person, ...others] = filters.filter(({ type }) => type === 'person');
  return person !== undefined && others.length === 0 && [person.val].flat().length <= 1;
};
