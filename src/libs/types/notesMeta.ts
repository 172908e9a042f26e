/** Goes with a notes text; only the notes module reads its entries. */
export type NotesMeta = unknown[] | null;
