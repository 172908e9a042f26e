/** What a shared link may read, in order: the first match decides. */
export const readOnlyMapping: readonly (readonly [path: string, replacement: string])[] = [
  ['tasks/all', 'read-only/tasks'],
  ['tasks/', 'read-only/tasks?id='],
  ['tags', 'read-only/tags'],
  ['timeoffs/all', 'read-only/timeoffs'],
  ['projects/all', 'read-only/projects'],
  ['people/all', 'read-only/people'],
  ['accounts', 'read-only/accounts'],
  ['accounts/all', 'read-only/accounts'],
  ['phases/all', 'read-only/phases'],
  ['milestones', 'read-only/milestones'],
  ['holidays', 'read-only/holidays'],
  ['status', 'read-only/status'],
  ['oneoff-days', 'read-only/oneoff-days'],
  ['timeoff-types', 'read-only/timeoff-types'],
  ['linked-tasks', 'read-only/linked-tasks'],
  ['roles', 'read-only/roles'],
];

/** Turns an address of the newer API into its twin for shared links, where there is one. */
export const convertToReadOnlyPath = (url: string): string => {
  const match = readOnlyMapping.find(([path]) => url.includes(`v3/${path}`));
  return match ? url.replace(`v3/${match[0]}`, `v3/${match[1]}`) : url;
};
