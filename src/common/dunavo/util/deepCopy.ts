const isPlain = (value: unknown): value is object => {
  if (typeof value !== 'object' || value === null) return false;
  const prototype = Object.getPrototypeOf(value);
  return prototype === Object.prototype || prototype === null || Array.isArray(value);
};

/**
 * Copies a record with all that it holds, also where it holds itself, as records with instances do.
 * Anything but plain records and lists, such as a drawn element, is shared.
 */
export const deepCopy = <Value>(value: Value): Value => {
  const copies = new Map<object, object>();
  const copy = (each: unknown): unknown => {
    if (!isPlain(each)) return each;
    const known = copies.get(each);
    if (known) return known;
    const made = Array.isArray(each) ? [] : Object.create(Object.getPrototypeOf(each));
    copies.set(each, made);
    for (const [key, field] of Object.entries(each)) made[key] = copy(field);
    return made;
  };
  return copy(value) as Value;
};
