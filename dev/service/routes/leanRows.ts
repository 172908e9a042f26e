// Lists carry no more of a long text than this.
const EXCERPT = 250;

/** A list's row: without the fields that only the single record has, and with short notes. */
export const leanRow = <R extends { notes?: string | null }, F extends keyof R>(
  row: R,
  ...left: F[]
): Omit<R, F> => {
  const lean = { ...row };
  for (const field of left) delete lean[field];
  if (lean.notes) lean.notes = lean.notes.slice(0, EXCERPT);
  return lean;
};
