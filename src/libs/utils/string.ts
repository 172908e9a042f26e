/**
 * Changes the first character only; empty text, null and undefined come back as they are.
 */
export function capitalize<T extends string | null | undefined>(str: T): T | string {
  return str ? str.charAt(0).toUpperCase() + str.slice(1) : str;
}
