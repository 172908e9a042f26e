import { t } from '@/libs/i18n/t';
import { ProjectStatus } from '@/libs/types/project';

export function getEntityStatusLabel(status?: ProjectStatus): string | undefined {
  switch (status) {
    case ProjectStatus.Draft:
      return t('eneWvv', 'Draft');
    case ProjectStatus.Tentative:
      return t('3WYP3r', 'Tentative');
    case ProjectStatus.Confirmed:
      return t('KNBs+p', 'Confirmed');
  }
}
