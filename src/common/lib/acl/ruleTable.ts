import { getField, isRecord } from '@/libs/utils/records';

/** The access bits that a user must all have. */
type AccessRequirement = { access: number };

/** The top level lists alternatives; in a list within it all must hold. */
export type WhenList<Name extends string = string> = readonly WhenItem<Name>[];
export type WhenItem<Name extends string = string> = Name | AccessRequirement | WhenList<Name>;

export const ACTIONS = ['create', 'update', 'view', 'delete', 'request', 'assign'] as const;
export type Action = (typeof ACTIONS)[number];

/** The rules of an entity, of one of its actions or of an account type. */
export type Rule<Name extends string = string> = {
  when?: WhenList<Name>;
  alwaysAllow?: readonly number[];
  access?: number;
  create?: Rule<Name>;
  update?: Rule<Name>;
  view?: Rule<Name>;
  delete?: Rule<Name>;
  request?: Rule<Name>;
  assign?: Rule<Name>;
  [accountType: number]: Rule<Name>;
};

/** The rules of each entity, by its name in the checks. */
export type RuleTable<Name extends string = string> = Record<string, Rule<Name>>;

const isRule = (value: unknown): value is Rule => isRecord(value);

const withInnerRules = (rule: Rule, depth: number): Rule[] => [
  rule,
  ...(depth > 1
    ? Object.values(rule)
        .filter(isRule)
        .flatMap((inner) => withInnerRules(inner, depth - 1))
    : []),
];

export const isAccessRequirement = (item: WhenItem): item is AccessRequirement =>
  typeof getField(item, 'access') === 'number';

const getNames = (item: WhenItem): string[] => {
  if (typeof item === 'string') return [item];
  if (isAccessRequirement(item)) return [];
  // What can't be read never holds, so it is named like a condition that nobody wrote.
  return Array.isArray(item) ? item.flatMap(getNames) : [JSON.stringify(item)];
};

/** The conditions that a table asks for, in order of first appearance. */
export function getRightsEnumFunctionNames(table: RuleTable): string[] {
  const rules = Object.values(table).flatMap((entity) => withInnerRules(entity, 3));
  return [...new Set(rules.flatMap(({ when = [] }) => when.flatMap(getNames)))];
}
