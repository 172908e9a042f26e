import { NO_CLIENT } from '@/common/selectors/projects/projects';
import type { BoxEntity, BoxPhase, BoxProject, BoxRecords, BoxTimeoffType } from './BoxItem';
import { getParents } from './getParents';
import { isArchived } from './isArchived';

const ARCHIVED = '(Archived)';

/** Empty for a project without a client. */
export const getClientName = (project: BoxProject | undefined): string => {
  const name = project?.client_name ?? '';
  return name === NO_CLIENT ? '' : name;
};

/** The client's name, and whether the project or phase is archived; empty for neither. */
export const getClientText = (
  project: BoxProject | undefined,
  phase: BoxPhase | undefined,
): string =>
  [getClientName(project), isArchived(project, phase) && ARCHIVED].filter(Boolean).join(' ');

/** The name, else that of the phase, then project and client, as far as there are any. */
export const getPathTexts = (
  name: string | undefined,
  entity: BoxEntity,
  records: Pick<BoxRecords, 'projects' | 'phases'>,
): string[] => {
  const { project, phase } = getParents(entity, records);
  const texts = [name || phase?.phase_name, project?.project_name, getClientText(project, phase)];
  return texts.filter((text): text is string => Boolean(text));
};

/** Empty while the type isn't loaded. */
export const getTimeoffTypeText = (type: BoxTimeoffType | undefined): string => {
  if (!type) return '';
  const name = type.timeoff_type_name ?? '';
  return type.active ? name : `${name} ${ARCHIVED}`;
};
