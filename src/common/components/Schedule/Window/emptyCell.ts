/** Stands for every cell that there isn't, so that memoised renderers see no change. */
export const EMPTY_OBJECT: Readonly<Record<string, never>> = Object.freeze({});
