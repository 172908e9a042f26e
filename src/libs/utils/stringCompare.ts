/** 1, 0 or -1; texts compare by code units, whatever the language. */
export const stringCompare = <Value extends string | number>(a: Value, b: Value): 1 | 0 | -1 => {
  if (a > b) return 1;
  return a === b ? 0 : -1;
};
