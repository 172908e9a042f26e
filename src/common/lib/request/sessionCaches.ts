const emptyings = new Set<() => void>();
let session = 0;

/** Registers a cache of the service's answers; the next user must not see them. */
export const emptyOnSignOut = (empty: () => void): void => {
  emptyings.add(empty);
};

/** Tells whether nobody has signed out since, so that late answers can be kept from the next user. */
export const rememberSession = (): (() => boolean) => {
  const startedIn = session;
  return () => startedIn === session;
};

export const emptySessionCaches = (): void => {
  session += 1;
  for (const empty of emptyings) empty();
};
