/** Stands for the one selection in the maps. */
export const SELECTION_ID = -1;
