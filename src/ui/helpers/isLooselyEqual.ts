/** Compares as older callers do: 2 equals "2", and null equals what is absent. */
export const isLooselyEqual = (one: unknown, other: unknown) =>
  // biome-ignore lint/suspicious/noDoubleEquals: the conversion is what is wanted
  one == other;
