import type { View } from '@/libs/types/view';

/** The route of the page that a saved view belongs to. */
export const getViewPathname = ({ settings }: Pick<View, 'settings'>): string => {
  switch (settings.page) {
    case 'log-my-time':
      return '/log-time';
    case 'manage-people':
      return '/people';
    case 'manage-projects':
      return '/projects';
    case 'people-report':
    case 'projects-report':
      return '/report';
    default:
      return '/';
  }
};
