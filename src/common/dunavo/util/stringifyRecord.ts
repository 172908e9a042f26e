/** The record as JSON, where a value that holds itself gives "[Circular]". */
export const stringifyRecord = (record: unknown): string => {
  const parents: unknown[] = [];
  return JSON.stringify(record, function (this: unknown, _key, value) {
    while (parents.length > 0 && parents.at(-1) !== this) parents.pop();
    if (parents.includes(value)) return '[Circular]';
    if (typeof value === 'object') parents.push(value);
    return value;
  });
};
