export type LastUpdatedState = {
  /** The project used last in this company: null before it is loaded, 0 when there was none. */
  projectId: number | null;
};
