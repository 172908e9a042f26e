import { fastObjectSpread } from '../../../lib/fast-object-spread';
import type { FilterContext } from '../types';
import type { Extractor, IdSet } from './lib/extractors/collectIds';
import { matchAny, type Test, type TestMaker } from './matchAny';

/** What a record can belong to, itself included. */
type Link = 'people' | 'phases' | 'projects';

export type Links<Entity> = Partial<
  Record<Link, (entity: Entity, ids: IdSet, context: FilterContext) => boolean>
>;

/** A filter asks a record to belong to one of certain people, phases or projects, or tests it. */
export type Rule<Entity> =
  | readonly [Link, Extractor]
  | ((context: FilterContext, value: string, partial: boolean) => Test<Entity> | undefined);

/** By filter type; a type may be any text, so only the table's own rows are found. */
export type Rules<Entity> = Readonly<Partial<Record<string, Rule<Entity>>>>;

export const createRules = <Entity>(...tables: Rules<Entity>[]): Rules<Entity> =>
  fastObjectSpread<Rules<Entity>>({}, ...tables);

/** Tells which records of a kind have at least one of the values of a filter. */
export abstract class FilterMatcher<Entity> {
  protected abstract readonly links: Links<Entity>;
  protected abstract readonly rules: Rules<Entity>;
  /** Filter types that say nothing about this kind of record. */
  protected readonly forcedTypes: readonly string[] = [];
  private test: Test<Entity> | undefined;

  constructor(
    readonly context: FilterContext,
    readonly type: string,
    readonly values: readonly string[],
    /** Whether a name need only hold the value. */
    readonly partialMatch = false,
  ) {}

  /** Whether every record passes the filter, negated or not. */
  get forceMatch(): boolean {
    return this.forcedTypes.includes(this.type);
  }

  matches(entity: Entity): boolean {
    this.test ??= matchAny(this.getTestMakers());
    return this.test(entity);
  }

  getTestMakers(): TestMaker<Entity>[] {
    return this.values.map((value) => () => this.createTest(value));
  }

  private createTest(value: string): Test<Entity> | undefined {
    const { context, partialMatch } = this;
    const rule = this.rules[this.type];
    if (!rule) return () => true;
    if (typeof rule === 'function') return rule(context, value, partialMatch);
    const [link, getIds] = rule;
    const ids = getIds(context, value, partialMatch);
    const isLinked = this.links[link];
    if (!isLinked || ids.size === 0) return undefined;
    return (entity) => isLinked(entity, ids, context);
  }
}
