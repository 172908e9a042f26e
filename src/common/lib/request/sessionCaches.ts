const emptyings = new Set<() => void>();

/** Registers a cache of the service's answers; the next user must not see them. */
export const emptyOnSignOut = (empty: () => void): void => {
  emptyings.add(empty);
};

export const emptySessionCaches = (): void => {
  for (const empty of emptyings) empty();
};
