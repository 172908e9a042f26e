const waitingIds = new Set<unknown>();

/** Lets the entry's item animate when the schedule draws it for the first time. */
export const requestEntranceAnimation = (loggedTime: { logged_time_id: string }): void => {
  waitingIds.add(loggedTime.logged_time_id);
};

/** Answers true once for each requested entry. */
export const getEntranceAnimation = (record: object): boolean =>
  'logged_time_id' in record && waitingIds.delete(record.logged_time_id);
