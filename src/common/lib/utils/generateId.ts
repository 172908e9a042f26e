/** An id for a record that the service doesn't know yet. */
export const generateId = (): string => `${Date.now()}${Math.random()}`;
