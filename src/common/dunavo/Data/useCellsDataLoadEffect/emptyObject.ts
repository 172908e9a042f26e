/** Always the same map, so that it never counts as changed. */
export const EMPTY_OBJECT: Readonly<Record<string, never>> = Object.freeze({});
