/** The label to begin with: that of `value`, which may be a label itself, else the first. */
export const getDefaultValue = (
  options: readonly string[],
  mapToValues: readonly unknown[],
  value: unknown,
): string | undefined => {
  if (!value) return options[0];
  const index = mapToValues.indexOf(value);
  return index < 0 ? (value as string) : options[index];
};
