/** Of the entry that is proposed but not yet stored. */
export const NEW_TIMER_ID = 'new';
