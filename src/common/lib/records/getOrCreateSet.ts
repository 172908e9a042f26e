/** The set under the id, which is made when it is first asked for. */
export const getOrCreateSet = <Member>(
  sets: Record<string, Set<Member>>,
  id: number | string,
): Set<Member> => {
  const known = sets[id];
  if (known) return known;
  const set = new Set<Member>();
  sets[id] = set;
  return set;
};
