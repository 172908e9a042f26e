import type { RightsUser, RuleContext } from './types';

type Predicate = (user: RightsUser, context: RuleContext) => unknown;

/** A named test of the rule tables; a user-only one counts even when no record is given. */
export type Condition = Predicate & { readonly userOnly?: true };

export const userOnly = (predicate: (user: RightsUser) => boolean) =>
  Object.assign(predicate, { userOnly: true as const });
