import type { NamesById } from './types';

/** The name that the map holds for the id; undefined for an unknown one, or without a map. */
export const getNameById = (names: NamesById | undefined, id: unknown): string | undefined => {
  const isId = typeof id === 'number' || typeof id === 'string';
  return (names && isId && Object.hasOwn(names, id) && names[id]) || undefined;
};
