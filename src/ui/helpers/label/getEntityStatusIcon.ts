import { ProjectStatus } from '@/libs/types/project';
import {
  IconStatusConfirmed,
  IconStatusDraft,
  IconStatusTentative,
} from '@/ui/components/StatusIcons/StatusIcons';

const ICONS = {
  [ProjectStatus.Draft]: IconStatusDraft,
  [ProjectStatus.Tentative]: IconStatusTentative,
  [ProjectStatus.Confirmed]: IconStatusConfirmed,
};

/** The icon's component, not a drawn icon. */
export const getEntityStatusIcon = (status?: ProjectStatus) =>
  status === undefined ? undefined : ICONS[status];
