/** A calendar day as "YYYY-MM-DD". */
export type DateText = string;
