/** For a record that isn't stored yet; the point in it tells it from the service's ids. */
export const createTemporaryId = (): string => `${Date.now()}${Math.random()}`;
