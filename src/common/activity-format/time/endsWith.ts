/** Whether the first `length` characters of the text, by default all, end with the search text. */
export const endsWith = (text: string, search: string, length?: number): boolean =>
  text.endsWith(search, length);
