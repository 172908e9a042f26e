const underWay = new Map<string, Promise<unknown>>();

/** While a record is being deleted, whoever deletes it again waits for the same answer. */
export const sendDeletion = (record: string, send: () => Promise<unknown>): Promise<unknown> => {
  const known = underWay.get(record);
  if (known) return known;
  const deletion = send().finally(() => underWay.delete(record));
  underWay.set(record, deletion);
  return deletion;
};
