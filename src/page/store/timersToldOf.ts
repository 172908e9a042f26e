/** The ids of timers whose end at midnight the page has told of before the service did. */
export const timersToldOf = new Set<string>();
