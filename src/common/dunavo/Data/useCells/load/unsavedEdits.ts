/**
 * Records that show an edit in place of the store's own. Each stays until it is taken out of here, or
 * the next edit comes.
 */
export const unsavedEdits = new WeakSet<object>();

/** Records that are sent only after others, and then as the next edit would have left them. */
export const waitingRecords = new WeakSet<object>();
