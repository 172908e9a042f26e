/*
 * Builds the entries of a project's menu in the order they are shown. Nothing happens until an
 * entry is chosen: each holds a callback that runs one of the row's actions or opens a page. The
 * caller finds out beforehand whether the two optional entries apply.
 */
import type { EnrichedProject } from '@/libs/types/project';
import { IconCalendarTimer } from '@/ui/icons/essentials/IconCalendarTimer';
import { IconCopy } from '@/ui/icons/essentials/IconCopy';
import { IconDottedCircleLeft } from '@/ui/icons/essentials/IconDottedCircleLeft';
import { IconDownload } from '@/ui/icons/essentials/IconDownload';
import { IconPencil } from '@/ui/icons/essentials/IconPencil';
import { IconReport } from '@/ui/icons/essentials/IconReport';
import { IconSortDescending } from '@/ui/icons/essentials/IconSortDescending';
import { IconUserPlus } from '@/ui/icons/essentials/IconUserPlus';
import type { RowHeadActions, SidebarMenuEntry } from '../../types/RowHeadActions';

type Conditions = {
  /** Whether there is anything to shift. */
  hasWork: boolean;
  isCustomSorted: boolean;
  openPage: (location: string) => void;
};

export const getProjectMenu = (
  project: EnrichedProject,
  actions: RowHeadActions,
  { hasWork, isCustomSorted, openPage }: Conditions,
): SidebarMenuEntry[] => {
  const { project_id, project_name } = project;
  // Encoded because a name may contain characters with a meaning in a query: "R&D" becomes "R%26D"
  // and stays a single value.
  const report = `/report?project=${encodeURIComponent(project_name)}`;
  // An entry whose condition fails becomes false in its place, so the order of the others is plain
  // to see here.
  const entries: (SidebarMenuEntry | false)[] = [
    { title: 'Edit', icon: IconPencil, action: () => actions.showProjectModal(project) },
    {
      title: 'Assign people',
      icon: IconUserPlus,
      action: () => actions.showProjectModal(project, 'team'),
    },
    {
      title: 'Add a phase',
      icon: IconDottedCircleLeft,
      action: () => actions.showEditPhaseModal(project),
    },
    { title: 'View project report', icon: IconReport, action: () => openPage(report) },
    hasWork && {
      title: 'Shift timeline',
      icon: IconCalendarTimer,
      action: () => actions.showProjectShiftModal(project),
    },
    isCustomSorted && {
      title: 'Reset sort',
      icon: IconSortDescending,
      action: () => actions.resetProjectPeopleSort(project_id),
    },
    {
      title: 'Duplicate',
      icon: IconCopy,
      action: () => actions.showProjectDuplicateModal(project),
    },
    {
      title: 'Archive',
      icon: IconDownload,
      // Archiving is an ordinary update that sets active to 0; no dialog is opened from here.
      action: () => actions.updateProject(project_id, { active: 0 }),
    },
  ];
  // Drops the placeholders of entries that do not apply, which also narrows the type to real
  // entries.
  return entries.filter((entry) => entry !== false);
};
