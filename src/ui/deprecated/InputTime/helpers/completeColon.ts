/** Gives two or three digits the colon that comes after the hours. */
export const completeColon = (text: string) => text.replace(/^(\d\d)(\d?)$/, '$1:$2');
