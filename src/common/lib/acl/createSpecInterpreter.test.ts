/*
 * Pins down how the interpreter reads rules, using small tables for a Task and a handful of
 * made-up conditions. The first set of cases covers which rule decides and in what order, the
 * second malformed condition items, the third calls without a record, ignored names and
 * pre-conditions. The remaining tests cover entities without rules and the report of unknown
 * condition names.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { userOnly } from './condition';
import { createSpecInterpreter } from './createSpecInterpreter';
import type { Rule } from './ruleTable';
import type { RightsUser, RuleContext } from './types';

/**
 * Access 2 meets a rule that asks for 2 but not one for 3, which needs the lowest bit as well.
 */
const member: RightsUser = { people_id: 7, account: { account_type: 4, access: 2 } };
/**
 * No people_id, so `pre_isOwn` fails.
 */
const guest: RightsUser = { account: { account_type: 4 } };
const admin: RightsUser = { account: { account_type: 2 } };
/**
 * Type 5 is answered as type 2, in `alwaysAllow` and in rows alike.
 */
const billing: RightsUser = { account: { account_type: 5 } };

const isOwn = (user: RightsUser, { person }: RuleContext) => person?.people_id === user.people_id;
/**
 * `isOwnAlias` is the same function as `isOwn` but has no `pre_` entry of its own. `never` differs
 * from `no` in being user-only, which shows when no record is given.
 */
const conditions = {
  yes: () => true,
  no: () => false,
  never: userOnly(() => false),
  isOwn,
  isOwnAlias: isOwn,
  pre_isOwn: userOnly((user) => Boolean(user.people_id)),
};

/**
 * The `create` key must be there for the type to have `canCreateTask`; left undefined, it stands
 * for an action without rules.
 */
const ask = (Task: Rule, user: RightsUser, context?: RuleContext) =>
  createSpecInterpreter({ Task: { create: undefined, ...Task } }, conditions).canCreateTask(
    user,
    context,
  );

afterEach(() => vi.restoreAllMocks());

describe('createSpecInterpreter', () => {
  // Many rows add `alwaysAllow: [4]` so that the answer hangs on the `when`: an action with rules
  // but none for the type would be refused anyway.
  it.each<[string, Rule, RightsUser, boolean]>([
    [
      "the entity's when in place of the action's",
      { when: ['yes'], create: { when: ['no'], alwaysAllow: [4] } },
      member,
      true,
    ],
    [
      'an empty when on the entity too',
      { when: [], create: { when: ['no'], alwaysAllow: [4] } },
      member,
      true,
    ],
    [
      "the action's when before its alwaysAllow",
      { create: { when: ['no'], alwaysAllow: [4] } },
      member,
      false,
    ],
    [
      "the account type's own when after the action's",
      { create: { when: ['yes'], 4: { when: ['no'] } } },
      member,
      false,
    ],
    [
      'alwaysAllow of the account type before its own when',
      { create: { when: ['yes'], 4: { when: ['no'], alwaysAllow: [4] } } },
      member,
      true,
    ],
    ['access bits', { create: { access: 2 } }, member, true],
    ['access bits that are missing', { create: { access: 3 } }, member, false],
    ['an account type that the action leaves out', { create: { 2: {} } }, member, false],
    [
      "the entity's account type where the action leaves it out",
      { 4: { when: ['no'] }, create: { 2: {} } },
      member,
      true,
    ],
    [
      "the entity's account type for an action without rules",
      { 4: { when: ['no'] } },
      member,
      false,
    ],
    ['an action without rules', {}, member, true],
    ['billing as admin', { create: { alwaysAllow: [2] } }, billing, true],
    ["billing under the admin's rule", { create: { 2: { when: ['no'] } } }, billing, false],
    [
      'alternatives of which one holds',
      { create: { when: ['no', ['yes', 'no'], ['yes', { access: 2 }]], alwaysAllow: [4] } },
      member,
      true,
    ],
    [
      'lists within lists, which must hold whole',
      { create: { when: [['yes', ['yes', 'no']]], alwaysAllow: [4] } },
      member,
      false,
    ],
    [
      'a condition that nobody wrote',
      { create: { when: ['unheard'], alwaysAllow: [4] } },
      member,
      false,
    ],
  ])('goes by %s', (_rule, table, user, answer) => {
    // An empty context, unlike none at all, has the conditions evaluated.
    expect(ask(table, user, {})).toBe(answer);
  });

  it.each(['{}', '{"access":"2"}', 'null', '7'])('takes %s for such a condition', (item) => {
    // Parsed from text, as the types wouldn't let such items through.
    const table: { Task: { create: Rule } } = JSON.parse(
      `{"Task":{"create":{"when":[${item}],"alwaysAllow":[4]}}}`,
    );
    const checks = createSpecInterpreter(table, conditions);
    expect(checks.canCreateTask(member, {})).toBe(false);
    // Passed without its object, so the method mustn't rely on `this`.
    expect(checks.checkFullyImplemented).toThrow(`Rights JSON is missing enum: ${item}`);
  });

  it.each<[string, string, RightsUser, RuleContext | undefined, boolean]>([
    ['holds for some record when none is given', 'no', member, undefined, true],
    ['is asked even then when it reads the user alone', 'never', member, undefined, false],
    ['answers with its pre-condition then', 'isOwn', member, undefined, true],
    ['fails then with its pre-condition', 'isOwn', guest, undefined, false],
    ['counts as met when ignored', 'isOwn', member, { ignore: ['isOwn'] }, true],
    ['fails with its pre-condition though ignored', 'isOwn', guest, { ignore: ['isOwn'] }, false],
    [
      'shares the pre-condition under another name',
      'isOwnAlias',
      guest,
      { ignore: ['isOwnAlias'] },
      false,
    ],
  ])('a condition %s', (_behaviour, name, user, context, answer) => {
    expect(ask({ create: { when: [name], alwaysAllow: [4] } }, user, context)).toBe(answer);
  });

  it('allows whoever has an account type what no entity covers, and says so', () => {
    const log = vi.spyOn(console, 'error').mockImplementation(() => {});
    const checks: Record<string, unknown> = createSpecInterpreter({});
    const check = checks.canMoveOffice as (user: RightsUser) => boolean;
    expect([check(admin), check({ people_id: 7 })]).toEqual([true, false]);
    expect(log).toHaveBeenCalledWith('No supported entity type found', 'Office', 'Move');
    // Were `then` a function, awaiting the checks would call it.
    expect(checks.then).toBeUndefined();
  });

  it('names the conditions that a table asks for and nobody wrote', () => {
    const table = {
      Task: {
        when: ['a'],
        create: { when: [['b', 'yes'], { access: 1 }], 4: { when: ['a', 'c'] } },
      },
    };
    // `a` is asked for twice and named once; `yes` exists, and an access item names no condition.
    expect(() => createSpecInterpreter(table, conditions).checkFullyImplemented()).toThrow(
      'Rights JSON is missing enum: a, b, c',
    );
  });
});
