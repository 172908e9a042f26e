/** "view" and "Log Time" make "view-log-time". */
export const getOptionId = (name: string, label: string) => {
  const words = label
    .replace(/(\p{Ll})(?=\p{Lu})/gu, '$1 ')
    .toLowerCase()
    .match(/[\p{L}\p{M}\p{N}]+/gu);
  return `${name}-${words?.join('-') ?? ''}`;
};
