/*
 * Turns a rule table into functions that say whether a user may do an action. Reading a name such
 * as `canCreateTask` reaches a proxy, which splits it into action and entity and stores the check
 * built for it on the result. On its first call for an account type, the check works out a ruling
 * from the table: lists of conditions and an answer. Each call then tests the lists against the
 * user and context and, when the answer is a number, compares it with the user's access bits.
 */
import { getOrCreate } from '@/libs/utils/getOrCreate';
import type { Condition } from './condition';
import { getAccountType, getUserAccess } from './helpers';
import { checkMatchRequiredBits } from './requiredBits';
import {
  ACTIONS,
  type Action,
  getRightsEnumFunctionNames,
  isAccessRequirement,
  type Rule,
  type RuleTable,
  type WhenItem,
  type WhenList,
} from './ruleTable';
import type { RightsUser, RuleContext } from './types';

type Conditions = Readonly<Record<string, Condition>>;

/** Without a context: whether the user could do the action to some record. */
export type Check = (user: RightsUser | null | undefined, context?: RuleContext | null) => boolean;

/**
 * Keys that aren't actions, such as `when` or an account type, give no name: Task with `create`
 * and 4 gives `canCreateTask`.
 */
type CheckName<Table> = {
  [Entity in keyof Table & string]: `can${Capitalize<keyof Table[Entity] & Action>}${Entity}`;
}[keyof Table & string];

export type Checks<Table> = Record<CheckName<Table>, Check> & {
  /** Throws when the table names a condition that doesn't exist. */
  checkFullyImplemented(): void;
};

type Test = (user: RightsUser, context?: RuleContext | null) => boolean;

/** What the rules come to for one account type: lists that must all hold, then the answer. */
type Ruling = { lists: ReadonlySet<WhenList>; answer: boolean | number };

const EMPTY_CONTEXT: RuleContext = {};

const isAction = (name: string): name is Action => ACTIONS.some((action) => action === name);

/** The pre-condition of each condition that has one; an alias shares its original's. */
export function buildPreConditions(conditions: Conditions): Record<string, Condition> {
  // Keyed by function, so `isOwnLoggedTime` finds the pre-condition of `isOwnItem` without a
  // `pre_` entry.
  const byPredicate = new Map<Condition, Condition>();
  for (const [name, condition] of Object.entries(conditions)) {
    const preCondition = conditions[`pre_${name}`];
    if (preCondition) byPredicate.set(condition, preCondition);
  }
  const preConditions: Record<string, Condition> = {};
  for (const [name, condition] of Object.entries(conditions)) {
    const preCondition = conditions[`pre_${name}`] ?? byPredicate.get(condition);
    if (preCondition) preConditions[name] = preCondition;
  }
  return preConditions;
}

const toTest =
  (name: string, condition: Condition, preCondition: Condition | undefined): Test =>
  (user, context) => {
    // Comes before `ignore`, which therefore can't lift a pre-condition.
    if (preCondition && !preCondition(user, EMPTY_CONTEXT)) return false;
    // With no record, a condition on records is taken as met; a user-only one without a
    // pre-condition is still asked below.
    if (!context && (preCondition || !condition.userOnly)) return true;
    return Boolean(context?.ignore?.includes(name) || condition(user, context ?? EMPTY_CONTEXT));
  };

function buildDecoratedConditions(conditions: Conditions): ReadonlyMap<string, Test> {
  const preConditions = buildPreConditions(conditions);
  return new Map(
    Object.entries(conditions).map(([name, condition]) => [
      name,
      toTest(name, condition, preConditions[name]),
    ]),
  );
}

/**
 * Walks from entity to action to account type, gathering `when` lists and stopping at the first
 * `alwaysAllow` or `access`. For { create: { when: A, 4: { when: B } } } and type 4, the first
 * pass adds A, the second A again, the third B; the set drops the repeat. Neither the user nor the
 * record is looked at, so the result can be kept per type.
 */
function getRuling(
  container: Rule,
  key: Action | number | undefined,
  accountType: number,
  outerLists: readonly WhenList[] = [],
): Ruling {
  const entry = key === undefined ? undefined : container[key];
  // The container's own list replaces the entry's, even when it is empty; an empty one then
  // demands nothing.
  const when = container.when ?? entry?.when;
  const lists = when?.length ? [...outerLists, when] : outerLists;
  const settle = (answer: boolean | number): Ruling => ({ lists: new Set(lists), answer });
  // Settles the answer alone: the lists gathered so far must still hold.
  if (entry?.alwaysAllow?.includes(accountType)) return settle(true);
  if (typeof entry?.access === 'number') return settle(entry.access);
  if (entry?.[accountType] || container[accountType]) {
    return getRuling(entry ?? container, accountType, accountType, lists);
  }
  // Rules that leave this type out refuse it; no rules at all allow it.
  return settle(!entry);
}

/**
 * The checks of a rule table, each named `can<Action><Entity>`. They are asked for every record
 * on screen, so a check is built when it is first read and its rulings when they are first needed.
 */
export function createSpecInterpreter<const Table extends RuleTable>(
  table: Table,
  conditions: Conditions = {},
): Checks<Table> {
  const tests = buildDecoratedConditions(conditions);

  const holds = (item: WhenItem, user: RightsUser, context?: RuleContext | null): boolean => {
    // A name that no condition bears fails.
    if (typeof item === 'string') return Boolean(tests.get(item)?.(user, context));
    if (isAccessRequirement(item)) return checkMatchRequiredBits(getUserAccess(user), item.access);
    // Nested lists must hold whole, at any depth; just the outermost offers alternatives.
    return Array.isArray(item) && item.every((inner) => holds(inner, user, context));
  };

  const createCheck = (entity: Rule, action: Action | undefined): Check => {
    const rulings = new Map<number, Ruling>();
    return (user, context) => {
      const accountType = getAccountType(user);
      if (!user || !accountType) return false;
      const { lists, answer } = getOrCreate(rulings, accountType, () =>
        getRuling(entity, action, accountType),
      );
      for (const list of lists) {
        if (!list.some((item) => holds(item, user, context))) return false;
      }
      return typeof answer === 'number'
        ? checkMatchRequiredBits(getUserAccess(user), answer)
        : answer;
    };
  };

  // Sits behind the result as its prototype, so it is reached for names that the result doesn't
  // have yet.
  const resolver = new Proxy(Object.create(null), {
    get(_target, name, checks) {
      // Keeps `then` undefined, so the result isn't taken for a promise.
      if (typeof name !== 'string' || !name.startsWith('can')) return undefined;
      // `CreateLoggedTime` splits into Create, Logged and Time: the first word is the action, the
      // rest joined is the entity.
      const [action = '', ...entityWords] = name.slice('can'.length).split(/(?=[A-Z])/);
      const entityName = entityWords.join('');
      const entity = Object.hasOwn(table, entityName) ? table[entityName] : undefined;
      if (!entity) {
        console.error('No supported entity type found', entityName, action);
        return (user: RightsUser | null | undefined) => Boolean(getAccountType(user));
      }
      const actionName = action.toLowerCase();
      const value = createCheck(entity, isAction(actionName) ? actionName : undefined);
      // `checks` is the object being read, so the next read finds the check there, along with the
      // rulings it has kept.
      Object.defineProperty(checks, name, { value, configurable: true, writable: true });
      return value;
    },
  });

  return Object.assign(Object.create(resolver), {
    checkFullyImplemented() {
      const missing = getRightsEnumFunctionNames(table).filter((name) => !tests.has(name));
      if (missing.length) throw new Error(`Rights JSON is missing enum: ${missing.join(', ')}`);
    },
  });
}
