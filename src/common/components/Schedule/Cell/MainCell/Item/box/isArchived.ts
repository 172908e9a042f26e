/*
 * Tells whether an item counts as archived through its parents: they are looked up by id, and one
 * inactive project or phase is enough.
 */
import type { ById } from '@/libs/types/byId';

type Activity = { active?: unknown };
type PhaseActivity = Activity & { phase_id?: unknown };

type Parents = { projects: ById<Activity>; phases: ById<PhaseActivity> };
type ChildEntity = { project_id?: unknown; phase_id?: unknown };

/**
 * A missing project doesn't count, nor does a phase without a `phase_id`, even if it has no
 * `active`.
 */
export const isArchived = (project?: Activity | null, phase?: PhaseActivity | null): boolean =>
  Boolean((project && !project.active) || (phase?.phase_id && !phase.active));

/** Of an entity whose project or phase isn't loaded, that one doesn't count. */
export const isItemEntityArchived = (
  { project_id, phase_id }: ChildEntity,
  { projects, phases }: Parents,
): boolean =>
  isArchived(
    project_id ? projects[Number(project_id)] : undefined,
    phase_id ? phases[Number(phase_id)] : undefined,
  );
