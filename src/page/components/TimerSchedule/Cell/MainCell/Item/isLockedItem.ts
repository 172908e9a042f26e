type Lockable = { isInLockPeriod?: boolean };

/** A stored record that has only just come in doesn't carry the mark yet, while its item does. */
export const isLockedItem = ({
  isInLockPeriod,
  entity,
}: Lockable & { entity: Lockable }): boolean => Boolean(isInLockPeriod || entity.isInLockPeriod);
