/** Lists too; whatever page or process the value was made in. */
export const isObject = (value: unknown): value is object =>
  typeof value === 'object' && value !== null;

/** Whether the value has named fields: it is neither a list nor null. */
export const isRecord = (value: unknown): value is Record<string, unknown> =>
  isObject(value) && !Array.isArray(value);

/** The value's field; none where the value can't have any. */
export const getField = (value: unknown, field: string): unknown =>
  isObject(value) ? Reflect.get(value, field) : undefined;
