import type { Phase } from '@/libs/types/phase';
import { type Project, ProjectStatus, type RawProject } from '@/libs/types/project';

type Inherited = Partial<Pick<Phase, 'active' | 'status' | 'tentative'>>;

/** What a change of a project changes in its phases. Flags that a record lacks haven't changed. */
export const getInheritedFields = (
  { active, status, tentative }: Partial<RawProject>,
  previous: Project,
): Inherited => {
  const fields: Inherited = {};
  if (active !== undefined && !(active && previous.active)) fields.active = Boolean(active);

  const hasNewStatus = status !== undefined && status !== previous.status;
  if (tentative !== undefined) {
    const isTentative = Boolean(tentative);
    // Projects of the full list come without the flag, but with their status.
    const hasChanged =
      previous.tentative === undefined ? hasNewStatus : isTentative !== previous.tentative;
    if (hasChanged) {
      fields.tentative = isTentative;
      if (status === undefined) {
        fields.status = isTentative ? ProjectStatus.Tentative : ProjectStatus.Confirmed;
      }
    }
  }
  if (hasNewStatus) fields.status = status;
  return fields;
};
