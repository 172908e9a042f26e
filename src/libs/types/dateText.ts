/** A calendar day as "YYYY-MM-DD". */
export type DateText = string;

/** Forms and the schedule hold dates, records hold texts. */
export type GivenDate = Date | DateText;
