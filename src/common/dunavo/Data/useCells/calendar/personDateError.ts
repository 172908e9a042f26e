/** Callers compare the message, and then keep the record within the person's employment. */
export const PERSON_DATE_OUT_OF_RANGE = 'PERSON_DATE_OUT_OF_RANGE';
