/** The ids of what passes the filters, as texts. */
export type FilteredEntities = Readonly<
  Record<'task' | 'timeoff' | 'loggedTime', ReadonlySet<string>>
>;

export const matchFilteredEntity = (
  filteredEntities: FilteredEntities,
  type: keyof FilteredEntities,
  id: string | number | null,
): boolean => id !== null && filteredEntities[type].has(String(id));
