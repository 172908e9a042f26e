/*
 * Writes and reads single fields on the record itself, with the value's type tied to the field
 * name.
 */
import type { EntityMeta } from '../../../types/entities';

export const setEntityMeta = <Name extends keyof EntityMeta>(
  entity: EntityMeta,
  name: Name,
  value: EntityMeta[Name],
): void => {
  entity[name] = value;
};

export const getEntityMeta = <Name extends keyof EntityMeta>(
  entity: EntityMeta,
  name: Name,
): EntityMeta[Name] => entity[name];
