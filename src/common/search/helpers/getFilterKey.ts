import type { FilterToken } from '@/libs/types/searchTokens';

/** Tells a token apart from the others of its list. */
export const getFilterKey = (index: number, { type, val }: FilterToken): string =>
  `${index}-${type}-${[val].flat().join()}`;
