/** "12" or "24": the clock, or the most hours that a duration may have. */
export type TimeFormat = '12' | '24';
export type TimeType = 'duration' | 'clock';
