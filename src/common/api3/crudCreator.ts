/*
 * Picks operations from recordOperations and gives them names made from the record's kind, so that
 * several kinds can be spread into one object without clashing. The names are built twice, once as
 * types and once at run time, and the two rules must be changed together.
 */
import type { Holiday } from '@/libs/types/holiday';
import type { Milestone } from '@/libs/types/milestone';
import type { RawPerson } from '@/libs/types/person';
import type { Tag } from '@/libs/types/tag';
import type { RawTimeoff } from '@/libs/types/timeoff';
import type { TimeoffType } from '@/libs/types/timeoffType';
import { capitalize } from '@/libs/utils/string';
import { type RecordOperations, recordOperations } from './recordOperations';

type Records = {
  tag: Tag;
  person: RawPerson;
  timeoff: RawTimeoff;
  holiday: Holiday;
  timeoffType: TimeoffType;
  milestone: Milestone;
};

/**
 * The full set, used when the caller names no kinds.
 */
const KINDS = ['get', 'getAll', 'create', 'update', 'delete'] as const;
type Kind = (typeof KINDS)[number];

/**
 * Only `getAll` uses the plural: "person" with "people" gives getPeople, but updatePerson and
 * deletePerson.
 */
type OperationName<
  Entity extends string,
  Plural extends string,
  Each extends Kind,
> = Each extends 'getAll' ? `get${Capitalize<Plural>}` : `${Each}${Capitalize<Entity>}`;

type CrudOperations<Entity extends keyof Records, Plural extends string, Included extends Kind> = {
  [Each in Included as OperationName<Entity, Plural, Each>]: RecordOperations<
    Records[Entity]
  >[Each];
};

/** The operations on one kind of record, named after it: "getTag", "getTags", "createTag", … */
export const crudCreator = <
  Entity extends keyof Records,
  Plural extends string = `${Entity}s`,
  Included extends Kind = Kind,
>(
  entity: Entity,
  plural?: Plural,
  kinds?: readonly Included[],
  resource: string = plural ?? `${entity}s`,
): CrudOperations<Entity, Plural, Included> => {
  // Without a `resource` of its own the path follows the plural, so "person" with "people" works
  // on people.
  const operations = recordOperations<Records[Entity]>(resource);
  const nameOf = (kind: Kind) =>
    kind === 'getAll' ? `get${capitalize(plural ?? `${entity}s`)}` : `${kind}${capitalize(entity)}`;
  // Object.fromEntries loses the exact keys, so the cast restores them and the compiler can't
  // notice a name that differs from OperationName.
  return Object.fromEntries(
    (kinds ?? KINDS).map((kind) => [nameOf(kind), operations[kind]]),
  ) as CrudOperations<Entity, Plural, Included>;
};
