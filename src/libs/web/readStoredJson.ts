/** What local storage holds under the key; text that can't be read counts as no entry. */
export const readStoredJson = (key: string): unknown => {
  try {
    return JSON.parse(localStorage.getItem(key) ?? 'null') ?? undefined;
  } catch {
    return undefined;
  }
};
