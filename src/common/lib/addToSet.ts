/** Adds a member to the set under the id, which is made at its first member. */
export const addToSet = <Member>(
  sets: Record<string, Set<Member>>,
  id: number | string,
  member: Member,
): void => {
  const set = sets[id];
  if (set) set.add(member);
  else sets[id] = new Set([member]);
};
