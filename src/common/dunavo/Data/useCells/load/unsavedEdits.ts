/**
 * Records that show an edit in place of the store's own. Each stays until it is taken out of here, or
 * the next edit comes.
 */
export const unsavedEdits = new WeakSet<object>();

/**
 * Records that are sent only once others are saved: a series that is cut, and what gives way to a time off.
 * Until then they take no gestures, which would change the very record that waits.
 */
export const waitingRecords = new WeakSet<object>();
