const DIGITS_ALONE = /^(\d\d?)(\d\d)(?![\d:])/;

/** The text as the readers of times need it: with its colon, and letters in lower case. */
export const toReadableTime = (text: string) => text.toLowerCase().replace(DIGITS_ALONE, '$1:$2');
