import type { ActivityDictionaries, NamesById } from './types';

const dictionaryRenameReference = {
  dictAccountIdToName: 'account',
  dictClientIdToClientName: 'client',
  dictProjectIdToProjectName: 'project',
  dictPhaseIdToPhaseName: 'phase',
  dictPeopleIdToName: 'people',
  dictTimeoffTypeIdToTimeoffTypeName: 'timeoff',
  dictDepartmentIdToDepartmentName: 'department',
  dictStatusTypeIdToStatusTypeName: 'status',
} as const;

type LongKey = keyof typeof dictionaryRenameReference;
type ShortKey = (typeof dictionaryRenameReference)[LongKey];
type GivenNames = NamesById | readonly unknown[] | null;

/** The name maps under their long or their short keys. */
export type GivenDictionaries = Partial<Record<LongKey | ShortKey, GivenNames>>;

const isList = (names: NamesById | readonly unknown[]): names is readonly unknown[] =>
  Array.isArray(names);

/** A map without names that says in a debugger what is wrong with it. */
const withoutNames = (reason: string, value: unknown): NamesById =>
  Object.defineProperty({}, reason, { value, enumerable: true });

/** All eight maps under their long keys; what is missing or no map finds no names. */
export const normalizeDictionaryNames = (dicts: GivenDictionaries): ActivityDictionaries => {
  const normalize = (longKey: LongKey): NamesById => {
    const shortKey = dictionaryRenameReference[longKey];
    const names = dicts[longKey] || dicts[shortKey];
    if (!names) return withoutNames('dictMissing', shortKey);
    return isList(names) ? withoutNames('whyIsArray', names) : names;
  };
  return {
    dictAccountIdToName: normalize('dictAccountIdToName'),
    dictClientIdToClientName: normalize('dictClientIdToClientName'),
    dictProjectIdToProjectName: normalize('dictProjectIdToProjectName'),
    dictPhaseIdToPhaseName: normalize('dictPhaseIdToPhaseName'),
    dictPeopleIdToName: normalize('dictPeopleIdToName'),
    dictTimeoffTypeIdToTimeoffTypeName: normalize('dictTimeoffTypeIdToTimeoffTypeName'),
    dictDepartmentIdToDepartmentName: normalize('dictDepartmentIdToDepartmentName'),
    dictStatusTypeIdToStatusTypeName: normalize('dictStatusTypeIdToStatusTypeName'),
  };
};
