type Id = number | string;

/** Tells the records of these projects, whether ids are numbers or texts. */
export const isOfProjects = (ids: readonly Id[]) => {
  const projects = new Set(ids.map(String));
  return ({ project_id }: { project_id: Id }) => projects.has(String(project_id));
};
