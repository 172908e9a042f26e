/** Key codes, as older browsers tell them. */
export const KEYS = { backspace: 8, tab: 9, enter: 13, escape: 27, up: 38, down: 40 };
