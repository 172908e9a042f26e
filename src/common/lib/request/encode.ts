const toPairs = (record: object, toText: (value: unknown) => string) =>
  Object.entries(record)
    .map(([key, value]) => `${encodeURIComponent(key)}=${encodeURIComponent(toText(value))}`)
    .join('&');

/** Form-encodes a request body; records, lists and null travel as JSON text. */
export const encode = (record?: object | null): string =>
  toPairs(record ?? {}, (value) =>
    typeof value === 'object' ? JSON.stringify(value) : String(value),
  );

/** The query string of a record; a list becomes its elements joined by commas. */
export const serialize = (record: object): string => toPairs(record, String);
