/**
 * Wraps a lone value, even undefined; an array comes back uncopied.
 */
export const toArray = <Value>(val: Value | readonly Value[]): readonly Value[] =>
  Array.isArray(val) ? val : [val as Value];
